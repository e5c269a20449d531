#include "engine/ui/Arranger.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Arranger)

void Arranger::OnEnable() {
    shown.push_back(this);
}

void Arranger::OnDisable() {
    std::erase(shown, this);
}

bool Arranger::IsDue() const {
    return !arranged || version != Object().ContentVersion() || size != Object().RectSize();
}

void Arranger::ArrangeAll() {
    // Those made last mostly lie deepest, and what is around them depends on their sizes; those in turn may depend on
    // the room around. Should two of them never agree, the game goes on nevertheless.
    constexpr int mostRounds = 20;
    for (int round = 0; round < mostRounds; ++round) {
        bool worked = false;
        for (std::size_t i = shown.size(); i-- > 0;) {
            Arranger& arranger = *shown[i];
            if (!arranger.IsDue()) continue;
            arranger.Arrange();
            arranger.arranged = true;
            arranger.version = arranger.Object().ContentVersion();
            arranger.size = arranger.Object().RectSize();
            worked = true;
        }
        if (!worked) return;
    }
}
