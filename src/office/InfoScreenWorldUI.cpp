#include "office/InfoScreenWorldUI.h"

#include "animation/FadeAnimaatio.h"
#include "core/DataContainer.h"
#include "core/DataControl.h"
#include "core/PeliControl.h"
#include "core/inventory/Inventory.h"
#include "engine/data/Define.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/EventData.h"
#include "events/EventsData.h"
#include "events/GameEvent.h"
#include "foundation/texts/FormatExtensions.h"
#include "foundation/time/DateTime.h"
#include "online/GCManager.h"
#include "world/weather/WeatherControl.h"

DEFINE_COMPONENT(InfoScreenWorldUI)

void InfoScreenWorldUI::Init() {
    if (PeliControl::IsEvent) return;
    DataControl::Inventory().OnLampotilaMuuttunut.Add(this, &InfoScreenWorldUI::UpdateTemperature);
    WeatherControl& weather = *WeatherControl::Instance();
    weather.OnWeatherChanged.Add(this, &InfoScreenWorldUI::OnWeatherChanged);
    weather.OnWeatherCheck.Add(this, &InfoScreenWorldUI::UpdateRandomInfoText);
    weather.OnWeatherCheck.Add(this, &InfoScreenWorldUI::UpdateDate);
    DataControl::PC().OnWelcomeBack.Add(this, [this](double) { UpdateDate(); });
    UpdateTemperature();
    UpdateDate();
    OnWeatherChanged(weather.Saatila());
    UpdateRandomInfoText();
}

void InfoScreenWorldUI::UpdateTemperature() {
    saaTeksti->SetText(Format(DataControl::Inventory().NykyinenLampotila(), FormatType::Temperature));
}

void InfoScreenWorldUI::UpdateDate() {
    pvmTeksti->SetText(FormatMonthAndDay(DateTime::LocalNow()));
}

void InfoScreenWorldUI::OnWeatherChanged(Saatilat weatherState) {
    for (const Saatila& weather : DataControl::Data().saatilat) {
        if (weather.tila == weatherState) return saaImg->SetSprite(weather.saakuva);
    }
}

void InfoScreenWorldUI::UpdateRandomInfoText() {
    currentDialogue = dialogi->HaeRandomDialogi();
    if (!currentDialogue) return;
    showing.Stop();
    showing = StartRoutine(ShowLine());
}

Routine<> InfoScreenWorldUI::ShowLine() {
    paatekstiFadeAnim->FadeOut(1, 0);
    co_await Seconds(paatekstiFadeAnim->AnimKesto() + 0.1);
    paaTeksti->SetText(currentDialogue->Text());
    paatekstiFadeAnim->FadeIn(0, 1);
    co_await Seconds(2.5);
    while (true) {
        paaTeksti->SetText(currentDialogue->Text());
        co_await Seconds(1);
    }
}

void InfoScreenWorldUI::SetTextColors(Color vari) {
    paaTeksti->SetColor(vari);
    eventNameText->SetColor(vari);
}

void InfoScreenWorldUI::SetEventTexts(GameEvent type) {
    SetEventObjs(true);
    const EventData* event = DataControl::EventsData().GetEventData(type);
    eventNameText->SetText(event ? event->mainInfo.longName.Value() : ShortName(type));
}

void InfoScreenWorldUI::SetEventObjs(bool setActive) {
    eventObjects->SetActive(setActive);
    mainObjs->SetActive(!setActive);
}

void InfoScreenWorldUI::OnOpenLeaderboardsClicked() {
    GCManager::NaytaLeaderboard("");
}
