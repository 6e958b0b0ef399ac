/*
 * Plays clips written as JSON and compares positions, colours and states at chosen moments of game
 * time. OwnClips must come before Play, because the scene names its clips "test" and looks for
 * them in the content folders. Animator, AuthoredSequence and Particles are each stopped, resumed
 * or restarted to show what goes on and what begins again. Run adds to the time already passed, so
 * the moments in a test add up.
 */
#include "Painted.h"
#include "TemporaryFolder.h"

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"

using namespace Engine;

namespace {

/// Clips for one test, in a content folder of their own.
struct OwnClips {
    explicit OwnClips(std::string_view text) {
        folder.Write("animations/test.json", std::string(text));
        Content::SetFolders({folder.path});
    }
    // Play is declared later and so destroyed first, which leaves the clips unused here. They must
    // be unloaded because the next test gives its own clips the same name.
    ~OwnClips() {
        Content::SetFolders({"content", "build/content"});
        Resources::UnloadUnused();
    }
    TemporaryFolder folder;
};

// The Door's own scale of 2 shows below whether a clip's scale multiplies it or replaces it.
constexpr const char* scene =
    R"({ "Door": { "at": [1, 0], "scale": 2, "Animator": { "clips": "test", "starts": "Rest" }, "children": {
    "Wing": { "SpriteRenderer": {}, "Particles": { "playsAtOnce": false } } } } })";

} // namespace

TEST(Animator, CallsSwitchObjectsAndComponents) {
    // The track "." means the animated object itself, other tracks name a child. The checks at
    // 0.3, 0.5 and 1 second each fall after one more call, at 0.2, 0.4 and 0.7.
    OwnClips clips(R"({ "Rest": { "length": 1, ".": { "call": [[0.7, "SetActive", false]] },
        "Wing": { "call": [[0.2, "SpriteRenderer.SetEnabled", false], [0.4, "SetActive", false]] } } })");
    Play game(scene);
    Object &door = game["Door"], &wing = game["Wing"];
    game.Run(0.3);
    EXPECT_FALSE(wing.Get<SpriteRenderer>()->IsEnabled());
    EXPECT_TRUE(wing.IsActive());
    game.Run(0.2);
    EXPECT_FALSE(wing.IsActive());
    game.Run(0.5);
    EXPECT_FALSE(door.IsActive());
    EXPECT_EQ(Log::Counted().warnings + Log::Counted().errors, 0);
}

TEST(Animator, ALoopThatBeginsAsideDoesNotWanderOff) {
    OwnClips clips(
        R"({ "Rest": { "loop": true, ".": { "move": [[0, [-1, 0]], [0.5, [1, 0]], [1, [-1, 0]]] } } })");
    Play game(scene);
    game.Run(0.5);
    const float farthest = game["Door"].transform->Position().x;
    // 5.5 seconds is the same point of the one-second loop as 0.5, so any offset added on each
    // round would show as a difference.
    game.Run(5);
    EXPECT_NEAR(game["Door"].transform->Position().x, farthest, 0.05);
}

