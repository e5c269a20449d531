#include "mine/display/MineLevelText.h"

#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/texts/Texts.h"
#include "mine/Kaivos.h"
#include "mine/data/MineData.h"
#include "mine/pit/PowerMeterControl.h"

DEFINE_COMPONENT(MineLevelText)

std::string MineLevelText::Of(int level) {
    return NumberedText("lvl", level);
}

void MineLevelText::Init() {
    DataControl::Kaivos().OnLevelsUp.Add(this, &MineLevelText::Refresh);
    Refresh();
    if (!frozenObjects) return;
    PowerMeterControl& meter = *PowerMeterControl::Instance();
    meter.OnMittariJaassa.Add(this, &MineLevelText::RefreshIce);
    meter.OnMittariJaaLoppu.Add(this, &MineLevelText::RefreshIce);
    RefreshIce();
}

void MineLevelText::Refresh() {
    const int level = DataControl::PC().MineLevel();
    lvlTeksti->SetText(Of(level));
    if (levelIcon) levelIcon->SetSprite(DataControl::MineData().GetMineshaftAreaData(level).levelIcon);
}

void MineLevelText::RefreshIce() {
    frozenObjects->SetActive(DataControl::Kaivos().IsFrozen());
}
