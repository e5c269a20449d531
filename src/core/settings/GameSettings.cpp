#include "core/settings/GameSettings.h"

#include "core/DataControl.h"
#include "core/SharedSaveData.h"
#include "foundation/texts/FormatExtensions.h"

bool GameSettings::UseMetricSystem() {
    return DataControl::SharedSave()->useMetricSystem;
}

void GameSettings::SetUseMetricSystem(bool use) {
    DataControl::SharedSave()->useMetricSystem = FormatExtensions::useMetricSystem = use;
}

bool GameSettings::UseScientificNotation() {
    return DataControl::SharedSave()->useScientificNotation;
}

void GameSettings::SetUseScientificNotation(bool use) {
    DataControl::SharedSave()->useScientificNotation = FormatExtensions::useScientificNotation = use;
}

bool GameSettings::UsingHaptics() {
    return DataControl::SharedSave()->useHaptics;
}

void GameSettings::SetUsingHaptics(bool use) {
    DataControl::SharedSave()->useHaptics = use;
}

void GameSettings::Apply() {
    FormatExtensions::useMetricSystem = UseMetricSystem();
    FormatExtensions::useScientificNotation = UseScientificNotation();
}
