#pragma once

#include "framework/panels/ButtonClickHandler.h"

namespace KOZ::Audio {

/// A switch that silences something: while it is on, nothing is heard, or felt. `Sounds` and `Vibro` are
/// remembered for the next start.
class AudioToggle : public ToggleButton {
public:
    enum class Toggles {
        MusicDeprecated, ///< its object is hidden
        Sounds,          ///< everything that is heard
        Vibro,           ///< hidden where nothing vibrates
        FX,
        Music,
        Voice,
    };
    Toggles ToggleType = Toggles::MusicDeprecated;

    /// Shows the setting as it is now, and changes none.
    void SetValues();
    void OnShown() override { SetValues(); }

    FIELDS(ToggleType)

protected:
    void OnCreated() override;
    void OnValueChanged(bool isOn) override;

private:
    bool IsSilenced() const;
};

} // namespace KOZ::Audio
