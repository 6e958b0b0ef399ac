#include "engine/scene/World.h"

#include "engine/device/MainThread.h"
#include "engine/device/Preferences.h"
#include "engine/home/Threads.h"
#include "engine/input/Fingers.h"
#include "engine/steps/Calls.h"
#include "engine/steps/Time.h"

namespace Engine {

Event<> World::onInput, World::onTweens, World::onLayout, World::onDraw, World::onFrameDone, World::onQuit;
Event<float> World::onSimulate;
Event<bool> World::onPaused;
bool World::isFresh = true;

constexpr double longFrame = 0.05; // s; shorter ones come soon enough
constexpr double hang = 0.3;       // s; the clocks cut longer ones short, but would do so in each part

namespace {

struct Doomed {
    Ref<Object> object;
    Ref<Component> component;
    double due;
};

/// Components that override one of the frame loop's moments, in the order in which they were shown.
struct MomentList {
    Class::Moment moment;
    void (Component::*call)();
    const char* name;
    std::vector<Component*> components = {};
};

std::vector<Scene*> scenes;
std::vector<Ref<Component>> toStart;
std::vector<Doomed> doomed;
std::vector<Object*> buriedObjects;
std::vector<Component*> buriedComponents;
std::vector<Scene*> leftScenes;
bool isAway = false;  // in the background
bool wasAway = false; // since the last frame, which on phones makes the next one as long as all of that
MomentList lists[] = {{Class::PhysicsStep, &Component::OnPhysicsStep, "OnPhysicsStep"},
                      {Class::Frame, &Component::OnFrame, "OnFrame"},
                      {Class::LateFrame, &Component::OnLateFrame, "OnLateFrame"}};

/// Tells every component that has started: others know nothing yet, and would save just that.
template <class F> void TellAll(const char* during, F&& tell) {
    for (Ref<Component>& component : World::FindAll<Component>(true))
        if (component && component->HasStarted()) Guarded(component.Get(), during, [&] { tell(*component); });
}

} // namespace

std::vector<Scene*>& World::Scenes() { return scenes; }

void World::List(Component& component) {
    for (MomentList& list : lists) {
        if (!(component.GetClass().moments & list.moment) || component.listed & list.moment) continue;
        component.listed |= list.moment;
        list.components.push_back(&component);
    }
}

void World::AwaitStart(Component& component) {
    if (component.waitsForStart) return;
    component.waitsForStart = true;
    toStart.push_back(&component);
}

void World::StartDue() {
    if (toStart.empty()) return;
    for (size_t i = 0; i < toStart.size(); ++i) { // starting one may add others
        Component* component = toStart[i].Get();
        if (!component) continue;
        component->waitsForStart = false;
        if (!component->shown) continue; // waits again when it is shown again
        component->started = true;
        Guarded(component, "OnStarted", [&] { component->OnStarted(); });
    }
    toStart.clear();
}

/// Calls one moment of all that have it and are shown and started. What joins meanwhile waits for the next
/// time.
void World::Run(int which) {
    MomentList& list = lists[which];
    size_t kept = 0, count = list.components.size();
    for (size_t i = 0; i < count;) {
        try {
            for (; i < count; ++i) {
                Component* component = list.components[i];
                if (!component->shown) {
                    component->listed &= ~unsigned(list.moment);
                    continue;
                }
                list.components[kept++] = component;
                if (component->started) (component->*list.call)();
            }
        } catch (...) {
            ReportCurrentException(list.components[kept - 1], list.name);
            ++i;
        }
    }
    list.components.erase(list.components.begin() + long(kept), list.components.begin() + long(count));
}

void World::Frame(double realSeconds) {
    if (std::exchange(wasAway, isAway)) realSeconds = 0;
    const bool isSlow = realSeconds > longFrame && realSeconds < hang;
    const int parts = isSlow && Fingers::IsAnyWaiting() ? 2 : 1;
    for (int part = 0; part < parts; ++part) Play(realSeconds / parts);
}

void World::Play(double realSeconds) {
    Time::BeginFrame(realSeconds);
    Threads::BetweenFrames();
    MainThread::RunPosted();
    SceneLoad::GoOnAll();
    StartDue();
    onInput.Raise();
    while (Time::BeginStep()) {
        StartDue();
        Run(0);
        StartDue(); // what was made just now hears of its first contacts
        onSimulate.Raise(Time::stepLength);
        Machines::GoOnPhysicsStep();
        Time::EndStep();
    }
    StartDue();
    Run(1);
    onTweens.Raise();
    Machines::GoOnFrame();
    Calls::Run();
    Run(2);
    onLayout.Raise();
    onDraw.Raise();
    Machines::GoOnFrameEnd();
    Remove();
    onFrameDone.Raise();
}

// ---- removals ----

void Destroy(Object* object, float seconds) {
    if (object) doomed.push_back({object, nullptr, Time::Now() + std::max(seconds, 0.f)});
}

void Destroy(Component* component, float seconds) {
    if (component) doomed.push_back({nullptr, component, Time::Now() + std::max(seconds, 0.f)});
}

void DestroyNow(Object* object) {
    if (!object || !object->IsAlive()) return;
    object->active = false;
    object->Refresh();
    // Those who are told may destroy, add or take away any part of the tree, so it is looked at anew until
    // nobody in it is left to tell.
    std::vector<Object*> all;
    for (bool toldAny = true; toldAny;) {
        if (!object->IsAlive()) return;
        toldAny = false;
        all.clear();
        object->Each([&](Object& one) { all.push_back(&one); });
        for (Object* one : all) {
            auto stillGoes = [&] { return one->IsAlive() && (one == object || one->IsBelow(*object)); };
            for (size_t i = 0; stillGoes() && i < one->components.size(); ++i)
                toldAny |= World::End(*one->components[i]);
        }
    }
    object->Detach();
    for (Object* one : all) {
        for (Component* component : one->components) component->EndLife();
        one->EndLife();
    }
    buriedObjects.insert(buriedObjects.end(), all.begin(), all.end());
}

void DestroyNow(Component* component) {
    if (!component || !component->IsAlive()) return;
    if (component == component->transform)
        throw std::logic_error(Text(component->Describe(), " can't go without its object"));
    component->enabled = false;
    Object::Sleep(*component);
    World::End(*component);
    if (!component->IsAlive()) return; // it has seen to its own end
    component->EndLife();
    std::erase(component->object->components, component);
    buriedComponents.push_back(component);
}

void DestroyChildren(Object& of) {
    std::vector<Object*> children = of.Children();
    for (size_t i = children.size(); i-- > 0;) Destroy(children[i]);
}

bool World::End(Component& component) {
    if (component.hasMachines) Machines::StopOf(component);
    if (!component.created) return false;
    component.created = false;
    Guarded(&component, "OnDestroyed", [&] { component.OnDestroyed(); });
    return true;
}

/// Removes what is due, then frees the memory of all that was removed in this frame: nothing runs inside it
/// any more.
void World::Remove() {
    for (size_t i = 0; i < doomed.size();) {
        if (doomed[i].due > Time::Now()) {
            ++i;
            continue;
        }
        Doomed next = std::move(doomed[i]);
        doomed.erase(doomed.begin() + long(i));
        if (next.object) DestroyNow(next.object.Get());
        if (next.component) DestroyNow(next.component.Get());
    }
    Free();
}

void World::Free() {
    if (buriedObjects.empty() && buriedComponents.empty() && leftScenes.empty()) return;
    for (MomentList& list : lists)
        std::erase_if(list.components, [](Component* component) { return !component->IsAlive(); });
    for (Component* component : std::exchange(buriedComponents, {})) delete component;
    for (Object* object : std::exchange(buriedObjects, {})) {
        for (size_t i = object->components.size(); i-- > 0;) delete object->components[i];
        delete object;
    }
    for (Scene* scene : std::exchange(leftScenes, {})) delete scene;
}

void World::RemoveScene(Scene& scene) {
    scene.isLive = false;
    Object::Refresh(scene.roots); // all at once: nobody hears the others go
    while (!scene.roots.empty())  // those that go may leave new ones behind
        for (Object* root : std::vector<Object*>(scene.roots)) DestroyNow(root);
    std::erase(scenes, &scene);
    scene.EndLife();
    leftScenes.push_back(&scene);
}

// ---- finding ----

Ref<Object> World::FindObject(std::string_view name) {
    bool isPath = name.starts_with('/');
    if (isPath) name.remove_prefix(1);
    size_t slash = name.find('/');
    for (Scene* scene : scenes)
        for (Object* root : scene->Roots()) {
            if (root->name == name.substr(0, slash))
                if (Ref<Object> found = slash == name.npos ? root : root->Find(name.substr(slash + 1)))
                    return found;
            if (isPath) continue;
            Ref<Object> found;
            Object::EachBelow(*root, false, [&](const Object& object) {
                if (object.name == name) found = const_cast<Object*>(&object);
                return bool(found);
            });
            if (found) return found;
        }
    return nullptr;
}

std::vector<Ref<Object>> World::FindAllWithTag(std::string_view tag) {
    std::vector<Ref<Object>> all;
    for (Scene* scene : scenes)
        for (Object* root : scene->Roots())
            Object::EachBelow(*root, false, [&](const Object& object) {
                if (object.tag == tag) all.push_back(const_cast<Object*>(&object));
                return false;
            });
    return all;
}

Ref<Object> World::FindWithTag(std::string_view tag) {
    std::vector<Ref<Object>> all = FindAllWithTag(tag);
    return all.empty() ? nullptr : all.front();
}

int World::ObjectCount() {
    int count = 0;
    for (Scene* scene : scenes)
        for (Object* root : scene->Roots()) root->Each([&](Object&) { ++count; });
    return count;
}

// ---- the program ----

void World::Pause(bool paused) {
    isAway = paused;
    wasAway = true;
    StartDue();
    TellAll("OnAppPaused", [&](Component& component) { component.OnAppPaused(paused); });
    onPaused.Raise(paused);
    if (paused) Preferences::Flush(); // phones end a game in the background without a word
}

void World::Focus(bool focused) {
    StartDue();
    TellAll("OnAppFocused", [&](Component& component) { component.OnAppFocused(focused); });
}

void World::Quit() {
    StartDue();
    TellAll("OnAppQuit", [](Component& component) { component.OnAppQuit(); });
    Preferences::Flush();
    while (!scenes.empty()) RemoveScene(*scenes.back());
    Machines::StopAll();
    Machines::GoOnFrame();
    Calls::Clear();
    doomed.clear();
    toStart.clear();
    Free();
    SceneLoad::Forget();
    isFresh = true;
    isAway = wasAway = false;
    onQuit.Raise();
}

} // namespace Engine
