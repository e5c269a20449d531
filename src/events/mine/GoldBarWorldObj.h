#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "foundation/numbers/MinMax.h"
#include "mine/IMineCollectable.h"

class FysiikkaAnimaatio;
class LiikeBezierAnimaatio;
class SpriteRenderer;

// A gold bar that an event's ore has thrown out. It lands before the mine, waits to be tapped, and flies to the stacks
// by itself when nobody does.
//
// The player's gold is written down from the moment it leaves the ore. If he leaves before it is collected, it falls
// again when he is back.
class GoldBarWorldObj : public Component, public IMineCollectable, public PressHandler {
public:
    void Init(int gold, Vector2 startPos);

    // All gold that nobody has collected yet. Whoever takes it gives it to the player, or lays it out again; bars that
    // still lie there are only a sight from then on.
    static int TakeUnclaimed();

    void CollectObject(bool isPlayerInput) override;
    // It may lie there until he is back.
    bool CollectSilently() override { return false; }
    Vector2 Position() const override { return Object().Position().XY(); }

    void OnPress(const PointerEvent& pointer) override;
    void OnRelease(const PointerEvent&) override {}

private:
    void OnObjectGround();
    void AutoCollect();

    MinMaxVector2 groundPos;
    MinMax height;
    Vector2 goldStackPos;
    float bezierYRandomOffset = 4;  // of the curve that it flies in
    float wait = 5;                 // seconds until it flies by itself
    Ref<FysiikkaAnimaatio> physicsAnim;
    Ref<LiikeBezierAnimaatio> stackAnim;
    Ref<SpriteRenderer> picture;
    FIELDS(groundPos, height, goldStackPos, bezierYRandomOffset, wait, physicsAnim, stackAnim, picture)

    int gold = 0;
    bool isOnGround = false, isCollected = false;

    METHODS(OnObjectGround)
    COMPONENT(GoldBarWorldObj, Component)
};