TEST(Animator, PlaysWhatIsTriggered) {
    OwnClips clips(R"({ "Rest": { "loop": true, ".": { "move": [[0, [0, 0]], [0.5, [0, 1]], [1, [0, 0]]] } },
        "Open": { "then": "Rest", ".": { "scale": [[0, 1], [1, 3]] },
                  "Wing": { "turn": [[0, 0], [1, 90]], "SpriteRenderer.color": [[0, "#FFFFFF"], [1, "#FF0000"]],
                            "order": [[0.5, 7]], "call": [[0.5, "Particles.Play"]] } } })");
    Play game(scene);
    Animator& animator = game.Get<Animator>("Door");
    const Transform &door = *game["Door"].transform, &wing = *game["Wing"].transform;
    EXPECT_EQ(animator.Current(), "Rest");
    EXPECT_FLOAT_EQ(animator.ClipLength("Open"), 1);
    // A trigger must hold even though the starting clip has not yet run a frame.
    animator.Trigger("Open"); // before its first frame
    game.Run(0.5);
    EXPECT_EQ(animator.Current(), "Open");
    // The wing turns 90 degrees a second, so a tolerance of 3 allows for a thirtieth of a second.
    EXPECT_NEAR(wing.LocalAngles().z, 45, 3);
    // Halfway from 1 to 3 the clip gives 2, times the door's own 2.
    EXPECT_NEAR(door.Scale().x, 4, 0.2);
    game.Run(0.1);
    EXPECT_EQ(game.Get<SpriteRenderer>("Wing").Order(), 7);
    EXPECT_TRUE(game.Get<Particles>("Wing").IsPlaying());
    game.Run(0.5);
    EXPECT_EQ(animator.Current(), "Rest");
    // Rest has no scale track, so the last value of Open stays: 3 times 2.
    EXPECT_FLOAT_EQ(door.Scale().x, 6);
    EXPECT_EQ(game.Get<SpriteRenderer>("Wing").color, Color(1, 0, 0, 1));
    // There is no clip "Close". Asking for it twice, here and on the next line, leaves one warning
    // and one error in total.
    animator.Trigger("Close");
    EXPECT_EQ(animator.ClipLength("Close"), 0);
    EXPECT_EQ(Log::Counted().warnings, 1);
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST(Animator, RunsOnRealTimeWhenTold) {
    OwnClips clips(R"({ "Rest": { ".": { "at": [[0, [0, 0]], [1, [4, 0]]] } } })");
    Play game(scene);
    Time::SetScale(0);
    game.Run(1.1);
    // The door is placed at x 1, so 0 shows that the first pose is applied even while time stands
    // still.
    EXPECT_FLOAT_EQ(game["Door"].transform->Position().x, 0);
    game.Get<Animator>("Door").onRealTime = true;
    game.Run(1.1);
    EXPECT_FLOAT_EQ(game["Door"].transform->Position().x, 4);
    // The time scale is shared, so it must be set back for the tests that follow.
    Time::SetScale(1);
}

TEST(Animator, StartsAnewWheneverItIsShown) {
    OwnClips clips(R"({ "Grow": { ".": { "Rectangle.size": [[0, [10, 10]], [1, [30, 10]]] } } })");
    Play game(R"({ "Bar": { "size": [0, 0], "Animator": { "clips": "test", "starts": "Grow" },
                            "children": { "End": { "anchors": "Right", "size": [1, 1] } } } })");
    const Transform& end = *game["End"].transform;
    game.Run(1.1);
    // At a width of 30 the right edge is 15 from the middle.
    EXPECT_FLOAT_EQ(end.Position().x, 15); // it hangs on the edge that moves
    game["Bar"].SetActive(false);
    game["Bar"].SetActive(true);
    // No frame has run since the bar was shown again, so the first pose, 10 wide, must be applied
    // at once.
    EXPECT_FLOAT_EQ(end.Position().x, 5);
}

TEST(AuthoredSequence, PlaysStopsAndShowsAMoment) {
    OwnClips clips(R"({ "Match": { "length": 2, "Wing": { "at": [[0, [0, 0]], [2, [2, 0]]] } } })");
    Play game(R"({ "Field": { "AuthoredSequence": { "sequence": "test" }, "children": { "Wing": {} } } })");
    AuthoredSequence& sequence = game.Get<AuthoredSequence>("Field");
    int stops = 0;
    sequence.onStopped.Add(&sequence, [&](AuthoredSequence&) { ++stops; });
    sequence.Play();
    game.Run(1);
    EXPECT_NEAR(game["Wing"].transform->Position().x, 1, 0.05);
    game.Run(1.1);
    EXPECT_EQ(stops, 1);
    EXPECT_FLOAT_EQ(game["Wing"].transform->Position().x, 2);
    sequence.time = 0;
    // Shows the pose at the chosen time without starting to play.
    sequence.Evaluate();
    EXPECT_FLOAT_EQ(game["Wing"].transform->Position().x, 0);
    EXPECT_FALSE(sequence.IsPlaying());
}

