#pragma once

namespace KOZ::SceneManagement {

/// The film at the start, if the settings name one as `splash_video_path`.
class SplashMovie {
public:
    /// Start-up: it fills the screen, over everything and without buttons. The first scene waits for its end,
    /// or until it turns out broken.
    static void Play();
};

} // namespace KOZ::SceneManagement
