#include "office/looks/ToimistoAutoObj.h"

#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"

DEFINE_COMPONENT(ToimistoAutoObj)

float ToimistoAutoObj::LaskeAnchorSiirrettavaMaara() const {
    return paaSr->GetSprite()->size.x;
}

void ToimistoAutoObj::SetupAutopeliin() {
    GameObject& body = paaSr->Object();
    body.SetLocalPosition(Vector2{-LaskeAnchorSiirrettavaMaara(), body.LocalPosition().y});
    const Vector2 scale = body.Scale();
    body.SetScale({-scale.x, scale.y});
    Object().SetScale({1, 1});
    Object().SetLocalPosition(Vector2{});
}
