#include "engine/data/ForgottenFields.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstring>
#include <new>

#include "engine/data/Record.h"

namespace {
// The bytes of a record that is made where every byte was `pattern`.
std::string MadeOver(char pattern, std::size_t size, void (*make)(void*), void (*end)(void*)) {
    void* place = ::operator new(size);
    std::memset(place, pattern, size);
    make(place);
    std::string bytes(static_cast<const char*>(place), size);
    end(place);
    ::operator delete(place);
    return bytes;
}
}  // namespace

std::vector<std::string> ForgottenFields::Of(const RecordInfo& family) {
    ForgottenFields fields;
    fields.families.insert(&family);
    for (std::set<const RecordInfo*> done; fields.families != done;) {
        for (const RecordInfo* next : std::set(fields.families)) {
            if (!done.insert(next).second) continue;
            for (const RecordInfo* info : RecordInfo::Family(*next)) info->findForgotten(fields);
        }
    }
    return fields.found;
}

void ForgottenFields::Compare(const std::type_info& record, std::size_t size, std::vector<Member> members,
                              void (*make)(void*), void (*end)(void*)) {
    constexpr char one = 0x5A, other = 0x25;
    std::string overOne = MadeOver(one, size, make, end), overOther = MadeOver(other, size, make, end);
    auto isFilled = [&](std::size_t i) { return overOne[i] != one || overOther[i] != other; };

    std::ranges::sort(members, {}, &Member::start);
    members.push_back({"", size, 0});
    std::string_view before = "the beginning";
    std::size_t place = 0;
    for (const Member& member : members) {
        bool forgotten = false;
        for (; place < member.start; ++place) forgotten |= isFilled(place);
        if (forgotten) found.push_back(fmt::format("{}: a member after {}", ReadableName(record), before));
        before = member.name;
        place = std::max(place, member.start + member.size);
    }
}
