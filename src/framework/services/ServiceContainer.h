#pragma once

#include "engine/ui/Rectangle.h"

namespace KOZ {

/// Carries what no change of scenes may end: the framework's services, and their panels on a canvas above all
/// others. Both are made when they are first needed.
class ServiceContainer {
public:
    static Object& Container();
    static Engine::Rectangle& Canvas();

    template <class T> static Ref<T> AddComponent() { return Container().Add<T>(); }
    template <class T> static Ref<T> AddComponentUI() { return Canvas().object->Add<T>(); }
    static Ref<Object> Instantiate(const Object& original);
    /// `putFirst`: beneath all that is there.
    static Ref<Object> InstantiateUI(const Object& original, bool putFirst = false);

    /// Destroys any object but the container, on which a service without a template stands with all others.
    static void Destroy(Object* object, float seconds = 0);
};

} // namespace KOZ
