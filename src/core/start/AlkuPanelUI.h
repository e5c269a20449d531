#pragma once

#include "animation/Animaatio.h"
#include "foundation/objects/SingletonDestroy.h"

// Covers the scene until the game has started, then opens on it: with the game's emblem, or by a plain fade when the
// player arrives on another planet.
class AlkuPanelUI : public SingletonDestroy<AlkuPanelUI> {
public:
    void OnLatausValmis(bool arrives);
    // Whether it still covers everything. Whoever arrives sees his new planet before anything else comes up.
    bool IsLoading() const { return isLoading || fadeAnim->Object().Active(); }

    void OnCreate() override;

private:
    Ref<Animaatio> alkuAnim, fadeAnim;
    bool isLoading = true;

    FIELDS(alkuAnim, fadeAnim)
    METHODS(OnLatausValmis)
    COMPONENT(AlkuPanelUI, Component)
};
