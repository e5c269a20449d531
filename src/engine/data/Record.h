#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/ForgottenFields.h"
#include "engine/data/Types.h"

// A kind of record that stands in lists with its relatives: in the file each says which it is by "is".
struct RecordInfo {
    std::string name;
    std::shared_ptr<void> (*make)();  // null for a class that is only a base
    const std::vector<Field>& (*fields)();
    std::vector<const RecordInfo*> (*bases)();
    void (*findForgotten)(ForgottenFields& fields);

    bool Is(const RecordInfo& other) const;

    static const RecordInfo* Find(std::string_view name);
    // This one and all that derive from it.
    static std::vector<const RecordInfo*> Family(const RecordInfo& base);
    static RecordInfo& Register(RecordInfo info);
};

struct RecordBuilder;

// RECORD(Class, Base) marks a class that others derive from, or that derives from one (Base is void for the root), and
// DEFINE_RECORD(Class) belongs into its .cpp. Both use plain single inheritance.
#define RECORD(Class, Base)            \
    friend struct ::FieldAccess;       \
    friend struct ::RecordBuilder;     \
    using FieldsBase = Base;           \
                                       \
public:                                \
    static const RecordInfo& Record(); \
    virtual const RecordInfo& GetRecord() const;

struct RecordBuilder {
    template <class T>
    static RecordInfo Build(const char* name) {
        RecordInfo info{name, nullptr, nullptr, &Bases<T>, [](ForgottenFields& fields) { fields.LookAt<T>(); }};
        if constexpr (!std::is_abstract_v<T>) {
            info.make = []() -> std::shared_ptr<void> { return std::make_shared<T>(); };
            info.fields = &FieldsOf<T>;
        }
        return info;
    }

private:
    template <class T>
    static std::vector<const RecordInfo*> Bases() {
        std::vector<const RecordInfo*> bases{&T::Record()};
        if constexpr (!std::is_void_v<typename T::FieldsBase>) {
            auto more = Bases<typename T::FieldsBase>();
            bases.insert(bases.end(), more.begin(), more.end());
        }
        return bases;
    }
};

#define DEFINE_RECORD(Class)                                                                            \
    static const RecordInfo& infoOf##Class = RecordInfo::Register(RecordBuilder::Build<Class>(#Class)); \
    const RecordInfo& Class::Record() {                                                                 \
        return infoOf##Class;                                                                           \
    }                                                                                                   \
    const RecordInfo& Class::GetRecord() const {                                                        \
        return infoOf##Class;                                                                           \
    }

template <class T>
concept FamilyRecord = requires {
    T::Record();
};

// A record with an identity of its own, or none: null in the file. In a family of records "is" names the class; the
// field's own class needs no name. Copies of a template get records of their own.
template <class T>
struct TypeFor<std::shared_ptr<T>> : Type {
    void Read(const DataNode& from, void* value, Reader& reader) const override;
    DataNode Write(const void* value) const override;
    void Copy(const void* from, void* to) const override;
    void Redirect(void* value, const Redirection& redirection) const override {
        if (auto& pointer = Pointer(value)) {
            for (const Field& field : Fields(*pointer))
                field.type->Redirect(field.In(Start(pointer.get())), redirection);
        }
    }

private:
    static std::shared_ptr<T>& Pointer(void* value) { return *static_cast<std::shared_ptr<T>*>(value); }
    static const std::vector<Field>& Fields(const T& record) {
        if constexpr (FamilyRecord<T>)
            return record.GetRecord().fields();
        else
            return FieldsOf<T>();
    }
    static void* Start(T* record) {
        if constexpr (FamilyRecord<T>)
            return dynamic_cast<void*>(record);
        else
            return record;
    }
};

// Finds the class that `from` names by "is", or `own`; null with an error if it isn't one of own's family.
const RecordInfo* RecordFor(const DataNode& from, const RecordInfo& own, Reader& reader);

template <class T>
void TypeFor<std::shared_ptr<T>>::Read(const DataNode& from, void* value, Reader& reader) const {
    std::shared_ptr<T>& pointer = Pointer(value);
    if (from.IsNone()) {
        pointer.reset();
    } else if constexpr (FamilyRecord<T>) {
        const RecordInfo* info = RecordFor(from, T::Record(), reader);
        if (!info) return;
        if (!pointer || &pointer->GetRecord() != info) pointer = std::static_pointer_cast<T>(info->make());
        ReadFields(info->fields(), from, Start(pointer.get()), reader);
    } else {
        if (!pointer) pointer = std::make_shared<T>();
        TypeOf<T>().Read(from, pointer.get(), reader);
    }
}

template <class T>
DataNode TypeFor<std::shared_ptr<T>>::Write(const void* value) const {
    const auto& pointer = *static_cast<const std::shared_ptr<T>*>(value);
    if (!pointer) return {};
    if constexpr (FamilyRecord<T>) {
        DataNode written = WriteFields(pointer->GetRecord().fields(), Start(pointer.get()));
        if (&pointer->GetRecord() != &T::Record()) written["is"] = pointer->GetRecord().name;
        return written;
    } else {
        return TypeOf<T>().Write(pointer.get());
    }
}

template <class T>
void TypeFor<std::shared_ptr<T>>::Copy(const void* from, void* to) const {
    const auto& source = *static_cast<const std::shared_ptr<T>*>(from);
    if (!source) {
        Pointer(to).reset();
    } else if constexpr (FamilyRecord<T>) {
        const RecordInfo& info = source->GetRecord();
        Pointer(to) = std::static_pointer_cast<T>(info.make());
        CopyFields(info.fields(), Start(source.get()), Start(Pointer(to).get()));
    } else {
        Pointer(to) = std::make_shared<T>();
        TypeOf<T>().Copy(source.get(), Pointer(to).get());
    }
}
