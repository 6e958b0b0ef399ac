#include "engine/scene/Scene.h"

#include "engine/data/Texts.h"
#include "engine/device/Calculation.h"
#include "engine/device/Log.h"
#include "engine/home/Loop.h"
#include "engine/home/Parcels.h"
#include "engine/scene/Builder.h"
#include "engine/scene/Resources.h"
#include "engine/scene/StartUp.h"
#include "engine/scene/TemplatesAhead.h"
#include "engine/scene/World.h"
#include "engine/steps/Time.h"

namespace Engine {

Event<Ref<Scene>, Ref<Scene>> Scene::onActiveChanged;
Event<Ref<Scene>, Scene::Mode> Scene::onLoaded;
std::vector<std::function<void(const std::vector<std::string>&)>> SceneLoad::preloads;
bool SceneLoad::waitForThread = false;

namespace {

Ref<Scene> active;
Ref<Scene> kept; ///< holds what no scene change reaches
std::vector<std::string> list;
std::vector<std::unique_ptr<SceneLoad>> loads;

constexpr float readShare = 0.9f; ///< of the progress; the rest is the making of the objects

/// Without the one that holds what no scene change reaches.
std::vector<Ref<Scene>> OwnScenes() {
    std::vector<Ref<Scene>> scenes = Scene::All();
    std::erase(scenes, kept);
    return scenes;
}

} // namespace

// ---- scenes ----

double Scene::Age() const { return Time::Real() - createdAt; }
Ref<Scene> Scene::Active() { return active; }

void Scene::SetActive(Scene& scene) {
    if (active == &scene) return;
    Ref<Scene> former = std::exchange(active, &scene);
    onActiveChanged.Raise(former, active);
}

std::vector<Ref<Scene>> Scene::All() { return {World::Scenes().begin(), World::Scenes().end()}; }

Ref<Scene> Scene::New(std::string name) {
    auto* scene = new Scene(std::move(name), -1);
    scene->isLive = true;
    scene->createdAt = Time::Real();
    World::Scenes().push_back(scene);
    return scene;
}

void Object::KeepAcrossScenes() {
    if (!kept) kept = Scene::New("Kept");
    if (scene == kept.Get()) return;
    SetParent(nullptr);
    Detach();
    Attach(nullptr, kept.Get());
}

Ref<Scene> Scene::Open(std::string name, int index, const Value& text, Mode mode, std::string source) {
    bool isFirst = World::isFresh;
    if (isFirst) StartUp::RunBeforeFirstScene();
    World::isFresh = false;

    auto* scene = new Scene(std::move(name), index);
    scene->createdAt = Time::Real();
    World::Scenes().push_back(scene);
    for (Object* root : Builder(std::move(source)).Build(text)) root->Attach(nullptr, scene);
    if (mode == Mode::Replace || !active) SetActive(*scene);
    scene->isLive = true;
    Object::Refresh(scene->roots);
    if (isFirst) StartUp::RunAfterFirstScene();
    onLoaded.Raise(scene, mode);
    return scene;
}

Ref<Scene> Scene::FromText(std::string name, std::string_view text, Mode mode, std::string source) {
    try {
        const Value tree = Value::Parse(text);
        if (mode == Mode::Replace)
            for (const Ref<Scene>& old : OwnScenes()) World::RemoveScene(*old);
        return Open(std::move(name), -1, tree, mode, source);
    } catch (const BadText& bad) {
        Log::Error(Engine::Text(source, ":", bad.line, ": ", bad.problem));
        return nullptr;
    }
}

void Scene::SetList(std::vector<std::string> names) { list = std::move(names); }

// ---- loading ----

/// Belongs to its reading until that is done.
struct SceneLoad::Text {
    std::string file;
    std::string source;
    std::optional<Value> tree;
    std::string problem;
    std::optional<TemplatesAhead> ahead; ///< where work is shared between frames
    Calculation reading{Threads::Lane::Texts, [this] { return Read(), false; }};

    Text(std::string file, std::string source) : file(std::move(file)), source(std::move(source)) {}

    void Read() {
        try {
            tree = Value::Parse(Content::Read(file).value_or(""));
            const std::vector<std::string> texts = TextsIn(*tree);
            for (const auto& preload : preloads) preload(texts);
        } catch (const BadText& bad) {
            problem = Engine::Text(source, ":", bad.line, ": ", bad.problem);
        } catch (const std::exception& failure) { problem = Engine::Text(source, ": ", failure.what()); }
    }

