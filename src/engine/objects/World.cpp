#include "engine/objects/World.h"

#include <algorithm>

#include "engine/app/Caught.h"
#include "engine/data/Prototype.h"
#include "engine/data/SceneLoader.h"
#include "engine/objects/Time.h"
#include "engine/routines/Run.h"

namespace {

struct DelayedCall {
    Callback<> call;
    double at;
    float every;
};
struct TimedEnd {
    Ref<Entity> what;
    double at;
};

// All that belongs to one run of the app.
struct State {
    std::vector<Component*> updating, updatingLate;  // with gaps where one has left during the frame
    std::vector<Ref<Component>> toStart;
    std::vector<DelayedCall> calls;
    std::vector<TimedEnd> toEnd;
    std::vector<GameObject*> endedObjects;  // and components: readable until the end of the frame
    std::vector<Component*> endedComponents;
    std::vector<GameObject*> kept;
    std::string scene;
    SceneLoader loader;
    std::uint32_t componentsMade = 0;

    double delta = 0, now = 0, scale = 1, realDelta = 0, realNow = 0, sceneStart = 0;
    std::int64_t frames = 0;
} state;

constexpr double longestFrame = 1.0 / 3;

template <class Call>
void Guarded(Component& component, const char* callback, Call call) {
    try {
        call();
    } catch (const std::exception& error) {
        Log::Caught("{}: {}.{} failed: {}", component.Object().Path(), component.GetClass().name, callback,
                    error.what());
    }
}

void JoinList(std::vector<Component*>& list, int Component::*index, Component& component) {
    component.*index = static_cast<int>(list.size());
    list.push_back(&component);
}

void LeaveList(std::vector<Component*>& list, int Component::*index, Component& component) {
    if (component.*index >= 0) list[component.*index] = nullptr;
    component.*index = -1;
}

void CloseGaps(std::vector<Component*>& list, int Component::*index) {
    std::size_t end = 0;
    for (Component* component : list) {
        if (!component) continue;
        component->*index = static_cast<int>(end);
        list[end++] = component;
    }
    list.resize(end);
}

template <class Visit>
void ForAllBelow(GameObject& object, Visit visit) {
    visit(object);
    for (GameObject* child : object.Children()) ForAllBelow(*child, visit);
}

}  // namespace

namespace Time {
float Delta() {
    return static_cast<float>(state.delta);
}
double Now() {
    return state.now;
}
float Scale() {
    return static_cast<float>(state.scale);
}
void SetScale(float scale) {
    state.scale = std::max(scale, 0.0f);
}
float RealDelta() {
    return static_cast<float>(state.realDelta);
}
double RealNow() {
    return state.realNow;
}
double SinceSceneLoaded() {
    return state.now - state.sceneStart;
}
std::int64_t FrameCount() {
    return state.frames;
}
}  // namespace Time

void World::Update(double realSeconds) {
    state.realDelta = std::clamp(realSeconds, 0.0, longestFrame);
    state.realNow += state.realDelta;
    state.delta = state.realDelta * state.scale;
    state.now += state.delta;
    ++state.frames;

    // Those that are made meanwhile start in the same frame.
    for (std::size_t i = 0; i < state.toStart.size(); ++i) {
        Component* component = state.toStart[i].Get();
        if (!component || !component->running || component->started) continue;
        component->started = true;
        Guarded(*component, "OnStart", [&] { component->OnStart(); });
    }
    state.toStart.clear();

    for (std::size_t i = 0, count = state.updating.size(); i < count; ++i) {
        Component* component = state.updating[i];
        if (component && component->started) Guarded(*component, "OnUpdate", [&] { component->OnUpdate(); });
    }
    Routines::Update();
    RunDelayedCalls();
    for (std::size_t i = 0, count = state.updatingLate.size(); i < count; ++i) {
        Component* component = state.updatingLate[i];
        if (component && component->started) Guarded(*component, "OnLateUpdate", [&] { component->OnLateUpdate(); });
    }

    std::vector<Ref<Entity>> due;
    std::erase_if(state.toEnd, [&](const TimedEnd& end) {
        if (state.now < end.at) return false;
        due.push_back(end.what);
        return true;
    });
    for (const Ref<Entity>& what : due) DestroyNow(what);
    ChangeScene();
    FreeEnded();
}

