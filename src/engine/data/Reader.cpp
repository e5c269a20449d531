#include "engine/data/Reader.h"

#include "engine/app/Log.h"
#include "engine/data/RefType.h"
#include "engine/files/Files.h"

std::string Reader::Place() const {
    std::string text;
    for (std::string_view part : place) {
        if (!text.empty()) text += '.';
        text += part;
    }
    return text;
}

void Reader::Error(const DataNode& at, std::string_view text) {
    failed = true;
    Log::Error("{}{}: {}: {}", file, at.line > 0 ? ":" + std::to_string(at.line) : "", Place(), text);
}

void Reader::BindLater(const RefType& type, void* ref, const DataNode& target) {
    pending.push_back({&type, ref, target.Text(), target.line, Place()});
}

void Reader::BindReferences(GameObject& root) {
    for (const PendingRef& wanted : std::exchange(pending, {})) {
        std::string_view path = wanted.target;
        bool bound = false;
        if (path.starts_with('@')) {
            const ClassInfo* info = ClassInfo::Find(path.substr(1));
            if (info) wanted.type->BindToScene(wanted.ref, ScenePlaceholder::For(*info));
            bound = info != nullptr;
        } else {
            std::size_t hash = path.find('#');
            std::string_view label = hash == path.npos ? std::string_view() : path.substr(hash + 1);
            path = path.substr(0, hash);
            Ref<GameObject> object = path.empty() || path == "." ? Ref<GameObject>(&root) : root.Find(path);
            bound = object && wanted.type->Bind(wanted.ref, *object, label);
        }
        if (!bound) {
            failed = true;
            Log::Error("{}:{}: {}: \"{}\" is no fitting object or component", file, wanted.line, wanted.place,
                       wanted.target);
        }
    }
}

void RefType::Read(const DataNode& from, void* value, Reader& reader) const {
    if (from.IsText()) {
        reader.BindLater(*this, value, from);
    } else if (!from.IsNone()) {
        reader.Error(from, "the path of an object belongs here");
    }
}

DataNode RefType::PathOf(const Entity* target) {
    if (const auto* object = dynamic_cast<const GameObject*>(target)) return object->Path();
    if (const auto* component = dynamic_cast<const Component*>(target)) return component->Object().Path();
    return {};
}

ScenePlaceholder& ScenePlaceholder::For(const ClassInfo& info) {
    static std::map<const ClassInfo*, std::unique_ptr<ScenePlaceholder>> all;
    auto& placeholder = all[&info];
    if (!placeholder) placeholder = std::make_unique<ScenePlaceholder>(info);
    return *placeholder;
}

DataNode ReadDataFile(const std::string& file) {
    if (auto text = Files::Read(Files::AssetPath(file))) {
        try {
            return DataNode::Parse(*text);
        } catch (const std::exception& error) {
            Log::Error("{}: {}", file, error.what());
        }
    } else {
        Log::Error("{}: there is no such file", file);
    }
    return DataNode::Members{};
}
