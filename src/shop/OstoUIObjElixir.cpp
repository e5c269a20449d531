#include "shop/OstoUIObjElixir.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "progression/cards/CardHelpers.h"
#include "shop/KauppaYleiset.h"
#include "shop/Osto.h"
#include "shop/analytics/Analytics.h"
#include "sound/MusicManager.h"
#include "ui/PriceButton.h"
#include "ui/rewards/CoinSplash.h"

DEFINE_COMPONENT(OstoUIObjElixir)

void OstoUIObjElixir::Init(const OstoElixir& newData) {
    data = &newData;
    OstoUIObjPeliosto::Init(newData);
    amount->SetText(Format(data->rewards.at(0).maara));
    image->SetSprite(data->shopImage);
}

void OstoUIObjElixir::OnOstoPainettu() {
    const DiamondTuote tuote{CardHelpers::ElixirSprite() + Format(data->rewards.at(0).maara),
                             data->purchasePrice.maara.ToInt()};
    KauppaYleiset::AloitaOsto(
        tuote, [this] { OnOstettu(); }, {}, data->shopImage, Localization::FromKey("card upgrade currency"));
}

void OstoUIObjElixir::OnOstettu() {
    const int elixir = data->rewards.at(0).maara.ToInt();
    const int icons = static_cast<int>(std::clamp(std::sqrt(elixir), 10.0, 200.0));
    CoinSplash::Aloita(data->rewards, CoinSplash::PlaceOf(Object()), icons);
    MusicManager::PlaySoundNow("Osto_Kassakone");
    Analytics::DiamondsSpentEvent("Elixir_" + std::to_string(elixir), data->ID, data->purchasePrice.maara.ToInt(),
                                  "Elixir");
}