void World::FreeEnded() {
    CloseGaps(state.updating, &Component::updateIndex);
    CloseGaps(state.updatingLate, &Component::lateUpdateIndex);
    for (Component* component : std::exchange(state.endedComponents, {})) delete component;
    for (GameObject* object : std::exchange(state.endedObjects, {})) delete object;
}

void World::RunDelayedCalls() {
    for (std::size_t i = 0, count = state.calls.size(); i < count; ++i) {
        if (state.now < state.calls[i].at) continue;
        Callback<> call = state.calls[i].call;
        if (state.calls[i].every > 0 && call) {
            state.calls[i].at = std::max(state.calls[i].at + state.calls[i].every, state.now);
        } else {
            state.calls[i].call = {};
        }
        call.Try();
    }
    std::erase_if(state.calls, [](const DelayedCall& waiting) { return !waiting.call; });
}

void World::CallLater(Callback<> call, float seconds, float every) {
    state.calls.push_back({std::move(call), state.now + seconds, every});
}

void World::CancelCalls(const std::function<bool(const Callback<>&)>& condition) {
    for (DelayedCall& waiting : state.calls) {
        if (condition(waiting.call)) waiting.call = {};
    }
}

bool World::IsWaiting(const Callback<>& call) {
    return std::any_of(state.calls.begin(), state.calls.end(),
                       [&](const auto& waiting) { return waiting.call == call; });
}

void World::Register(Component& component) {
    component.number = ++state.componentsMade;
    auto& instances = component.GetClass().instances;
    component.instanceIndex = static_cast<int>(instances.size());
    instances.push_back(&component);
    component.started = !component.GetClass().starts;
}

void World::Create(std::span<const Ref<Component>> components) {
    for (const auto& component : components) {
        if (!component || component->created) continue;
        component->created = true;
        Guarded(*component, "OnCreate", [&] { component->OnCreate(); });
    }
    for (const auto& component : components) {
        if (component) SetRunning(*component, component->enabled && component->Shown());
    }
}

void World::Adopt(std::span<GameObject* const> trees, bool linkToScene) {
    std::vector<Ref<Component>> components;
    for (GameObject* tree : trees) {
        tree->TreeChanged();
        ForAllBelow(*tree, [&](GameObject& object) {
            object.inWorld = true;
            object.shown = object.active && (!object.parent || object.parent->shown);
            for (Component* component : object.components) {
                Register(*component);
                components.push_back(component);
            }
        });
    }
    if (linkToScene) {
        for (GameObject* tree : trees) Prototype::LinkToScene(*tree);
    }
    Create(components);
}

void World::SwitchShown(GameObject& object, bool shown) {
    object.TreeChanged();
    if (object.shown == shown) return;
    // First everything knows, then the callbacks run: they may change the tree again.
    std::vector<Ref<Component>> components;
    auto change = [&](auto& self, GameObject& below, bool nowShown) -> void {
        if (below.shown == nowShown) return;
        below.shown = nowShown;
        components.insert(components.end(), below.components.begin(), below.components.end());
        for (GameObject* child : below.children) self(self, *child, nowShown && child->active);
    };
    change(change, object, shown);
    for (const auto& component : components) {
        if (!component) continue;
        if (component->usedRoutines && !component->Shown()) Routines::StopHostedBy(*component);
        if (component && component->created) SetRunning(*component, component->enabled && component->Shown());
    }
}

void World::SetRunning(Component& component, bool running) {
    if (component.running == running) return;
    component.running = running;
    const ClassInfo& info = component.GetClass();
    if (running) {
        if (!component.started) state.toStart.push_back(&component);
        if (info.updates) JoinList(state.updating, &Component::updateIndex, component);
        if (info.updatesLate) JoinList(state.updatingLate, &Component::lateUpdateIndex, component);
        Guarded(component, "OnEnable", [&] { component.OnEnable(); });
    } else {
        LeaveList(state.updating, &Component::updateIndex, component);
        LeaveList(state.updatingLate, &Component::lateUpdateIndex, component);
        Guarded(component, "OnDisable", [&] { component.OnDisable(); });
    }
}

void World::Destroy(Ref<Entity> what, float afterSeconds) {
    if (what) state.toEnd.push_back({what, state.now + afterSeconds});
}

