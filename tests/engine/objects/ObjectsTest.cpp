#include "engine/app/Log.h"
#include "engine/data/Define.h"
#include "engine/objects/Event.h"
#include "engine/objects/PerRun.h"
#include "engine/objects/Time.h"
#include "engine/objects/World.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

std::vector<std::string> story;

// Tells its life as it happens.
class Teller : public Component {
public:
    void OnCreate() override { Tell("created"); }
    void OnStart() override { Tell("started"); }
    void OnEnable() override { Tell("on"); }
    void OnDisable() override { Tell("off"); }
    void OnUpdate() override { Tell("update"); }
    void OnLateUpdate() override { Tell("late"); }
    void OnDestroy() override {
        Tell("destroyed");
        if (atDestroy) atDestroy();
    }
    void Call() { Tell("called"); }
    void Fail() { throw std::runtime_error("ouch"); }
    void CallWith(int number) { Tell(std::to_string(number)); }

    std::function<void()> atDestroy;
    COMPONENT(Teller, Component)

private:
    void Tell(const std::string& what) { story.push_back(Object().Name() + " " + what); }
};
DEFINE_COMPONENT(Teller)

class Thrower : public Component {
public:
    void OnUpdate() override { throw std::runtime_error("ouch"); }
    COMPONENT(Thrower, Component)
};
DEFINE_COMPONENT(Thrower)

class Objects : public testing::Test {
protected:
    Objects() { story.clear(); }
    ~Objects() override { World::Clear(); }

    static Ref<Teller> MakeTeller(const std::string& name, Ref<GameObject> parent = {}) {
        return GameObject::Make(name, parent).Add<Teller>();
    }
    static std::vector<std::string> Story() { return std::exchange(story, {}); }
};

TEST_F(Objects, LiveThroughTheirCallbacks) {
    GameObject& parent = GameObject::Make("parent");
    MakeTeller("a", &parent);
    EXPECT_THAT(Story(), ElementsAre("a created", "a on"));
    World::Update(0.1);
    EXPECT_THAT(Story(), ElementsAre("a started", "a update", "a late"));

    parent.SetActive(false);
    World::Update(0.1);
    EXPECT_THAT(Story(), ElementsAre("a off"));
    Ref<Teller> hidden = MakeTeller("b", &parent);
    World::Update(0.1);
    EXPECT_THAT(Story(), ElementsAre("b created"));

    hidden->SetEnabled(false);
    parent.SetActive(true);
    World::Update(0.1);
    EXPECT_THAT(Story(), ElementsAre("a on", "a update", "a late"));
    hidden->SetEnabled(true);
    World::Update(0.1);
    EXPECT_THAT(Story(), ElementsAre("b on", "b started", "a update", "b update", "a late", "b late"));
}

TEST_F(Objects, AreDestroyedAtOnceOrAtTheEndOfTheFrame) {
    Ref<Teller> a = MakeTeller("a"), b = MakeTeller("b"), child = MakeTeller("child", &a->Object());
    World::Update(0.1);
    Story();
    World::Destroy(&a->Object());
    EXPECT_TRUE(a);
    World::Update(0.1);
    EXPECT_FALSE(a);
    EXPECT_FALSE(child);
    EXPECT_THAT(Story(), ElementsAre("a update", "b update", "child update", "a late", "b late", "child late", "a off",
                                     "a destroyed", "child off", "child destroyed"));

    // What ends itself at once can still be read until the frame is over.
    Teller& raw = *b;
    raw.atDestroy = [&] { World::DestroyNow(&raw.Object()); };
    World::DestroyNow(&raw.Object());
    EXPECT_FALSE(b);
    EXPECT_EQ(raw.Object().Name(), "b");
    EXPECT_THAT(Story(), ElementsAre("b off", "b destroyed"));
    EXPECT_THROW(b->Call(), std::runtime_error);
    World::Update(0.1);

    Ref<Teller> later = MakeTeller("later");
    World::Destroy(later, 0.5f);
    for (int i = 0; i < 4; ++i) World::Update(0.1);
    EXPECT_TRUE(later);
    for (int i = 0; i < 2; ++i) World::Update(0.1);
    EXPECT_FALSE(later);
}

TEST_F(Objects, GoOnAfterAnError) {
    std::string logged;
    Log::Listen([&](Log::Level, const std::string& text) { logged += text; });
    GameObject::Make("bad").Add<Thrower>();
    MakeTeller("good");
    World::Update(0.1);
    EXPECT_EQ(std::exchange(logged, {}), "bad: Thrower.OnUpdate failed: ouch");
    EXPECT_THAT(Story(), testing::Contains("good update"));

    Ref<Teller> bad = MakeTeller("worse"), good = MakeTeller("better");
    Event<> event;
    event.Add(bad.Get(), &Teller::Fail);
    event.Add(good.Get(), &Teller::Call);
    event();
    Log::Listen({});
    EXPECT_EQ(logged, "worse: a callback of Teller failed: ouch");
    EXPECT_THAT(Story(), testing::Contains("better called"));
}

