#pragma once

#include "engine/data/RefType.h"
#include "engine/objects/Event.h"

// A list of { "call": "Class.Method", "with": constant, "object": "path" }, the last two as needed.
class BoundCallsType : public Type {
public:
    void Read(const DataNode& from, void* value, Reader& reader) const override;
    DataNode Write(const void*) const override { return {}; }
    void Copy(const void* from, void* to) const override;
    void Redirect(void* value, const Redirection& redirection) const override;
};

template <class... Args>
struct TypeFor<Event<Args...>> : BoundCallsType {
    void Read(const DataNode& from, void* value, Reader& reader) const override {
        BoundCallsType::Read(from, &Calls(value), reader);
    }
    // Listeners stay with the original: only what the file says is copied.
    void Copy(const void* from, void* to) const override {
        BoundCallsType::Copy(&static_cast<const Event<Args...>*>(from)->calls, &Calls(to));
    }
    void Redirect(void* value, const Redirection& redirection) const override {
        BoundCallsType::Redirect(&Calls(value), redirection);
    }

private:
    static std::shared_ptr<BoundCalls>& Calls(void* value) { return static_cast<Event<Args...>*>(value)->calls; }
};
