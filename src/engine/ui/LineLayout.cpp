#include "engine/ui/LineLayout.h"

#include <cmath>

#include "engine/data/Define.h"
#include "engine/ui/LayoutElement.h"

DEFINE_COMPONENT(LineLayout)
DEFINE_COMPONENT(VerticalLayout)
DEFINE_COMPONENT(HorizontalLayout)

std::vector<LineLayout::Member>& LineLayout::Measure() const {
    float Vector2::*along = Along();
    static std::vector<Member> line;
    line.clear();
    for (GameObject* child : Members()) {
        Member member{child, child->RectSize(), {1, 1}, 0, 0};
        if (countScale) member.scale = {std::abs(child->Scale().x), std::abs(child->Scale().y)};
        member.least = member.size.*along;
        if (Ref<LayoutElement> element = child->Get<LayoutElement>()) {
            Vector2 preferred = element->Preferred();
            if (preferred.x >= 0) member.size.x = preferred.x;
            if (preferred.y >= 0) member.size.y = preferred.y;
            float least = element->Minimum().*along;
            member.flexible = element->Flexible().*along;
            // What grows starts from its least size: its rect only tells how far it has grown already.
            if (member.flexible > 0 && preferred.*along < 0) member.size.*along = std::max(least, 0.f);
            bool shrinks = least >= 0 && preferred.*along >= 0;
            member.least = shrinks ? std::min(least, member.size.*along) : member.size.*along;
        }
        line.push_back(member);
    }
    return line;
}

float LineLayout::Length(const std::vector<Member>& line) const {
    float Vector2::*along = Along();
    float length = line.empty() ? 0 : spacing * static_cast<float>(line.size() - 1);
    for (const Member& member : line) length += member.size.*along * member.scale.*along;
    return length;
}

void LineLayout::Share(std::vector<Member>& line, float room) const {
    float Vector2::*along = Along();
    float left = room - Length(line), flexible = 0, shrinkable = 0;
    for (const Member& member : line) {
        flexible += member.flexible;
        shrinkable += (member.size.*along - member.least) * member.scale.*along;
    }
    for (Member& member : line) {
        float& size = member.size.*along;
        if (left > 0 && flexible > 0) size += left * member.flexible / flexible / std::max(member.scale.*along, 0.001f);
        if (left < 0 && shrinkable > 0) size -= (size - member.least) * std::min(-left / shrinkable, 1.f);
    }
}

Vector2 LineLayout::ContentSize(float) const {
    float Vector2::*along = Along();
    Vector2 size;
    const auto& line = Measure();
    for (const Member& member : line) {
        Vector2 taken = member.size * member.scale;
        size = {std::max(size.x, taken.x), std::max(size.y, taken.y)};
    }
    size.*along = Length(line);
    return size + padding.min + padding.max;
}

void LineLayout::Arrange() {
    float Vector2::*along = Along();
    float Vector2::*across = along == &Vector2::x ? &Vector2::y : &Vector2::x;
    Vector2 room = RoomWithin(Object().RectSize()), share = AlignShare();
    auto& line = Measure();
    Share(line, room.*along);
    Vector2 corner{padding.min.x, padding.max.y};
    corner.*along += (room.*along - Length(line)) * share.*along;
    for (Member& member : line) {
        if (stretch) member.size.*across = room.*across / std::max(member.scale.*across, 0.001f);
        Vector2 taken = member.size * member.scale, place = corner;
        place.*across += (room.*across - taken.*across) * share.*across;
        Place(*member.object, place, member.size, member.scale);
        corner.*along += taken.*along + spacing;
    }
}
