#include "engine/data/Template.h"

#include <map>

#include "engine/app/Log.h"

namespace {
using Check = bool (*)(const GameObject&);
std::map<std::pair<std::string, std::string>, Check> checks;  // by the template's name and what it should carry
}  // namespace

void CheckTemplateLater(const std::string& name, const std::string& wanted, Check fits) {
    checks.try_emplace({name, wanted}, fits);
}

void CheckNamedTemplates() {
    // Reading one may add more.
    std::map<std::pair<std::string, std::string>, Check> done;
    while (!checks.empty()) {
        auto entry = checks.extract(checks.begin());
        const auto& [name, wanted] = entry.key();
        if (done.contains(entry.key())) continue;
        if (!entry.mapped()(Prototype::Get(name).Root())) Log::Error("templates/{}.json: it needs a {}", name, wanted);
        done.insert(std::move(entry));
    }
}
