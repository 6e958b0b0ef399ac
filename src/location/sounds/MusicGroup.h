#pragma once

#include "foundation/sounds/PlaySoundComponent.h"
#include "location/sounds/IPlayableSoundActivity.h"

// Of all that makes music in a club, only one thing plays at a time; while none does, the background music.
namespace Location {

/// Makes its thing a member of the group.
class PlayableSound : public Component {
public:
    bool IsPlayed() const { return state && state->IsPlyed(); }
    /// The thing has begun to play: all others give way. Nothing happens if it is known to play.
    void OnClick();
    /// The same without that question.
    void PostOnSuccededClickEvent() { onSucceededClick.Raise(*this); }
    /// A thing that stops by itself says false, true.
    void SetPlayedState(bool played, bool isThisPlayed) { state->SetPlayed(played, isThisPlayed); }

protected:
    void OnCreated() override { onSucceededClick.Add(this, &PlayableSound::OnSucceededClick); }
    void OnDestroyed() override { onSucceededClick.Remove(this, &PlayableSound::OnSucceededClick); }

private:
    void OnSucceededClick(PlayableSound& sender);

    static inline Event<PlayableSound&> onSucceededClick;

    Ref<IPlayableSoundActivity> state;
    FIELDS(state)
};

/// Stops the background music while a member plays, and starts it anew after the last one. It knows the
/// members that are there in its first frame.
class PlayableSoundsController : public Component {
protected:
    void OnStarted() override;

private:
    void OnPlayPlayable();
    void OnStopPlayable();

    Ref<Game::Scripts::Components::PlaySoundComponent> playSoundComponent;
    int playCount = 0;
    FIELDS(playSoundComponent)
};

} // namespace Location
