#include "online/MineCard.h"

#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/texts/Localization.h"
#include "foundation/texts/Texts.h"
#include "world/map/MapGenerator.h"

DEFINE_COMPONENT(MineCard)

void MineCard::Show(const MineFacts& mine) {
    planet->SetSprite(MapGenerator::HaePlaneetanKuva(mine.progress.prestige, mine.progress.galaxy));
    device->SetText(mine.device);
    damage->Object().Parent()->SetActive(mine.damagedOn != DateTime());
    damage->SetText(ReplaceWith(Localization::FromKey("mine damaged"), FormatMoment(mine.damagedOn)));
    const std::string galaxy = mine.progress.galaxy > 0 ? NumberedText("galaxy", mine.progress.galaxy + 1) + " " : "";
    place->SetText(galaxy + NumberedText("planet", mine.progress.Planet()));
    level->SetText(NumberedText("level", mine.progress.kaivoslevel));
    secondsPlayed->SetText(ReplaceWith(Localization::FromKey("played for"), FormatTime(mine.secondsPlayed)));
    lastPlayed->SetText(mine.lastPlayed);
}
