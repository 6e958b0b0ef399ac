#include "framework/services/KeyListener.h"

#include "engine/input/Fingers.h"
#include "engine/input/TapSeries.h"
#include "framework/scenes/SceneLoader.h"

namespace KOZ {

COMPONENT(KeyListener, Component)

static std::vector<int> keys_to_check{Engine::Keys::back};

void KeyListener::Add(Pressed pressed) {
    CheckAgent();
    OnKeyPressed.Add(std::move(pressed));
}

void KeyListener::AddKey(int key, Pressed pressed) {
    if (std::find(keys_to_check.begin(), keys_to_check.end(), key) == keys_to_check.end())
        keys_to_check.push_back(key);
    if (pressed) Add(std::move(pressed));
}

void KeyListener::RemoveKey(int key) { std::erase(keys_to_check, key); }

/// Who presses "back" on and on means the scene in which she began.
static bool IsBackMeant() {
    using Engine::TapSeries;
    const bool isMeant = TapSeries::Press(TapSeries::backKey, [](Vec2) {
        return SceneLoader::IsLoadingLevel() ? nullptr : Engine::Scene::Active();
    });
    TapSeries::Release(TapSeries::backKey, false);
    return isMeant;
}

void KeyListener::OnFrame() {
    const bool isBackMeant = Engine::Keys::IsPressed(Engine::Keys::back) && IsBackMeant();
    if (SceneLoader::IsLoadingLevel()) return;
    for (int key : std::vector<int>(keys_to_check))
        if (Engine::Keys::IsPressed(key) && (key != Engine::Keys::back || isBackMeant))
            OnKeyPressed.Invoke(key);
}

} // namespace KOZ
