#pragma once

#include "core/Paikkatilat.h"
#include "engine/objects/Component.h"

class LiikeAnimaatio;
class SortingGroup;
class SpriteRenderer;

// Keeps something that moves about in its right place between the things before and behind it: what stands lower is in
// front.
class LayerHandlerBase : public Component {
public:
    virtual void CheckLayerChange() = 0;
    virtual int GetCurrentLayer() const = 0;

    void OnCreate() override;
    void OnStart() override { CheckLayerChange(); }

protected:
    virtual void Init() = 0;
    // For something whose foot is the lower edge of that picture, if there is one.
    int LayerOf(const GameObject& object, const Ref<SpriteRenderer>& picture) const;

private:
    void OnLiikeAsetettu();

    Paikkatilat paikkatila = Paikkatilat::Tehdas;
    bool kaytaLiikeAnim = false;  // at each step of its movement
    FIELDS(paikkatila, kaytaLiikeAnim)

    float edellinenY = 0;
    COMPONENT(LayerHandlerBase, Component)
};

// For a single picture.
class LayerHandler : public LayerHandlerBase {
public:
    void CheckLayerChange() override;
    int GetCurrentLayer() const override;

protected:
    void Init() override;

private:
    Ref<SpriteRenderer> sr;
    FIELDS(sr)
    COMPONENT(LayerHandler, LayerHandlerBase)
};

// For something made of several pictures.
class LayerHandlerSortingGroup : public LayerHandlerBase {
public:
    void CheckLayerChange() override;
    int GetCurrentLayer() const override;

protected:
    void Init() override;

private:
    Ref<SortingGroup> sortingGroup;
    Ref<GameObject> targetTransform;  // the part that stands on the ground
    Ref<SpriteRenderer> targetSr;
    FIELDS(sortingGroup, targetTransform, targetSr)
    COMPONENT(LayerHandlerSortingGroup, LayerHandlerBase)
};
