#include "engine/ui/Graphic.h"

#include "engine/data/Define.h"
#include "engine/render/Painter.h"
#include "engine/render/Pieces.h"

DEFINE_COMPONENT(Graphic)

bool Graphic::SetEffect(std::string_view name, float value) {
    return Material::Own(material).Set(name, value);
}

Box Graphic::ReachOf(std::span<const Quad> pieces) {
    if (pieces.empty()) return {};
    Box reach = pieces.front().box;
    for (const Quad& piece : pieces) reach = reach.Around(piece.box);
    return reach;
}

void Graphic::DrawPieces(const std::vector<Quad>& pieces, const Box& reach, const CanvasBrush& brush) const {
    Color color = TintFor(brush);
    Box bounds = brush.pose.Bounds(reach);
    if (color.a <= 0 || pieces.empty() || !bounds.Overlaps(brush.seen)) return;
    if (!brush.cut || brush.seen.Contains(bounds)) {
        brush.painter.Draw(pieces, brush.pose, color, material.get());
    } else if (brush.pose.xy == 0 && brush.pose.yx == 0) {
        static std::vector<Quad> left;
        left = pieces;
        Pieces::Cut(brush.pose.Inverse().Bounds(brush.seen), left);
        brush.painter.Draw(left, brush.pose, color, material.get());
    } else {
        // What lies askew can't be cut by an upright box.
        brush.painter.BeginMask();
        brush.painter.Fill(brush.seen, {}, {});
        brush.painter.BeginMasked();
        brush.painter.Draw(pieces, brush.pose, color, material.get());
        brush.painter.EndMask();
    }
}