void World::DestroyNow(Ref<Entity> what) {
    if (auto* object = dynamic_cast<GameObject*>(what.Get())) {
        End(*object);
    } else if (auto* component = dynamic_cast<Component*>(what.Get())) {
        GameObject& owner = *component->object;
        if (!owner.inWorld || component->ending) return;
        End(*component);
        component->Forget();
        std::erase(owner.components, component);
        owner.TreeChanged();
        state.endedComponents.push_back(component);
    }
}

void World::End(Component& component) {
    component.ending = true;
    SetRunning(component, false);
    if (component.created) Guarded(component, "OnDestroy", [&] { component.OnDestroy(); });
    if (component.usedRoutines) Routines::StopAllOf(component);
    auto& instances = component.GetClass().instances;
    instances[component.instanceIndex] = instances.back();
    instances[component.instanceIndex]->instanceIndex = component.instanceIndex;
    instances.pop_back();
}

void World::End(GameObject& object) {
    if (!object.inWorld) return;
    object.TreeChanged();
    std::vector<GameObject*> objects;
    std::vector<Component*> components;
    ForAllBelow(object, [&](GameObject& below) {
        below.inWorld = false;
        objects.push_back(&below);
        components.insert(components.end(), below.components.begin(), below.components.end());
    });
    // Their farewells may still reach each other; only then do all Refs let go.
    for (Component* component : components) {
        if (!component->ending) End(*component);
    }
    for (Component* component : components) component->Forget();
    for (GameObject* below : objects) {
        below->shown = false;
        below->Forget();
    }
    std::erase(object.Siblings(), &object);
    std::erase(state.kept, &object);
    state.endedObjects.push_back(&object);
}

Ref<Component> World::Find(const ClassInfo& info) {
    Component* oldest = nullptr;
    auto search = [&](const ClassInfo& among) {
        for (Component* component : among.instances) {
            if (!oldest || component->number < oldest->number) oldest = component;
        }
    };
    search(info);
    if (oldest) return oldest;
    for (const auto& derived : ClassInfo::All()) {
        if (!derived->instances.empty() && derived->Is(info)) search(*derived);
    }
    return oldest;
}

Ref<GameObject> World::FindObject(std::string_view path, GameObject::Hidden hidden) {
    std::string_view first = path.substr(0, path.find('/'));
    auto search = [&](auto& self, const std::vector<GameObject*>& objects) -> Ref<GameObject> {
        for (GameObject* object : objects) {
            if (hidden == GameObject::Hidden::Skip && !object->Shown()) continue;
            if (object->Name() == first) {
                if (first.size() == path.size()) return object;
                if (Ref<GameObject> found = object->Find(path.substr(first.size() + 1))) return found;
            }
        }
        for (GameObject* object : objects) {
            if (hidden == GameObject::Hidden::Skip && !object->Shown()) continue;
            if (Ref<GameObject> found = self(self, object->Children())) return found;
        }
        return {};
    };
    return search(search, roots);
}

void World::LoadScene(std::string name) {
    state.loader.LoadAtOnce(std::move(name));
}
void World::LoadSceneInBackground(std::string name) {
    state.loader.LoadInBackground(std::move(name));
}
bool World::IsLoading() {
    return state.loader.IsLoading();
}
float World::LoadingProgress() {
    return IsLoading() ? state.loader.Progress() : 1;
}
const std::string& World::SceneName() {
    return state.scene;
}

void World::KeepAcrossScenes(GameObject& object) {
    if (object.parent) throw std::logic_error(object.Path() + " must be at the top to outlast its scene");
    if (std::find(state.kept.begin(), state.kept.end(), &object) == state.kept.end()) state.kept.push_back(&object);
}

void World::EndScene() {
    // The second time for what others have made as a farewell, such as a cloud of dust.
    for (int round = 0; round < 2; ++round) {
        for (GameObject* object : std::vector(roots)) {
            bool keep = std::find(state.kept.begin(), state.kept.end(), object) != state.kept.end();
            if (!keep && object->Alive()) End(*object);
        }
    }
}

void World::ChangeScene() {
    std::vector<GameObject*> scene;
    if (!state.loader.TakeFinished(state.scene, scene)) return;
    EndScene();
    FreeEnded();
    state.sceneStart = state.now;
    roots.insert(roots.end(), scene.begin(), scene.end());
    Adopt(scene, true);
}

void World::Clear() {
    state.kept.clear();
    EndScene();
    Routines::Clear();
    FreeEnded();
    state = {};
}
