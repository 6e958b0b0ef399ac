#pragma once

#include "engine/draw/Sprite.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// A box above the scene with a message, and whatever else it is given: a picture, a switch, buttons. Every
/// `Show` makes a new one from the template "WarningPanel"; without that nothing is seen, but all calls work.
///
///     WarningPanel::Show("Delete all?", true)->OnAccept({this, &Album::Clear}).OnCancel();
class WarningPanel : public AgentObject<WarningPanel> {
public:
    /// `aboveFade`: also over the dark screen between two scenes. `isOrdered`: one beneath it takes turns
    /// with other views of the game.
    static Ref<WarningPanel> Show(bool aboveFade, bool isOrdered = true);
    static Ref<WarningPanel> Show(const std::string& message, bool aboveFade, bool isOrdered = true);
    /// A picture that needs no reading.
    static Ref<WarningPanel> ShowNoConnection(bool aboveFade = true, bool isOrdered = true);
    static void Hide();
    static bool IsShown();

    WarningPanel& SetMessage(const std::string& text);
    WarningPanel& OnAccept(Callback<> call = {}, bool closes = true);
    WarningPanel& OnCancel(Callback<> call = {}, bool closes = true);
    WarningPanel& SetToggle(const std::string& text, Callback<bool> onToggle = {}, bool value = true);
    /// None when nothing is seen.
    std::optional<bool> TryGetToggleValue() const;
    WarningPanel& SetEndlessProgress(bool rotates = true);
    void HideMessage();
};

} // namespace KOZ
