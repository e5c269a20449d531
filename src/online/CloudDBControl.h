#pragma once

#include <map>
#include <set>
#include <string>

#include "engine/objects/PerRun.h"
#include "foundation/Unbuilt.h"

// The player's friends, and the consultants they send each other.
class CloudDBControl {
public:
    // Signs the player in, in its own time.
    static void InitAsync(bool /*syncLocalData*/) { UNBUILT; }
    static void SaveData() { UNBUILT; }
    // The first consultant who visits the player is sent by the game itself.
    static void CreateDemoConsultant() { UNBUILT; }

    // The player's own consultant: what he may wear, and wears, by category.
    struct Consultant {
        std::set<std::string> ownedConsultantCustomizations;
        std::map<std::string, std::string> selectedConsultantCustomizations;
    };
    static Consultant& LocalData() {
        UNBUILT;
        static PerRun<Consultant> consultant;
        return *consultant;
    }
    static std::map<std::string, std::string> DefaultConsultantItems() {
        UNBUILT;
        return {};
    }
    // Lets friends see it.
    static void UpdateConsultantData(const std::map<std::string, std::string>& /*selected*/) { UNBUILT; }
};
