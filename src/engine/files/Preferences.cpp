#include "engine/files/Preferences.h"

#include <nlohmann/json.hpp>

#include "engine/app/Log.h"
#include "engine/files/Files.h"

namespace Preferences {
namespace {

using Json = nlohmann::json;

Json values;
bool loaded = false, changed = false;

// The name must not end in .json: such files in this folder are taken for saves.
std::string Path() {
    return Files::DataFolder() + "/preferences";
}

Json& Values() {
    if (loaded) return values;
    loaded = true;
    changed = false;
    values = Json::object();
    std::optional<std::string> text = Files::Read(Path());
    if (!text) return values;
    Json read = Json::parse(*text, nullptr, false);
    if (read.is_object()) {
        values = std::move(read);
    } else {
        Log::Error("{} can't be understood; it is kept as {}.broken", Path(), Path());
        Files::Move(Path(), Path() + ".broken");
    }
    return values;
}

const Json* Find(const std::string& key) {
    auto found = Values().find(key);
    return found == values.end() ? nullptr : &*found;
}

void Set(const std::string& key, Json value) {
    Json& old = Values()[key];
    if (old == value && old.type() == value.type()) return;
    old = std::move(value);
    changed = true;
}

}  // namespace

int GetInt(const std::string& key, int missing) {
    const Json* value = Find(key);
    return value && value->is_number_integer() ? value->get<int>() : missing;
}

std::string GetText(const std::string& key, const std::string& missing) {
    const Json* value = Find(key);
    return value && value->is_string() ? value->get<std::string>() : missing;
}

void SetInt(const std::string& key, int value) {
    Set(key, value);
}
void SetText(const std::string& key, const std::string& value) {
    Set(key, value);
}

bool Has(const std::string& key) {
    return Find(key);
}

void Delete(const std::string& key) {
    if (Values().erase(key)) changed = true;
}

void Save() {
    if (!loaded || !changed) return;
    // Text that isn't UTF-8 is mended rather than thrown at the player.
    std::string text = values.dump(4, ' ', false, Json::error_handler_t::replace);
    if (Files::Write(Path(), text + "\n")) changed = false;
}

void Reload() {
    loaded = false;
}

}  // namespace Preferences
