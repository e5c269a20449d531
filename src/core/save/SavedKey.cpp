#include "core/save/SavedKey.h"

#include "core/save/SaveS.h"

namespace {

// Names are declared before main begins, in no certain order.
std::vector<const SavedName*>& Declared() {
    static std::vector<const SavedName*> names;
    return names;
}

}  // namespace

SavedName::SavedName(const char* name, Lives lives) : std::string(name), lives(lives) {
    Declared().push_back(this);
}

const std::vector<const SavedName*>& SavedName::All() {
    return Declared();
}

void SavedName::Forget(bool isNewGalaxy) {
    for (const SavedName* name : All()) {
        if (name->lives == Lives::UntilNextPlanet || (isNewGalaxy && name->lives == Lives::UntilNextGalaxy)) {
            name->Forget();
        }
    }
}

void SavedKey::Forget() const {
    if (first) {
        SaveS::SetKey(*this, *first);
    } else {
        SaveS::DeleteKey(*this);
    }
}

void SavedKeys::Forget() const {
    std::erase_if(*SaveS::GetFullDictionary(), [&](const auto& value) { return value.first.starts_with(*this); });
}

void SavedFile::Forget() const {
    SaveS::DeleteJsonFile(*this);
}