TEST(Animator, FollowsItsSwitchesAndGoesOnWhereItStood) {
    OwnClips clips(R"({ "Rest": { "Wing": { "turn": [[0, 0], [1, 90]] } },
        "Open": { ".": { "scale": [[0, 1], [1, 3]] } }, "NotOpen": { ".": { "scale": [[0, 3], [1, 1]] } } })");
    Play game(scene);
    Animator& animator = game.Get<Animator>("Door");
    const Transform& wing = *game["Wing"].transform;
    game.Run(0.5);
    animator.SetEnabled(false);
    game.Run(1);
    animator.SetEnabled(true);
    // The second spent disabled does not count: the clip is still at 0.5 seconds, half of 90
    // degrees.
    EXPECT_NEAR(wing.LocalAngles().z, 45, 3);
    game["Door"].SetActive(false);
    game["Door"].SetActive(true);
    // Unlike the component's switch, switching the object off and on starts the clip from its
    // beginning.
    EXPECT_EQ(wing.LocalAngles().z, 0);

    animator.SetBool("Open", true);
    game.Run(1.1);
    // Open lasts one second and is over after 1.1. Had this call restarted it, IsDone would be
    // false one frame later.
    animator.SetBool("Open", true); // no change, so nothing starts over
    game.Frame();
    EXPECT_EQ(animator.Current(), "Open");
    EXPECT_TRUE(animator.IsDone());
    // Setting the switch to false plays the clip with "Not" before its name.
    animator.SetBool("Open", false);
    game.Frame();
    EXPECT_EQ(animator.Current(), "NotOpen");
}

TEST(Particles, PausedOnesStandAndKeepTheirColour) {
    Painted game(
        R"({ "Camera": { "Camera": { "clearColor": "#000000" } }, "Square": { "at": [0, 4], "SpriteRenderer": {} },
        "Dust": { "Particles": { "rate": 0, "burst": 1, "life": [5, 5], "speed": [2, 2], "direction": [0, 0],
                                 "colors": ["#FFFFFF"], "startColor": "#FF0000" } } })");
    Particles& dust = game.Get<Particles>("Dust");
    // The scene gives the particles no sprite, so they borrow the square's.
    dust.sprites = {game.Get<SpriteRenderer>("Square").sprite};
    game.Run(1);
    dust.Pause();
    // The pause is longer than the 5 seconds of life, so a particle that aged meanwhile would be
    // gone.
    game.Run(9);
    EXPECT_FALSE(dust.IsPlaying());
    dust.Play();
    EXPECT_EQ(dust.Count(), 1);
    dust.startColor = {0, 0, 1};
    // The first Play only resumed; this one, while already playing, bursts again. The new particle
    // is blue at the start, and the older one, 2 units away after a second at speed 2, stays red.
    dust.Play();
    EXPECT_EQ(game.At(0) + game.At(2), "br");
}

TEST(Particles, FadeOutAfterTheStop) {
    Play game(R"({ "Fountain": { "Particles": { "rate": 50, "life": [0.5, 0.5], "burst": 3 } } })");
    Particles& fountain = game.Get<Particles>("Fountain");
    EXPECT_EQ(fountain.Count(), 3);
    game.Run(1);
    // 50 a second living half a second each make 25; the first burst has died by then.
    EXPECT_NEAR(fountain.Count(), 25, 2);
    fountain.Stop();
    // Stop only ends the supply, and it counts as playing until the last particle is gone.
    EXPECT_TRUE(fountain.IsPlaying());
    game.Run(0.6);
    EXPECT_FALSE(fountain.IsPlaying());
}

TEST(Animator, GlidesFromThePresentPoseIntoAClip) {
    OwnClips clips(R"({
        "Rest": { "Wing": { "at": [[0, [2, 0]]], "turn": [[0, 350]], "scale": [[0, 3]], "alpha": [[0, 0.2]] } },
        "Open": { "length": 2, "Wing": { "at": [[0, [4, 2]]], "turn": [[0, 30]], "scale": [[0, 1]], "alpha": [[0, 1]] } } })");
    Play game(scene);
    const Transform& wing = *game["Wing"].transform;
    // The fade is limited to the clip's 2 seconds, so one second is halfway: x goes from 2 to 4
    // and stands at 3, alpha from 0.2 to 1 and stands at 0.6.
    game.Get<Animator>("Door").CrossFade("Open", 60); // longer than the clip
    EXPECT_EQ(wing.LocalPosition(), Vec3(2, 0));
    game.Run(1);
    EXPECT_NEAR(wing.LocalPosition().x, 3, 0.05);
    // From 350 up to 30 is 40 degrees, so halfway is 370, or 10; the long way would pass 190.
    EXPECT_NEAR(wing.LocalAngles().z, 10, 1) << "the short way round";
    EXPECT_NEAR(wing.Scale().x, 2, 0.05);
    EXPECT_NEAR(game.Get<SpriteRenderer>("Wing").color.a, 0.6, 0.02);
    game.Run(1.1);
    EXPECT_EQ(wing.LocalPosition(), Vec3(4, 2));
}
