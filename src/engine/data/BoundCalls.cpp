#include "engine/data/BoundCalls.h"

#include "engine/app/Log.h"
#include "engine/data/EventType.h"
#include "engine/data/Method.h"
#include "engine/data/Reader.h"
#include "engine/objects/World.h"

void CallBound(const BoundCalls& calls, std::span<const DataNode> raised) {
    for (const BoundCall& call : calls) {
        Ref<Component> target;
        if (!call.hasObject) {
            target = World::Find(*call.component);
        } else if (call.object) {
            for (Component* component : call.object->Components()) {
                if (component->GetClass().FindMethod(call.method->name) == call.method) target = component;
            }
        }
        if (!target) {
            Log::Error("{}.{} was called, but there is none in the scene", call.component->name, call.method->name);
            continue;
        }
        std::vector<DataNode> arguments(raised.begin(), raised.end());
        if (call.hasWith) arguments.push_back(call.with);
        call.method->call(*target, arguments);
    }
}

void BoundCallsType::Read(const DataNode& from, void* value, Reader& reader) const {
    auto& calls = *static_cast<std::shared_ptr<BoundCalls>*>(value);
    if (!from.IsList()) {
        reader.Error(from, "a list of calls belongs here");
        return;
    }
    calls = std::make_shared<BoundCalls>(from.Items().size());
    for (std::size_t i = 0; i < calls->size(); ++i) {
        const DataNode& item = from.Items()[i];
        BoundCall& call = (*calls)[i];
        for (const auto& [name, part] : item.Children()) {
            if (name == "call") {
                std::size_t dot = part.Text().find('.');
                call.component = ClassInfo::Find(part.Text().substr(0, dot));
                if (call.component && dot != std::string::npos) {
                    call.method = call.component->FindMethod(part.Text().substr(dot + 1));
                }
            } else if (name == "with") {
                call.hasWith = true;
                call.with = part;
            } else if (name == "object") {
                call.hasObject = true;
                TypeOf<Ref<GameObject>>().Read(part, &call.object, reader);
            } else {
                reader.Error(part, "a call has no \"" + name + "\"");
            }
        }
        if (!call.method) {
            const DataNode* named = item.Find("call");
            reader.Error(item, "\"" + (named ? named->Text() : "") + "\" is no listed method of a component");
        }
    }
    std::erase_if(*calls, [](const BoundCall& call) { return !call.method; });
}

void BoundCallsType::Copy(const void* from, void* to) const {
    const auto& calls = *static_cast<const std::shared_ptr<BoundCalls>*>(from);
    *static_cast<std::shared_ptr<BoundCalls>*>(to) = calls ? std::make_shared<BoundCalls>(*calls) : nullptr;
}

void BoundCallsType::Redirect(void* value, const Redirection& redirection) const {
    const auto& calls = *static_cast<std::shared_ptr<BoundCalls>*>(value);
    if (!calls) return;
    for (BoundCall& call : *calls) TypeOf<Ref<GameObject>>().Redirect(&call.object, redirection);
}
