#include "mine/world/Miner.h"

#include "animation/SpriteAnimaatio.h"
#include "engine/data/Define.h"
#include "engine/render/SpriteRenderer.h"

DEFINE_COMPONENT(Miner)

void Miner::AsetaSpritet(const std::vector<Asset<Sprite>>& sprites) {
    kuvia = static_cast<int>(sprites.size());
    kroppa->SetSprite(sprites.at(0));
    hakkausAnim->VaihdaSpritet(sprites);
    hakkausAnim->Kaynnista();
}

void Miner::AsetaMat(const std::shared_ptr<Material>& material) {
    kroppa->material = material;
}

void Miner::AsetaInterval(float seconds) {
    constexpr float shortest = 1 / 60.0f, longestSwing = 0.9f;
    const float swing = seconds / std::max(std::ceil(seconds / longestSwing), 1.0f);
    hakkausAnim->AsetaValiaika(std::max(swing / kuvia, shortest));
}

void Miner::AloitaHakkaus() {
    hakkausAnim->Kaynnista();
}

void Miner::Lepaa() {
    hakkausAnim->Nollaa();
}

void Miner::Iske() {
    hakkausAnim->AsetaKohta(0);
}
