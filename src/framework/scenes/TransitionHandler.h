#pragma once

#include "engine/Engine.h"

namespace KOZ::SceneManagement {

/// One change of scenes, from the moment the screen gets dark until the new scene is seen. It begins in the
/// next frame, so whoever asked for it can still say how it should go:
///
///     if (auto change = SceneLoader::SwitchToScene(Scenes::Map))
///     change->AnimationDuration(2).VisibleLoading(false);
class TransitionHandler : public Engine::Tracked {
public:
    /// Whether the loading display is seen.
    TransitionHandler& VisibleLoading(bool visible);
    TransitionHandler& FadeColor(Color color);
    /// Whether it waits for what other parts of the game still load.
    TransitionHandler& HandleILoadable(bool handle);
    /// Loading takes at least so long.
    TransitionHandler& AnimationDuration(float seconds);
    /// How long the screen takes to get dark, and to get bright again. Negative: as the settings say.
    TransitionHandler& FadeInDuration(float seconds);
    TransitionHandler& FadeOutDuration(float seconds);
    /// Whether others hear of the dark screen (`SceneLoaderBase::OnScreenObscured`).
    TransitionHandler& AllowScreenObscuredEvent(bool allow);
    /// While false, the new scene waits, loaded, behind the dark screen.
    virtual TransitionHandler& AllowSceneActivation(bool allow = true);
    bool IsSceneActivationAllowed() const;

    /// Ends the running change, if any, and uncovers the screen at once.
    static void Stop();
};

} // namespace KOZ::SceneManagement

namespace KOZ {
using SceneManagement::TransitionHandler;
}
