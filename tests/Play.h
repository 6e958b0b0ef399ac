#pragma once

#include "engine/Engine.h"
#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/ui/ScreenPlace.h"
#include "game/Modules.h"

#include <gtest/gtest.h>
#include <variant>

namespace Engine {

constexpr bool isSanitized = __has_feature(address_sanitizer);
/// A test that plays on for long does so this many times shorter: the sanitizers look for faults of memory,
/// and a fifth is enough for them. What becomes of the game in the long run is asked without them.
constexpr int shorterBy = isSanitized ? 5 : 1;

/// A place to touch: a point of the screen in pixels, y up, or the middle of an object, by name.
struct Spot {
    Vec2 screen;

    Spot(float x, float y) : screen(x, y) {}
    Spot(Vec2 screen) : screen(screen) {}
    Spot(const char* name) : Spot(*World::FindObject(name)) {}
    Spot(const Object& object) : screen(ScreenPlaceOf(object).value()) {}
};

/// An object, by itself, by one of its components, or by its name or path.
class Sought {
public:
    Sought(const char* name) : name(name) {}
    Sought(std::string name) : name(std::move(name)) {}
    Sought(Object& object) : object(&object) {}
    Sought(const Component& component) : object(component.object) {}
    template <class T> Sought(const Ref<T>& thing) : Sought(*thing) {}

    /// None while there is none of that name, and once it is gone.
    Ref<Object> Find() const { return name.empty() ? object : World::FindObject(name); }
    std::string Name() const { return object ? object->name : name; }

private:
    Ref<Object> object;
    std::string name;
};

/// How a scene of content/scenes is opened; for tests of modules that stand on `characters`.
struct Opening {
    std::string scene;
    /// All that was saved before.
    std::vector<std::pair<std::string, std::variant<int, std::string>>> store;
    /// Instead: the store stays as the test or an earlier game has left it.
    bool keepsStore = false;
    int seed = 7;
    /// Who comes into a game, as for ./play; if not said, the first master of its club.
    std::string character, club, entrance;
};

/// A game for a test: a scene from a text or a real one, and time that the test drives.
///
///     Play game(R"({ "Ball": { "at": [0, 5], "Body": {} } })");
///     game.Run(1);
///     EXPECT_LT(game["Ball"].transform->Position().y, 5);
///
///     Play game({.scene = "Map", .store = {{"ResourceCount-Diamonds", 40}}});
///     game.Touch("Sport");
///     EXPECT_TRUE(game.RunUntilScene("SportClubLocation"));
///
/// With FOURCLUBS_FILM=FOLDER in the environment it writes a picture each two seconds, named after the test,
/// and into a text of that name what is spoken before each of them. With FOURCLUBS_THUMB=left, or right, a
/// thumb lies on that edge of the screen all the time, as when a child holds a tablet with both hands. With
/// FOURCLUBS_RATE=20 it plays as on a tablet that manages 20 frames a second.
class Play {
public:
    explicit Play(std::string_view scene = "{}");
    /// Starts as the program does, and runs until the scene is open and the fade is gone.
    explicit Play(const Opening& opening);
    virtual ~Play() { World::Quit(); }
    Play(const Play&) = delete;

    int framesPerSecond = UsualRate(); ///< 60, unless the environment says otherwise

    void Run(double seconds);
    /// Above 60 a second it is several, since nobody's hand gets quicker on a better tablet.
    void Frame();
    /// A long one is a moment in which the game hangs.
    void Frame(double seconds);
    /// Calls of `Frame` in a second.
    int StepsPerSecond() const { return framesPerSecond / std::max(framesPerSecond / 60, 1); }
    /// False when it has not come true after `longest` seconds.
    bool RunUntil(const std::function<bool()>& isTrue, double longest = 30);
    /// Until that scene is open and the fade is gone; for the same tests as `Opening`.
    bool RunUntilScene(std::string_view scene, double longest = 30);
    /// Seconds that have been run.
    double Played() const { return played; }

    /// Each of these takes a frame or more.
    void Press(Spot at, int finger = 1) {
        Fingers::Press(finger, at.screen);
        Frame();
        if (!Fingers::Find(finger)) Frame(); // another one has only just made room
    }
    void Move(Spot to, int finger = 1) {
        Fingers::Move(finger, to.screen);
        Frame();
    }
    /// Of a finger that is not down it only takes the frame.
    void Release(int finger = 1) {
        if (const auto down = Fingers::Find(finger)) Fingers::Release(finger, down->position);
        Frame();
    }
    void Tap(Spot at, int finger = 1) {
        Press(at, finger);
        Release(finger);
    }
    /// As a child of four does it: the finger lies there for so long, and slides by 3.4 mm and back
    /// meanwhile.
    void TapLong(Spot at, double seconds, Vec2 towards = {1, 0}, int finger = 1);
    void Drag(Spot from, Spot to, int finger = 1) {
        Press(from, finger);
        for (int part = 1; part <= 10; ++part)
            Move(from.screen + (to.screen - from.screen) * (float(part) / 10), finger);
        Release(finger);
    }

    /// Waits until it is shown, on the screen and at rest there (a club pans to it), and tells where a finger
    /// finds it. Throws when that takes more than half a minute.
    virtual Spot InView(Sought thing);
    /// Taps it once it is in view.
    void Touch(Sought thing) { Tap(InView(thing)); }

    Object& operator[](std::string_view name) const { return *World::FindObject(name); }
    template <class T> T& Get(std::string_view name) const { return *World::FindObject(name)->Get<T>(); }

private:
    static int UsualRate();
    static void Prepare(int seed);
    void LayThumb();
    void Film();

    double played = 0;
    int pictures = 0;
};

} // namespace Engine
