#pragma once

#include "engine/draw/Animator.h"

namespace Location {

/// Base of a field that plays one of several sequences, and shows its first moment again afterwards.
class AItemPlayable : public Component {
public:
    Event<> playingStopped;  ///< the sequence has ended
    Event<> playingReloaded; ///< right after that, when its first moment shows

    void SetRandomPlayable();
    /// Nothing happens until a sequence is set.
    void StartPlay();

    /// What lies on the field while nobody plays.
    virtual void EnableFieldObjects(bool enable) {}
    /// What is played with.
    virtual void EnableGamePieces(bool enable) {}
    virtual void ResetGamePieces() {}
    /// Frees that player's slot.
    virtual void ResetGamePiece(Object& player) {}

    FIELDS(playableDirector, playableAssets)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void OnStopped(Engine::AuthoredSequence& director);

    Ref<Engine::AuthoredSequence> playableDirector;
    std::vector<Ref<Engine::Clips>> playableAssets;
};

} // namespace Location
