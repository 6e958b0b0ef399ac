#pragma once

#include "engine/Engine.h"

namespace KOZ {
class WarningPanel;
}

namespace KOZ::Services {

/// Asks the player to rate the game.
class InAppReview {
public:
    /// Opens the page, then calls.
    static void Launch(const Callback<>& callback = {});
    /// Shows the game's page in the shop; nothing on devices without one.
    static void OpenBrowser();
};

/// Asks for a rating without leaving the game, through an Android phone's plug-in. Where that fails, the
/// shop's page opens. It lives as long as the plug-in may answer.
///
///     std::make_shared<InAppReviewAndroid>(Callback<>(this, &Menu::Thank))->launch();
class InAppReviewAndroid : public std::enable_shared_from_this<InAppReviewAndroid> {
public:
    /// `callback` comes once, on the main thread, however it went.
    explicit InAppReviewAndroid(Callback<> callback = {}) : callback(std::move(callback)) {}

    /// "Please wait" is shown until the plug-in answers.
    void launch();

    /// The plug-in's answers, from any thread; they count in the next frame.
    void onComplete();
    void onFailed();

private:
    void Finish();

    Callback<> callback;
    Ref<WarningPanel> progressPanel;
};

} // namespace KOZ::Services
