#include "Play.h"
#include "minigames/dance_music/movie_recorder/MovieElements.h"
#include "minigames/dance_music/movie_recorder/MovieFramePlayer.h"

namespace Game::MusicVideo {
namespace {

using namespace Base;
using enum ElementActionType;
using Types = std::vector<ElementActionType>;

constexpr auto studio = R"({
    "namespace": "Game.MusicVideo",
    "Camera": { "at": [0, 0, -10], "Camera": {}, "PointerRaycaster": {} },
    "Star": { "at": [-4, 1], "picture": "effects/star", "BoxCollider": { "size": [3, 3] }, "SpriteMovieElement": { "id": 1 } },
    "Stage": { "turn": 30, "children": {
        "Doll": { "at": [5, -3], "WorldSkeleton": { "data": "doll", "animation": "idle_1" }, "SkeletonMovieElement": { "id": 2 } } } },
    "Recorder": {
        "VideoMaker": {},
        "ClipElementsStorage": { "elementEntries": [{ "Id": 1, "Element": "/Star" }, { "Id": 2, "Element": "/Stage/Doll" }] },
        "MovieFramePlayer": { "clipElementStorage": ".", "videoMaker": "." }
    }
})";

class Movie : public testing::Test {
protected:
    Movie() { game.Frame(); }

    static Vec2 OnScreen(Vec2 world) { return Engine::Camera::Main()->WorldToScreen({world, 0}); }
    /// Holds it off its middle.
    void DragStarTo(Vec2 place) {
        const Vec2 grip{0.5f, 0.25f};
        game.Press(OnScreen(StarPlace() + grip));
        game.Move(OnScreen(place + grip));
        game.Release();
    }
    /// One finger rests on the star; the other goes from one place beside it to another.
    void TwoFingers(Vec2 from, Vec2 to, int frames = 10) {
        const Vec2 middle = OnScreen(StarPlace());
        game.Press(middle);
        game.Press(middle + from, 2);
        for (int i = 1; i <= frames; ++i) {
            Engine::Fingers::Move(2, middle + from + (to - from) * (float(i) / float(frames)));
            game.Frame(0.1);
        }
        game.Release(2);
        game.Release();
    }
    /// Closes a frame and waits for the preview.
    Frame Pause() {
        recorder.RcordAndPause(false);
        game.Run(1.1);
        return recorder.Clip()->LastFrame();
    }
    static Types TypesOf(const FrameElement& entry) {
        Types types;
        for (const ElementAction& action : entry.Actions) types.push_back(action.Type);
        return types;
    }
    Vec2 StarPlace() const { return star.transform->Position(); }
    bool StarIsAt(Vec2 place) const {
        return std::hypot(StarPlace().x - place.x, StarPlace().y - place.y) < 0.02f;
    }

    Engine::Play game{studio};
    VideoMaker& recorder = game.Get<VideoMaker>("Recorder");
    MovieFramePlayer& player = game.Get<MovieFramePlayer>("Recorder");
    SpriteMovieElement& star = game.Get<SpriteMovieElement>("Star");
    SkeletonMovieElement& doll = game.Get<SkeletonMovieElement>("Doll");
};

TEST_F(Movie, EachPauseAddsALongerFrame) {
    for (int i = 0; i < 4; ++i) {
        recorder.RcordAndPause(true);
        EXPECT_EQ(recorder.Clip()->FrameCount(), i);
        EXPECT_EQ(Pause().Duration, i);
    }
    EXPECT_EQ(recorder.Clip()->Duration(), 6);
}

TEST_F(Movie, TheLastChangeCountsAndTwoSwitchesUndoEachOther) {
    DragStarTo({0, 2});
    star.SetFlip(true);
    star.SetOrder(4);
    doll.object->SetActive(false);
    DragStarTo({2, 3});
    star.SetFlip(true);
    doll.object->SetActive(true);

    const Frame frame = Pause();
    ASSERT_EQ(frame.ElementEntries.size(), 1);
    EXPECT_EQ(frame.ElementEntries[0].Id, 1);
    ASSERT_EQ(TypesOf(frame.ElementEntries[0]), (Types{Position, SpriteOrder}));
    EXPECT_NEAR(frame.ElementEntries[0].Actions[0].Vector3.x, 2, 0.02);

    recorder.SetEnabled(false);
    star.SetOrder(5);
    EXPECT_TRUE(Pause().ElementEntries.empty());
}

TEST_F(Movie, ADragIsReportedOnceAndOnlyByWhatIsHeld) {
    Connections links;
    std::vector<int> ids;
    MovieElementBase::ActionPerformed.Add(&links, [&](int id, const ElementAction&) { ids.push_back(id); });
    game.Drag("Star", OnScreen({0, 2}));
    game.Drag(OnScreen({-8, -4}), OnScreen({-6, -4}));
    EXPECT_EQ(ids, std::vector{1});
    EXPECT_TRUE(StarIsAt({0, 2}));
}

