#include "mine/data/AutominerSkin.h"

#include "engine/app/Log.h"
#include "engine/render/NumberedSprites.h"

void AutominerSkin::FindPictures() {
    kauppaKuva = Sprite::Find(kuvat + "/stand");
    sprites = NumberedSprites(kuvat + "/hit");
    if (!kauppaKuva || sprites.empty()) Log::Error("The skin {} lacks pictures in \"{}\"", ID, kuvat);
}
