#include "mine/data/Rajahde.h"

#include "economy/UpgradeControl.h"
#include "engine/data/Define.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"

std::string Rajahde::Kauppanimi() const {
    return ostettavaMaara >= 2 ? fmt::format("{} x{}", nimi.Value(), MuotoileLuku(ostettavaMaara)) : nimi.Value();
}

int Rajahde::EffiencyMultiplier() const {
    return tehokkuus * std::max(UpgradeControl::Instance()->explosiveEfficiencyMultiplier, 1);
}

std::string Rajahde::Description() const {
    return ReplaceWith(Localization::FromKey("explosive description"), EffiencyMultiplier());
}

std::string Rajahde::ToString() const {
    return fmt::format("Kaivosboost: {}, tehokkuus: {}", nimi.Value(), EffiencyMultiplier());
}
