#include "tests/gallery/Frames.h"

#include "engine/data/Define.h"

DEFINE_COMPONENT(Frames)

void Frames::OnEnable() {
    StartRoutine(Show());
}

Routine<> Frames::Show() {
    while (true) {
        for (const Asset<Sprite>& picture : pictures) {
            Get<SpriteRenderer>()->SetSprite(picture);
            co_await Seconds(each);
        }
    }
}
