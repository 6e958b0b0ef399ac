#pragma once

#include "framework/SafeEvent.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// Tells services what happens to the game as a whole. Components of a scene have moments for that.
class ApplicationEventAgent : public AgentObject<ApplicationEventAgent> {
public:
    static inline SafeEvent<bool> OnPause; ///< it goes to the background, or comes back
    static inline SafeEvent<bool> OnFocus;
    static inline SafeEvent<> OnQuit; ///< what was saved is written afterwards

    void OnAppPaused(bool paused) override { OnPause.Invoke(paused); }
    void OnAppFocused(bool focused) override { OnFocus.Invoke(focused); }
    void OnAppQuit() override;
};

} // namespace KOZ
