#include "mine/data/AutominerSkin.h"

#include "engine/app/Log.h"

void AutominerSkin::FindPictures() {
    kauppaKuva = Sprite::Find(kuvat + "/stand");
    while (const Sprite* next = Sprite::Find(fmt::format("{}/hit-{}", kuvat, sprites.size() + 1)))
        sprites.push_back(next);
    if (!kauppaKuva || sprites.empty()) Log::Error("The skin {} lacks pictures in \"{}\"", ID, kuvat);
}
