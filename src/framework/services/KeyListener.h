#pragma once

#include "framework/SafeEvent.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// Tells of keys that go down, but not while scenes change. The back key is watched from the start.
class KeyListener : public AgentObject<KeyListener> {
public:
    using Pressed = Callback<int>;

    /// Everybody hears of every watched key.
    static void Add(Pressed pressed);
    static void Remove(const Pressed& pressed) { OnKeyPressed.Remove(pressed); }
    /// Watches one more key.
    static void AddKey(int key, Pressed pressed = {});
    static void RemoveKey(int key);

    void OnFrame() override;

private:
    static inline SafeEvent<int> OnKeyPressed;
};

} // namespace KOZ
