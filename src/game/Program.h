#pragma once

#include "engine/device/FileLock.h"
#include "game/AutoPlayer.h"
#include "game/Options.h"
#include "game/SlowFrames.h"
#include "game/Stats.h"
#include "game/StoreLog.h"
#include "game/Tour.h"

/// The running game: its window or its unseen stand-in, the frame loop, and what the command line asks for.
class Program {
public:
    explicit Program(Options options);
    ~Program();
    /// Until the player or the options end it. Gives the exit status.
    int Run();

private:
    void HandOver() const;
    void ComeBack() const;
    void FollowTour();
    void OpenStore();
    bool OpenFirstScene();
    void Frame(double seconds);
    void PlayTouches();
    void PlayUpsets();
    void TakePictures();
    double PlayedSeconds() const { return double(frames) / 60; }

    Options options;
    std::optional<Engine::FileLock> storeLock;
    std::optional<StoreLog> storeLog;
    std::optional<AutoPlayer> autoPlayer;
    std::optional<Stats> stats;
    std::optional<SlowFrames> slowFrames;
    std::vector<float> heard; ///< in the last frame, while slow ones are sought
    std::optional<Tour> tour;
    int rounds = 0; ///< of the tour
    bool isDriven;  ///< the clock counts frames instead of following the wall
    bool isPictureLost = false;
    int frames = 0;
    size_t nextTouch = 0, nextUpset = 0, nextPicture = 0;
};
