#pragma once

#include <mutex>
#include <set>
#include <string>
#include <vector>

/// What `--needs` prints: what each scene shows and plays, when it first does, and what it holds besides at
/// the end. From this the browser's site learns what has to be there when. Before that stand the game's
/// scenes.
///
///     Soccer 0 scene Soccer
///     Soccer 0.02 picture soccer/ball
///     Soccer 0.00 pixels props/pool
///     Soccer 3.10 sound NonLanguage/SFX_goal
///     Soccer 9.98 held end_panel/cup
class NeedLog {
public:
    NeedLog();
    ~NeedLog();
    void EndFrame();
    /// What the present scene holds and hasn't shown.
    void End();

private:
    void Tell(const char* kind, const std::string& name);

    std::string scene;
    std::set<std::pair<std::string, std::string>> told; ///< kinds and names
    std::mutex lock;
    std::vector<std::string> read; ///< pictures, in this frame, by any thread
};
