#include "location/sounds/IPlayableSoundActivity.h"

namespace Location {

void IPlayableSoundActivity::SetPlayed(bool play, bool isThisPlayed) {
    isPlayed = play;
    if (!play && !isThisPlayed) GiveWay();
    if (isSoundOn == play) return;
    isSoundOn = play;
    (play ? soundOn : soundOff).Raise();
}

} // namespace Location
