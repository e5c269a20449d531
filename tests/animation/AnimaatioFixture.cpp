#include "tests/animation/AnimaatioFixture.h"

#include "engine/data/Prototype.h"
#include "engine/files/Files.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"
#include "engine/render/Atlas.h"

AnimaatioFixture::AnimaatioFixture() {
    Atlas::Join(Files::AssetPath("atlas/game"));
}

AnimaatioFixture::~AnimaatioFixture() {
    World::Clear();
}

GameObject& AnimaatioFixture::Make(const std::string& components, Ref<GameObject> parent) {
    static int made = 0;
    std::string name = fmt::format("animations/{}", ++made);
    Prototype::KeepFile(name, DataNode::Parse("{\"components\": {" + components + "}}"));
    return Prototype::Get(name).Make(parent);
}

void AnimaatioFixture::Frames(int count, float seconds) {
    // The engine cuts long frames short, but not what the game's own time makes of them.
    Time::SetScale(100);
    for (int i = 0; i < count; ++i) World::Update(seconds / 100);
}
