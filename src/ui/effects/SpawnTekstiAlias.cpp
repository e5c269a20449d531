#include "ui/effects/SpawnTekstiAlias.h"

#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "foundation/lists/Lists.h"
#include "ui/effects/SpawnTeksti.h"

namespace {
struct SpawnTekstiData {
    std::vector<SpawnTekstiAlias> aliakset;

    FIELDS(aliakset)
};
const DataFile<SpawnTekstiData> floatingTexts("floating-texts");
}  // namespace

const SpawnTekstiAlias* SpawnTekstiAlias::Hae(std::string_view nimi) {
    const SpawnTekstiAlias* alias = FindBy(floatingTexts->aliakset, &SpawnTekstiAlias::nimi, nimi);
    if (!alias) Log::Error("there is no floating text \"{}\"", nimi);
    return alias;
}
