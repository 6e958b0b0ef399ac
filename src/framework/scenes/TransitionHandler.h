#pragma once

#include "engine/Engine.h"

namespace KOZ::SceneManagement {

/// One change of scenes, from the moment the screen gets dark until the new scene is seen. It begins in the
/// next frame, so whoever asked for it can still say how it should go:
///
///     if (auto change = SceneLoader::SwitchToScene(Scenes::Map))
///         change->AnimationDuration(2).VisibleLoading(false);
class TransitionHandler : public Engine::Tracked {
public:
    /// Whether the loading display is seen.
    TransitionHandler& VisibleLoading(bool visible);
    /// Without one, the fade has its own.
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
    TransitionHandler& AllowSceneActivation(bool allow = true);
    bool IsSceneActivationAllowed() const { return allowDone; }

    /// Ends the running change, if any, and uncovers the screen at once. The scene that is active then stays.
    static void Stop();

protected:
    friend class SceneLoaderBase;

    /// A negative duration: as the settings say.
    TransitionHandler(std::string target, float fadeDuration);

    /// The whole change, put together from the parts below. They stand in steps of their own because the
    /// calls that they make may stop the change; nothing more of it happens then.
    virtual Steps Run() = 0;
    /// An offer that this change showed is done.
    virtual void CompleteOffer() {}

    /// Waits a frame for the settings above, then covers the screen and tells that it is dark. `note` is for
    /// the log. The scene of that moment counts as the one that she leaves.
    Steps Darken(const char* note);
    /// Asks the offers. `uncovered`: an ad is seen over the scene instead of the dark screen.
    Steps AskOffers(bool uncovered);
    /// Calls, and waits until an ad that fills the screen has gone.
    Steps ShowAds(Callback<> show);
    void ShowLoading();
    Steps WaitForLoadables();
    /// Until loading has lasted as long as it should.
    Steps WaitForDuration();
    /// Puts the target in the place of all scenes. One whose files can't come is replaced by the scene that
    /// she leaves, one that can't be loaded by the first scene. When that fails too, the screen stays dark,
    /// with a warning. Tells `from + share * progress`.
    Steps LoadTarget(float from, float share);
    /// Begins to uncover the screen. Other changes may follow from now on.
    void Complete();
    static void TellProgress(float progress);

    std::string left, target;
    float fadeIn, fadeOut; ///< s
    float minimumDuration = 0;
    bool showsLoading = true, handlesLoadables = true, tellsOfDarkScreen = true, allowDone = true;
    Color fadeColor{0, 0, 0, 0};
    Ref<Engine::SceneLoad> load; ///< is called off when the change is stopped

private:
    void OnAdVisibility(bool visible) { isAdOver = !visible; }

    Running steps;
    double loadingSince = 0;
    bool isAdOver = false;
};

} // namespace KOZ::SceneManagement

namespace KOZ {
using SceneManagement::TransitionHandler;
}
