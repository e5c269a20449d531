#include "ui/effects/SpawnTekstiAlias.h"

#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "ui/effects/SpawnTeksti.h"

namespace {
struct SpawnTekstiData {
    std::vector<SpawnTekstiAlias> aliakset;

    FIELDS(aliakset)
};
const DataFile<SpawnTekstiData> floatingTexts("floating-texts");
}  // namespace

const SpawnTekstiAlias* SpawnTekstiAlias::Hae(std::string_view nimi) {
    for (const SpawnTekstiAlias& alias : floatingTexts->aliakset) {
        if (alias.nimi == nimi) return &alias;
    }
    Log::Error("there is no floating text \"{}\"", nimi);
    return nullptr;
}
