#pragma once

/// While it exists, the log tells each change of the store, and when the frame that made it has been shown:
///
///     Store: "SnakeCount" = 6
///     Store: "POSTERS_HOLDER" = (48213 letters)
///     Store: "WaterSlide_tracks" = (gone)
///     Store: shown
class StoreLog {
public:
    StoreLog();
    ~StoreLog();
    void EndFrame();

private:
    bool hasChanged = false;
};
