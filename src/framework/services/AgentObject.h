#pragma once

#include "framework/services/ServiceContainer.h"

namespace KOZ {

/// Base of every service that exists once. The first one stays; another that comes with a scene is removed,
/// but not its object, which others may share.
///
///     class FadeScreen : public AgentObject<FadeScreen> { … };
///     if (FadeScreen::CheckUIAgent("FadeScreen")) FadeScreen::Instance()->…
///
/// An heir's OnCreated and OnDestroyed call those of this base.
template <class T> class AgentObject : public Component {
public:
    /// None until it has been made.
    static Ref<T> Instance() { return agent; }

    /// Makes it on the service container, unless it is there.
    static void CheckAgent() {
        if (!agent) ServiceContainer::AddComponent<T>();
    }
    /// Makes it from a template; false, and a warning, when there is no such template.
    static bool CheckAgent(const std::string& path) {
        return Check(path, [](const Object& original) { ServiceContainer::Instantiate(original); });
    }
    /// The same on the service canvas; `putFirst`: beneath the others.
    static bool CheckUIAgent(const std::string& path, bool putFirst = false) {
        return Check(path,
                     [&](const Object& original) { ServiceContainer::InstantiateUI(original, putFirst); });
    }
    /// Refuses the service container.
    static void Destroy(Object* object, float seconds = 0) { ServiceContainer::Destroy(object, seconds); }

protected:
    /// Whether this is the one.
    bool IsAgent() const { return agent == this; }
    /// For services of which several may live: the one that counts from now on; may be none.
    static void SetAgent(T* to) { agent = to; }

    void OnCreated() override {
        if (!agent)
            agent = static_cast<T*>(this);
        else if (agent != this)
            RemoveSpare();
    }
    void OnDestroyed() override {
        if (agent == this) agent = nullptr;
    }

private:
    template <class Make> static bool Check(const std::string& path, Make make) {
        if (agent) return true;
        if (Ref<Object> original = Resources::Load<Object>(path))
            make(*original);
        else
            Log::Warning(Text(Engine::TypeName<T>(), ": no template was found at \"", path, "\""));
        return bool(agent);
    }
    void RemoveSpare() {
        SetEnabled(false);
        Engine::Destroy(this);
    }

    static inline Ref<T> agent;
};

} // namespace KOZ
