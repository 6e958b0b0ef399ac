/*
 * Plays the click sound from the settings and gives a short vibration with it.
 */
#include "framework/audio/ButtonClickSound.h"

#include "framework/KOZSettings.h"
#include "framework/audio/AudioController.h"
#include "framework/platform/Vibration.h"

namespace KOZ {

COMPONENT(ButtonClickSound, PointerClickBase)

constexpr int shake = 20; // ms

// Static, so code without this component can give the same response.
void ButtonClickSound::Play() {
    AudioController::Play(KOZSettings::Settings().click_btn_sound).IgnorePause(true).Start();
    Vibration::Vibrate(shake);
}

} // namespace KOZ
