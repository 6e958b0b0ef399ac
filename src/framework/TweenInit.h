#pragma once

namespace KOZ::Initialize {

/// Holds all tweens while the game is paused, those on real time too. What the game itself had paused stays
/// so after.
class TweenInit {
public:
    static void InitDefault();
    static void OnPause(bool paused);
};

} // namespace KOZ::Initialize