TEST_F(Objects, AreFoundByClassAndPath) {
    Ref<Teller> first = MakeTeller("Row"), second = MakeTeller("Row", &GameObject::Make("List"));
    MakeTeller("Buy", &second->Object());
    EXPECT_EQ(World::Find<Teller>(), first);
    EXPECT_EQ(World::FindAll<Teller>().size(), 3u);
    EXPECT_EQ(World::FindObject("List/Row/Buy")->Path(), "List/Row/Buy");
    EXPECT_EQ(World::FindObject("Row/Buy")->Path(), "List/Row/Buy");
    EXPECT_FALSE(World::FindObject("Row/Sell"));
    first->Object().SetActive(false);
    EXPECT_EQ(World::Find<Teller>(), second);
    EXPECT_EQ(World::Find<Teller>(GameObject::Hidden::Include), first);
}

TEST_F(Objects, CallsComeLaterAndCanBeCancelled) {
    Ref<Teller> a = MakeTeller("a");
    a->Object().SetActive(false);  // which doesn't hold up its calls
    Story();
    a->CallLater(&Teller::Call, 0.25f);
    a->CallLater(&Teller::Call, 0.45f, 0.2f);
    for (int i = 0; i < 4; ++i) World::Update(0.1);
    EXPECT_EQ(Story().size(), 1u);
    for (int i = 0; i < 5; ++i) World::Update(0.1);
    EXPECT_EQ(Story().size(), 3u);
    EXPECT_TRUE(a->WaitsForCall(&Teller::Call));
    a->CancelCall(&Teller::Call);
    World::Update(0.3);
    EXPECT_TRUE(Story().empty());
}

TEST_F(Objects, WhoComesToTheAddressOfOneWhoLeftIsHeardToo) {
    struct Lodger {
        void OnBell() { ++bells; }
        int bells = 0;
    };
    alignas(Lodger) std::byte room[sizeof(Lodger)];
    const auto moveIn = [&] { return std::shared_ptr<Lodger>(new (room) Lodger, std::destroy_at<Lodger>); };
    Event<> bell;
    std::shared_ptr<Lodger> lodger = moveIn();
    bell.Add(lodger, &Lodger::OnBell);
    lodger.reset();
    lodger = moveIn();
    bell.Add(lodger, &Lodger::OnBell);
    bell.Add(lodger, &Lodger::OnBell);
    bell();
    EXPECT_EQ(lodger->bells, 1);
}

TEST_F(Objects, EventsReachWhoIsStillThere) {
    Event<int> event;
    Ref<Teller> a = MakeTeller("a"), b = MakeTeller("b"), c = MakeTeller("c");
    Story();
    event.Add(a.Get(), &Teller::CallWith);
    event.Add(a.Get(), &Teller::CallWith);
    event.Add(a.Get(), [&](int) {
        event.Remove(b.Get(), &Teller::Call);
        World::DestroyNow(&c->Object());
        event.Add(b.Get(), &Teller::CallWith);
    });
    event.Add(b.Get(), &Teller::Call);
    event.Add(c.Get(), &Teller::Call);
    event(1);
    EXPECT_THAT(Story(), ElementsAre("a 1", "c off", "c destroyed"));
    event.RemoveAll(a.Get());
    event(2);
    EXPECT_THAT(Story(), testing::Contains("b 2"));

    // What it belongs to may end while it is raised: the others still hear it.
    auto chest = std::make_unique<Event<int>>();
    chest->Add(a.Get(), [&](int) { chest.reset(); });
    chest->Add(b.Get(), &Teller::CallWith);
    chest->Raise(3);
    EXPECT_THAT(Story(), ElementsAre("b 3"));
}

TEST_F(Objects, MoveWithTheirParents) {
    GameObject& parent = GameObject::Make("parent");
    parent.SetLocalPosition(Vector2{10, 0});
    parent.SetScale({-2, 2});
    GameObject& child = GameObject::Make("child", &parent);
    child.SetLocalPosition(Vector2{1, 1});
    EXPECT_EQ(child.Position(), Vector3(8, 2));
    parent.SetAngle(90);
    EXPECT_NEAR(child.Position().x, 8, 1e-4);
    EXPECT_NEAR(child.Position().y, -2, 1e-4);

    Matrix before = child.ToWorld();
    child.SetParent(nullptr);
    for (float Matrix::*part : {&Matrix::xx, &Matrix::xy, &Matrix::yx, &Matrix::yy, &Matrix::dx, &Matrix::dy}) {
        EXPECT_NEAR(child.ToWorld().*part, before.*part, 1e-4);
    }
    EXPECT_THROW(parent.SetParent(&parent), std::logic_error);
}

TEST_F(Objects, RectsFollowTheirAnchors) {
    GameObject& panel = GameObject::Make("panel");
    panel.SetRect({.pivot = {0, 0}, .size = {400, 200}});
    GameObject& bar = GameObject::Make("bar", &panel);
    bar.SetRect(
        {.anchorMin = {0, 1}, .anchorMax = {1, 1}, .pivot = {0.5f, 1}, .position = {0, -10}, .size = {-40, 30}});
    EXPECT_EQ(bar.ToWorld().Bounds(bar.LocalRect()), (Box{{20, 160}, {380, 190}}));
    panel.SetRect({.pivot = {0, 0}, .size = {600, 300}});
    EXPECT_EQ(bar.ToWorld().Bounds(bar.LocalRect()), (Box{{20, 260}, {580, 290}}));
    bar.SetPosition(Vector2{100, 100});
    EXPECT_EQ(bar.Rect()->position, (Vector2{-200, -200}));
}

}  // namespace
