#pragma once

#include "engine/data/Asset.h"
#include "engine/render/Material.h"
#include "engine/render/Renderer.h"
#include "engine/render/Sprite.h"

// In its own size, or filling a size: stretched as a panel, or again and again.
ENUM(SpriteMode, simple, sliced, tiled)

// A picture in the world.
class SpriteRenderer : public Renderer {
public:
    Color tint;
    std::shared_ptr<Material> material;  // none for the plain picture; shared ones change together

    Asset<Sprite> GetSprite() const { return sprite; }
    void SetSprite(Asset<Sprite> newSprite);
    void SetMode(SpriteMode newMode);
    // Of a sliced or tiled picture.
    Vector2 Size() const { return size; }
    void SetSize(Vector2 newSize);
    // One of the material's numbers by its name, on a material of its own.
    bool SetEffect(std::string_view name, float value);

    void Draw(Painter& painter, const Camera& camera) override;
    Box WorldBounds() const override;

private:
    Box Area() const;     // around its pivot, before it is mirrored
    Matrix Pose() const;  // with the mirroring

    Asset<Sprite> sprite;
    SpriteMode mode = SpriteMode::simple;
    Vector2 size{1, 1};
    bool flipX = false, flipY = false;

    FIELDS(tint, material, sprite, mode, size, flipX, flipY)
    COMPONENT(SpriteRenderer, Renderer)
};
