#include "engine/data/BoundCalls.h"

#include "engine/app/Caught.h"
#include "engine/app/Log.h"
#include "engine/data/EventType.h"
#include "engine/data/Method.h"
#include "engine/data/Reader.h"
#include "engine/objects/World.h"

namespace {

// The "object" of a call stands for its first component of the called class.
class CallTarget : public TypeFor<Ref<Component>> {
public:
    bool Bind(void* value, GameObject& object, std::string_view label) const override {
        BoundCall& call = *static_cast<BoundCall*>(value);
        for (Component* component : object.Components()) {
            if (!component->GetClass().Is(*call.component)) continue;
            if (!label.empty() && component->Label() != label) continue;
            call.target = component;
            return true;
        }
        return false;
    }
    void BindToScene(void* value, Entity& placeholder) const override {
        TypeFor::BindToScene(&static_cast<BoundCall*>(value)->target, placeholder);
    }
};

}  // namespace

void CallBound(const BoundCalls& calls, std::span<const DataNode> raised) {
    for (const BoundCall& call : calls) {
        if (!call.method) continue;
        Ref<Component> target = call.hasObject ? call.target : World::Find(*call.component);
        if (!target || !target->GetClass().Is(*call.component)) {
            Log::Error("{}.{} was called, but there is none in the scene", call.component->name, call.method->name);
            continue;
        }
        std::vector<DataNode> arguments(raised.begin(), raised.end());
        if (call.hasWith) arguments.push_back(call.with);
        Component& component = *target;
        try {
            call.method->call(component, arguments);
        } catch (const std::exception& error) {
            Log::Caught("{}: {}.{} failed: {}", component.Object().Path(), call.component->name, call.method->name,
                        error.what());
        }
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
        const DataNode* named = item.Find("call");
        std::string_view name = named ? std::string_view(named->Text()) : std::string_view();
        std::size_t dot = std::min(name.find('.'), name.size());
        BoundCall& call = (*calls)[i];
        call.component = ClassInfo::Find(name.substr(0, dot));
        if (call.component && dot < name.size()) call.method = call.component->FindMethod(name.substr(dot + 1));
        if (!call.method) {
            reader.Error(item, fmt::format("\"{}\" is no listed method of a component", name));
            continue;
        }
        for (const auto& [key, part] : item.Children()) {
            if (key == "with") {
                call.hasWith = true;
                call.with = part;
            } else if (key == "object") {
                call.hasObject = true;
                static const CallTarget target;
                target.Read(part, &call, reader);
            } else if (key != "call") {
                reader.Error(part, "a call has no \"" + key + "\"");
            }
        }
    }
}

void BoundCallsType::Copy(const void* from, void* to) const {
    const auto& calls = *static_cast<const std::shared_ptr<BoundCalls>*>(from);
    *static_cast<std::shared_ptr<BoundCalls>*>(to) = calls ? std::make_shared<BoundCalls>(*calls) : nullptr;
}

void BoundCallsType::Redirect(void* value, const Redirection& redirection) const {
    const auto& calls = *static_cast<std::shared_ptr<BoundCalls>*>(value);
    if (!calls) return;
    for (BoundCall& call : *calls) TypeOf<Ref<Component>>().Redirect(&call.target, redirection);
}
