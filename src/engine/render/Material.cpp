#include "engine/render/Material.h"

bool Material::Set(std::string_view name, float value) {
    struct Entry {
        std::string_view name;
        float Material::*number;
    };
    static constexpr Entry entries[] = {
        {"sway", &Material::sway}, {"darken", &Material::darken},   {"grey", &Material::grey},
        {"ice", &Material::ice},   {"shimmer", &Material::shimmer}, {"flash", &Material::flash},
        {"glow", &Material::glow}, {"lit", &Material::lit},
    };
    for (const Entry& entry : entries) {
        if (entry.name != name) continue;
        this->*entry.number = value;
        return true;
    }
    if (name == "holeWidth") return hole.x = value, true;
    if (name == "holeHeight") return hole.y = value, true;
    return false;
}
