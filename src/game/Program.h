#pragma once

#include "engine/home/FileLock.h"
#include "engine/home/Loop.h"
#include "game/AutoPlayer.h"
#include "game/NeedLog.h"
#include "game/Options.h"
#include "game/SlowFrames.h"
#include "game/Stats.h"
#include "game/StoreLog.h"
#include "game/Tour.h"

/// The running game: its window or its unseen stand-in, the frame loop, and what the command line asks for.
class Program : public Engine::Loop {
public:
    explicit Program(Options options);
    ~Program() override;
    /// Until the player or the options end it. Gives the exit status.
    static int Run(Options options);

    Next Turn() override;
    int End() override;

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
    std::optional<NeedLog> needLog;
    std::vector<float> heard; ///< in the last frame, while slow ones are sought
    std::optional<Tour> tour;
    int rounds = 0;  ///< of the tour
    double last = 0; ///< when the last frame began, in real seconds
    bool isDriven;   ///< the clock counts frames instead of following the wall
    bool isPictureLost = false;
    int frames = 0;
    size_t nextTouch = 0, nextUpset = 0, nextPicture = 0;
};
