#pragma once

#include "engine/scene/Scene.h"

namespace Engine {

/// All scenes, and the frame loop that drives them.
class World {
public:
    /// One frame. In this order: input; physics steps; OnFrame; tweens; step machines; OnLateFrame; drawing;
    /// what waits for the frame's end; removals. OnStarted calls that are due come before input, before and
    /// after OnPhysicsStep, and before OnFrame. A long one is played as two while a finger waits to come
    /// down: on a slow tablet quick strokes would pile up.
    static void Frame(double realSeconds);

    /// The engine's other modules hang themselves in here.
    static Event<> onInput;
    static Event<float> onSimulate; ///< with the step's length, after all OnPhysicsStep
    static Event<> onTweens;
    static Event<> onLayout; ///< the UI takes its places
    static Event<> onDraw;
    static Event<> onFrameDone;  ///< after the removals
    static Event<bool> onPaused; ///< the program went to the background, or came back
    static Event<> onQuit;       ///< after everything has been removed; another game may follow, as in tests

    /// The program goes to the background or comes back.
    static void Pause(bool paused);
    static void Focus(bool focused);
    /// Tells every component of the end while all still live, then removes everything.
    static void Quit();

    /// The first component that is a T on an active object, in stable order: scene by scene, from the top.
    template <class T> static Ref<T> Find(bool hiddenToo = false);
    template <class T> static std::vector<Ref<T>> FindAll(bool hiddenToo = false);
    /// The first active object of that name, or a root, active or not. A path such as "/Room/Shelf" is
    /// followed from the roots.
    static Ref<Object> FindObject(std::string_view name);
    static Ref<Object> FindWithTag(std::string_view tag);
    static std::vector<Ref<Object>> FindAllWithTag(std::string_view tag);

    static int ObjectCount();

private:
    friend class Object;
    friend class Component;
    friend class Scene;
    friend class SceneLoad;
    friend class Builder;
    friend void Destroy(Object*, float);
    friend void Destroy(Component*, float);
    friend void DestroyNow(Object*);
    friend void DestroyNow(Component*);

    static std::vector<Scene*>& Scenes();
    static bool isFresh; ///< until the first scene opens
    static void Play(double realSeconds);
    static void Run(int list);
    static bool End(Component& component); ///< true when it had to be told
    static void Free();
    static void List(Component& component);
    static void AwaitStart(Component& component);
    static void StartDue();
    static void Remove();
    static void RemoveScene(Scene& scene);
};

template <class T> Ref<T> World::Find(bool hiddenToo) {
    for (Scene* scene : Scenes())
        for (Object* root : scene->Roots())
            if (Ref<T> found = root->GetBelow<T>(hiddenToo)) return found;
    return nullptr;
}

template <class T> std::vector<Ref<T>> World::FindAll(bool hiddenToo) {
    std::vector<Ref<T>> all;
    for (Scene* scene : Scenes())
        for (Object* root : scene->Roots())
            for (Ref<T>& found : root->GetAllBelow<T>(hiddenToo)) all.push_back(std::move(found));
    return all;
}

} // namespace Engine
