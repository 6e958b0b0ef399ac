#pragma once

#include "engine/events/Event.h"
#include "engine/objects/Object.h"

namespace Engine {

class SceneLoad;

/// A tree of objects that was loaded together and goes together. Several can be loaded; one is the active
/// one, where new objects go.
class Scene : public Tracked {
public:
    const std::string name;
    const int index; ///< in the game's list of scenes; -1 for those made at run time

    const std::vector<Object*>& Roots() const { return roots; }
    /// Real time since its objects were created.
    double Age() const;
    std::string Describe() const override { return name; }

    /// The active scene; none only before the first one.
    static Ref<Scene> Active();
    static void SetActive(Scene& scene);
    static std::vector<Ref<Scene>> All();

    /// An empty scene, made now. It does not become the active one by itself.
    static Ref<Scene> New(std::string name);

    enum class Mode { Replace, Add };
    /// Begins to load a scene by name. None, and an error in the log, when there is no such scene.
    static Ref<SceneLoad> Load(std::string_view name, Mode mode = Mode::Replace);
    static Ref<SceneLoad> Load(int index, Mode mode = Mode::Replace);
    /// The game's scenes by index; the first one opens first.
    static void SetList(std::vector<std::string> names);
    /// Builds a scene out of a text in the form of a scene file, inside the call. `source` stands in
    /// messages.
    static Ref<Scene> FromText(std::string name, std::string_view text, Mode mode = Mode::Replace,
                               std::string source = "a text");
    /// Removes a scene with all its objects before the next frame. The last one can't be removed.
    static Ref<SceneLoad> Unload(Scene& scene);

    /// The former one may be gone already.
    static Event<Ref<Scene>, Ref<Scene>> onActiveChanged;
    /// After all its objects have been created and shown, before they are started.
    static Event<Ref<Scene>, Mode> onLoaded;

private:
    friend class World;
    friend class Object;
    friend class SceneLoad;
    friend class Builder;
    Scene(std::string name, int index) : name(std::move(name)), index(index) {}

    static Ref<Scene> Open(std::string name, int index, const Value& text, Mode mode, std::string source);

    std::vector<Object*> roots;
    double createdAt = 0;
    bool isLive = false; ///< its objects may be shown
};

/// A scene on its way in or out.
class SceneLoad : public Tracked {
public:
    /// Work that the loading thread does while it reads a scene: it gets all texts that stand in the scene's
    /// file, names of pictures and sounds among them.
    static std::vector<std::function<void(const std::vector<std::string>&)>> preloads;
    /// Set when a test or a film drives the clock: frames then wait for the loading thread.
    static bool waitForThread;

    /// 0 to 1. Stands at 0.9 until the scene may be activated.
    float Progress() const { return progress; }
    bool IsDone() const { return done; }
    /// The scene that it brought; none before it is done, and when the scene's text could not be read.
    Ref<Scene> Opened() const { return opened; }
    /// Nothing more comes of it. It is done then, without a word to those who waited.
    void Cancel();
    /// While false, the scene is not activated, and the load is never done.
    bool mayActivate = true;
    /// Once it is done; a handler added later is called at once.
    void WhenDone(Callback<Ref<SceneLoad>> call);
    operator Wait() const;

private:
    friend class Scene;
    friend class World;
    struct Text; ///< what another thread reads

    static void GoOnAll();
    static void Forget();
    void GoOn();

    std::shared_ptr<Text> text;
    std::string name;
    int index = -1;
    Scene::Mode mode = Scene::Mode::Replace;
    Ref<Scene> leaving, opened;
    float progress = 0;
    bool done = false;
    Event<Ref<SceneLoad>> onDone;
};

} // namespace Engine