    /// Whether some of its templates have to wait for the next frame.
    bool NeedsMore() {
        if (!ahead) ahead.emplace(*tree);
        while (ahead->LoadNext())
            if (Loop::IsFrameFull()) return true;
        return false;
    }
};

Ref<SceneLoad> Scene::Load(std::string_view name, Mode mode) {
    std::string file = Text("scenes/", name, ".json"), source = Content::Find(file);
    if (source.empty()) {
        Log::Error(Text("no scene \"", name, "\"", DidYouMean(name, Content::List("scenes", ".json"))));
        return nullptr;
    }
    Parcels::Expect(std::string(name));
    auto load = std::make_unique<SceneLoad>();
    load->name = name;
    auto place = std::find(list.begin(), list.end(), name);
    load->index = place == list.end() ? -1 : int(place - list.begin());
    load->mode = mode;
    load->text = std::make_shared<SceneLoad::Text>(file, source);
    loads.push_back(std::move(load));
    return loads.back().get();
}

Ref<SceneLoad> Scene::Load(int index, Mode mode) {
    if (index >= 0 && index < int(list.size())) return Load(list[size_t(index)], mode);
    Log::Error(Text("no scene ", index, " in the list of ", list.size()));
    return nullptr;
}

Ref<SceneLoad> Scene::Unload(Scene& scene) {
    if (OwnScenes().size() < 2) {
        Log::Error(Text("the last scene, \"", scene.name, "\", can't be unloaded"));
        return nullptr;
    }
    auto load = std::make_unique<SceneLoad>();
    load->name = scene.name;
    load->leaving = &scene;
    loads.push_back(std::move(load));
    return loads.back().get();
}

void SceneLoad::GoOnAll() {
    for (size_t i = 0; i < loads.size(); ++i) loads[i]->GoOn();
    std::erase_if(loads, [](const auto& load) {
        return load->done && load->RefCount() == 0 && (!load->text || load->text->reading.IsDone());
    });
}

void SceneLoad::Forget() { loads.clear(); }

/// It comes when a frame begins and nothing runs in any scene. So those that are left are freed at once: the
/// next one finds room, and what only they used no longer counts as used.
void SceneLoad::GoOn() {
    if (done) return;
    if (!text) {
        if (leaving && OwnScenes().size() > 1) World::RemoveScene(*leaving);
        World::Free();
        if (!active) Scene::SetActive(*OwnScenes().back());
    } else {
        if (waitForThread) text->reading.Finish();
        if (!text->reading.IsDone()) {
            progress = std::min(progress + 0.02f, readShare / 2);
            return;
        }
        if (Loop::sharesWork && !waitForThread && text->tree && text->NeedsMore()) {
            progress = std::min(progress + 0.02f, readShare * 0.99f);
            return;
        }
        if (text->tree) {
            const std::optional<float> here = Parcels::PartFor(name);
            if (here && *here < 1) {
                progress = std::max(progress, *here * readShare * 0.99f);
                return;
            }
            if (!here) {
                text->tree.reset();
                text->problem = Engine::Text("what the scene \"", name, "\" needs can't come now");
            }
        }
        // Everybody sees the scene nearly there for a frame, and not done, before its objects are made.
        if (progress < readShare) {
            progress = readShare;
            return;
        }
        if (!mayActivate) return;
        if (text->tree) {
            if (mode == Scene::Mode::Replace)
                for (const Ref<Scene>& old : OwnScenes()) World::RemoveScene(*old);
            World::Free();
            opened = Scene::Open(name, index, *text->tree, mode, text->source);
        } else {
            Log::Error(text->problem);
        }
        text = nullptr;
    }
    progress = 1;
    done = true;
    onDone.Raise(this);
    onDone.RemoveAll();
}

void SceneLoad::Cancel() {
    if (done) return;
    done = true;
    onDone.RemoveAll();
}

void SceneLoad::WhenDone(Callback<Ref<SceneLoad>> call) {
    if (done)
        call(this);
    else
        onDone.Add(std::move(call));
}

SceneLoad::operator Wait() const {
    return Until([self = Ref<const SceneLoad>(this)] { return !self || self->IsDone(); });
}

} // namespace Engine