TEST_F(Movie, ATwistTurnsOneAndAllReport) {
    TwoFingers({200, 0}, {0, 200});
    EXPECT_NEAR(star.transform->Angles().z, 90, 15);
    EXPECT_NEAR(doll.transform->Angles().z, 30, 0.01);
    const Frame frame = Pause();
    ASSERT_EQ(frame.ElementEntries.size(), 2);
    for (const FrameElement& entry : frame.ElementEntries)
        EXPECT_EQ(std::ranges::count(TypesOf(entry), Rotation), 1);
    EXPECT_NEAR(doll.transform->Angles().z, 30, 0.01) << "the preview minds her turned parent";
}

TEST_F(Movie, PinchesStopAtTheLimits) {
    TwoFingers({40, 0}, {740, 0});
    EXPECT_EQ(star.transform->Scale(), Vec3(2, 2, 1));
    TwoFingers({740, 0}, {40, 0});
    EXPECT_EQ(star.transform->Scale(), Vec3(0.2f, 0.2f, 1));
    EXPECT_EQ(doll.transform->Scale(), Vec3(1, 1, 1));
}

TEST_F(Movie, APreviewStartsWhereTheElementWasLeft) {
    DragStarTo({0, 2});
    TwoFingers({40, 0}, {740, 0});
    recorder.RcordAndPause(true);
    EXPECT_TRUE(StarIsAt({-4, 1}));
    EXPECT_EQ(star.transform->Scale().x, 1);

    game.Run(0.2);
    Pause(); // in the middle of the preview
    EXPECT_TRUE(StarIsAt({0, 2}));
    EXPECT_EQ(star.transform->Scale().x, 2);

    for (const Vec2 to : {Vec2{3, 3}, Vec2{-2, 0}}) {
        const Vec2 from = StarPlace();
        DragStarTo(to);
        recorder.RcordAndPause(false);
        EXPECT_TRUE(StarIsAt(from));
        game.Run(1.1);
        EXPECT_TRUE(StarIsAt(to));
    }
}

TEST_F(Movie, ADragDuringThePreviewCountsAndEndsIt) {
    DragStarTo({0, 2});
    TwoFingers({40, 0}, {740, 0});
    recorder.RcordAndPause(true);
    game.Run(0.3);
    DragStarTo({3, -1});
    EXPECT_EQ(star.transform->Scale().x, 2) << "it was half grown";
    game.Run(1.1);
    EXPECT_TRUE(StarIsAt({3, -1}));
    Pause();
    EXPECT_TRUE(StarIsAt({3, -1}));
}

TEST_F(Movie, PlaysBackWhatWasRecorded) {
    auto& picture = game.Get<Engine::SpriteRenderer>("Star");
    auto& skeleton = game.Get<Engine::WorldSkeleton>("Doll");
    DragStarTo({-6, 0});
    Pause();
    DragStarTo({2, 0});
    star.SetFlip(true);
    star.SetOrder(3);
    doll.SetAnimation("joy_1");
    doll.SetFlip(true);
    doll.SetOrder(7);
    Pause();
    star.object->SetActive(false);
    Pause();

    star.object->SetActive(true);
    star.SetFlip(false);
    star.SetOrder(0);
    doll.SetAnimation("idle_1");
    doll.SetFlip(false);
    doll.SetOrder(0);
    player.TestPlay();
    EXPECT_TRUE(picture.mirrored) << "the first frame takes no time";
    EXPECT_EQ(picture.Order(), 3);
    EXPECT_EQ(skeleton.Playing(), "joy_1");
    EXPECT_TRUE(skeleton.GetSkeleton().mirrored);
    skeleton.Restart();
    EXPECT_TRUE(skeleton.GetSkeleton().mirrored) << "also after a restart";
    EXPECT_EQ(skeleton.Order(), 7);
    game.Run(0.05);
    EXPECT_LT(StarPlace().x, -4.5);
    game.Run(0.85);
    EXPECT_TRUE(star.object->IsActive());
    game.Run(0.2);
    EXPECT_TRUE(StarIsAt({2, 0}));
    EXPECT_FALSE(star.object->IsActive());
}

TEST_F(Movie, WhatDoesNotFitIsPassedOver) {
    Frame frame(0.5f);
    frame.AddElement(99, {Position, {1, 1, 0}});
    frame.AddElement(1, {.Type = SkeletonPlay, .String = "joy_1"});
    frame.AddElement(1, {Position, {3, 3, 0}});
    const auto clip = std::make_shared<Clip>();
    clip->AddFrame(frame);
    player.SetClip(clip);
    player.PlayClip();
    game.Run(0.6);
    EXPECT_TRUE(StarIsAt({3, 3}));
}

} // namespace
} // namespace Game::MusicVideo
