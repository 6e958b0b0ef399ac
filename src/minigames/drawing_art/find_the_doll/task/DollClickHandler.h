#pragma once

#include "minigames/drawing_art/find_the_doll/crowd/DollSkinSetter.h"
#include "minigames/drawing_art/find_the_doll/doll/DollAnimation.h"

namespace ArtClub::FindTheDoll {

/// How a doll answers a tap.
class DollClickHandler : public Component {
public:
    static inline Event<Ref<DollClickHandler>> Selected; ///< any doll has been tapped
    Event<> Click;                                       ///< this one has been found

    /// From now on she is sought.
    void Init() { isActive = true; }
    /// Not heard while her photo is being taken.
    void Clicked();
    /// She shakes her head, and hums, unless she is sought.
    void Block();
    /// She has been found.
    void Select();
    /// The time is up, and she was not found: here she is.
    void ShowHerself();
    int ID() const { return skinSetter->ID(); }
    /// Sought, and not found yet.
    bool IsActive() const { return isActive; }

protected:
    void OnCreated() override;

private:
    Steps StandInFront();

    Ref<DollAnimation> dollAnimation;
    Ref<DollSkinSetter> skinSetter;
    bool isActive = false;
    bool isInPhoto = false; ///< a second tap on her is no new wish: she goes on smiling
    FIELDS(dollAnimation, skinSetter, Click)
};

} // namespace ArtClub::FindTheDoll
