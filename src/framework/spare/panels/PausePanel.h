#pragma once

#include "framework/panels/ButtonClickHandler.h"
#include "framework/spare/panels/DialoguePanel.h"

namespace KOZ {

/// Is seen while the game is held, and keeps the screen awake meanwhile. A tap beside it lets the game go on.
class PausePanel : public DialoguePanel {
public:
    bool show_on_esc = true;              ///< the back key holds the game, and lets it go on
    bool ignore_application_pause = true; ///< false: after a while in the background the game is still held

    void IgnoreApplicationPause(bool ignore) { ignore_application_pause = ignore; }
    void ShowPannel(bool show, bool use_tween = true) override;

    void OnShown() override;
    void OnHidden() override;
    void OnAppPaused(bool paused) override;

    FIELDS(show_on_esc, ignore_application_pause)

protected:
    void OnBlockerClick() override;

private:
    void OnPause(bool pause);
    void OnKey(int key);

    std::optional<int> defaultSleepTimeout;
};

/// Holds the game, or lets it go on.
class PauseButton : public ButtonClickHandler {
public:
    bool pause = false;
    FIELDS(pause)

protected:
    void OnButtonClick() override;
};

/// Does both in turn.
class PauseToggleButton : public ButtonClickHandler {
protected:
    void OnButtonClick() override;
};

} // namespace KOZ
