#pragma once

#include "engine/Engine.h"

namespace Location {

/// A member of a club's music group, of which only one plays at a time: a speaker, the record player, the
/// band. A component has it as a second base and says how it falls silent.
class IPlayableSoundActivity {
public:
    Event<> soundOn, soundOff; ///< always in turn

    virtual ~IPlayableSoundActivity() = default;

    bool IsPlyed() const { return isPlayed; }
    /// `isThisPlayed`: the member itself says so; else another one has begun, and this one has to give way.
    void SetPlayed(bool play, bool isThisPlayed);

protected:
    /// Ends its music for another member's. It may call `SetPlayed(false, true)`, as it does when it ends by
    /// itself.
    virtual void GiveWay() = 0;

private:
    bool isPlayed = false;
    bool isSoundOn = false; ///< what was told last
};

} // namespace Location
