#pragma once

#include "core/InitPCComponent.h"

class Image;
class ImageFilledAnimaatio;
class Text;

// How far the mine has come, in all that there is to tell: its level, how much of that is done, and how many more
// levels the player's flames will do for.
class KaivoslevelUI : public InitPCComponent {
public:
    void Init() override;
    void PaivitaLeveltiedot();
    void PaivitaMittaritiedot();

private:
    Ref<Text> levelteksti, expteksti, lvlsEteneeTeksti;
    Ref<Image> palkkiImg, uiBlokkiSiivuImg;
    Ref<ImageFilledAnimaatio> levelAnim;
    FIELDS(levelteksti, expteksti, lvlsEteneeTeksti, palkkiImg, uiBlokkiSiivuImg, levelAnim)

    COMPONENT(KaivoslevelUI, InitPCComponent)
};
