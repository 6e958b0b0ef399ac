#pragma once

#include "engine/Engine.h"

namespace Additions::Extensions {

/// Base of what exists once in a scene, and is made when it is first needed. One that stands in a scene file
/// is not found.
///
///     class Sparks : public ComponentSingleton<Sparks> { … };
///     Sparks::Instance().…
template <class T> class ComponentSingleton : public Component {
public:
    static T& Instance() {
        if (!instance) {
            instance = Object::New<T>(Engine::Class::Of<T>().name);
            instance->Init();
        }
        return *instance;
    }

protected:
    virtual void Init() {}

private:
    static inline Ref<T> instance;
};

} // namespace Additions::Extensions
