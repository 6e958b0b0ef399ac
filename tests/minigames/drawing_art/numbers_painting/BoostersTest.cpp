/*
 * Plays a painting scene through simulated touches and checks what the four boosters do to the
 * picture, the camera, the badges, the sounds and the pointing hand. The fixture starts a game
 * with a prepared store and opens the first picture, and its tests then go through Painter, which
 * taps real buttons and regions. Game time moves on by explicit runs, so the seconds between steps
 * are part of what is tested: a short run looks into an animation, a longer one waits for its end.
 * The last test leaves the fixture aside and drives an animation controller on its own.
 */
#include "Painter.h"
#include "StartedSounds.h"
#include "framework/audio/AudioController.h"

namespace Game::DrawClub::NumbersPainting {

namespace {

class Boosters : public testing::Test {
protected:
    // A fatal failure here makes gtest skip the test body, so no test goes on in the gallery.
    void SetUp() override { ASSERT_TRUE(child.Open()); }
    std::string Shown(const std::string& booster) const {
        return game.Get<Engine::Label>("/UI/Boosters/Panel/" + booster + "/Badge/Count").text;
    }
    // Tells about the present moment only, so a test of silence over a stretch of time has to poll
    // it. Being static, it can be called from a lambda that captures nothing.
    static bool IsHeard(const char* sound) {
        return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
    }
    /// The white region whose label is farthest from the middle of the screen.
    Ref<PuzzlePart> Outermost() const {
        return std::ranges::max(child.Picture().PuzzleParts, {}, [](const auto& part) {
            return Vec2(part->text->transform->Position()).Length();
        });
    }

    // One bucket is used up by a single use, and twelve brushes are more than the badge spells
    // out. Lamp and bomb are not set here and start at 3. The game is declared before the painter,
    // which keeps a reference to it.
    Play game{AfterLesson(
        {{"NumbersPainting_Booster_Count_Bucket", 1}, {"NumbersPainting_Booster_Count_Brush", 12}})};
    Painter child{game};
};

} // namespace

TEST_F(Boosters, TheBucketFinishesTheChosenNumberAndTheLowestIsNext) {
    child.Use("Bucket");
    child.Use("Lamp");
    EXPECT_EQ(Shown("Bucket"), "1") << "no number is chosen";
    EXPECT_EQ(Shown("Lamp"), "3");
    EXPECT_EQ(Shown("Brush"), "9+");

    child.Choose(2);
    child.Use("Bucket");
    EXPECT_TRUE(IsHeard("32"));
    EXPECT_FALSE(child.Colour(2).IsShown());
    EXPECT_EQ(child.Number(), 0);
    // None is left by now, so this use must not finish number 0, which has just become the chosen
    // one.
    child.Use("Bucket");
    EXPECT_EQ(child.Coloured(), child.Picture().GetPuzzlePartsNumber(2));
    // The fallback of -1 tells a stored zero from a count that was never written.
    EXPECT_EQ(Preferences::GetInt("NumbersPainting_Booster_Count_Bucket", -1), 0);
}

TEST_F(Boosters, WhoTriesThemWithoutAColourIsShownTheFirst) {
    const Object& lamp = game["/UI/Boosters/Panel/Lamp"];
    const float size = child.Colour(0).transform->Scale().x;
    child.Use("Lamp");
    game.Run(0.1);
    EXPECT_NE(lamp.transform->LocalAngles().z, 0) << "it shakes its head";
    EXPECT_GT(child.Colour(0).transform->Scale().x, size);
    // Lets the first refusal play out. The next one counts as a second try though it is for
    // another booster, and it brings the hand.
    game.Run(0.5);
    child.Use("Bucket");
    game.Run(0.1);
    EXPECT_TRUE(IsHandAt(Engine::Spot(child.Colour(0)).screen));
}

TEST_F(Boosters, WhoTriesOneThatIsUsedUpIsShownARegionOfHerColour) {
    child.Choose(2);
    child.Use("Bucket"); // the last one
    game.Run(1);
    const Transform& region = *child.White(0)->text->transform;
    // Looks up the region and projects its label anew at each call, so it stays right after the
    // camera has moved. It needs a white region of number 0 to exist.
    const auto isHandThere = [&] { return IsHandAt(Painter::LabelOf(*child.White(0))); };
    const Engine::StartedSounds sounds;
    child.Use("Bucket");
    game.Run(0.1);
    EXPECT_GT(region.Scale().x, 1);
    EXPECT_FALSE(isHandThere());
    EXPECT_EQ(sounds.Count(""), 0);
    game.Run(0.5);
    child.Use("Bucket");
    game.Run(0.1);
    EXPECT_TRUE(isHandThere());

    const Vec2 sun{830, 630};
    // The fingers go from 20 to 200 pixels on either side of the point, a tenfold spread. That
    // leaves no region of her number in view, so the hand points to the button for the whole
    // picture instead.
    child.ComeCloser(sun, 10);
    game.Run(1);
    EXPECT_TRUE(IsHandAt(Engine::Spot("/UI/Safe/WholePicture/Face").screen)) << "she sees none";
    game.Touch("/UI/Safe/WholePicture/Face");
    game.Run(1);
    EXPECT_TRUE(isHandThere());
    child.PaintOne();
    game.Run(1);
    // Asks for any finger at all, because isHandThere would dereference null if that was the last
    // region of number 0.
    EXPECT_FALSE(World::Find<KOZ_Tutorials::Finger>());
}

TEST_F(Boosters, TheHandAnswersWhatSheHasTriedLast) {
    child.Choose(0);
    child.Use("Bucket"); // the last one; then the next number is chosen
    game.Run(1);
    const auto tryTwice = [&](const auto& tries) {
        // The run stands in the loop's step, so it follows each try, the second included. One try
        // alone does not bring the hand.
        for (int time = 0; time < 2; ++time, game.Run(0.6)) tries();
    };
    const auto isHandAtOwn = [&] { return IsHandAt(Painter::LabelOf(*child.White(child.Number()))); };
    tryTwice([&] { child.Use("Bucket"); });
    EXPECT_TRUE(isHandAtOwn());
    tryTwice([&] { game.Tap(Painter::LabelOf(*child.White(4))); });
    EXPECT_TRUE(IsHandAt(Engine::Spot(child.Colour(4)).screen));
    tryTwice([&] { child.Use("Bucket"); });
    EXPECT_TRUE(isHandAtOwn());
}

TEST_F(Boosters, ADoubleTapSpendsOne) {
    child.Choose(1);
    for (int tap = 0; tap < 2; ++tap) {
        game.Tap("/UI/Boosters/Panel/Lamp");
        game.Run(0.15);
    }
    EXPECT_EQ(Shown("Lamp"), "2");
    // A refused booster tilts while it shakes its head. An angle of zero shows that the second tap
    // was ignored, not refused.
    EXPECT_EQ(game["/UI/Boosters/Panel/Lamp"].transform->LocalAngles().z, 0) << "nor is she refused";
}

TEST_F(Boosters, TheColourThatIsNextComesIntoView) {
    auto& list = game.Get<Engine::ScrollView>("/UI/Colors");
    // Scrolls to the end first, since choosing is a tap at the button's place on the screen. When
    // number 10 is finished, 0 is next, and its button is at the other end.
    list.SetHorizontalPosition(1);
    game.Frame();
    child.Choose(10);
    ASSERT_EQ(child.Number(), 10);
    child.Use("Bucket");
    game.Run(0.5);
    EXPECT_EQ(child.Number(), 0);
    EXPECT_NEAR(list.HorizontalPosition(), 0, 1e-3f);
}

TEST_F(Boosters, TheLampFliesToAWhiteRegionAmongItsNeighbours) {
    child.Choose(1);
    child.Use("Lamp");
    game.Run(1);
    const Rect region = child.White(1)->Area();
    for (const Vec2 corner : {region.Min(), region.Max()})
        EXPECT_TRUE(Engine::Camera::Main()->Covers(Engine::Camera::Main()->WorldToScreen(corner)));
    EXPECT_LT(Distance(Painter::LabelOf(*child.White(1)), Vec2(640, 360)), 1);
    const auto label = child.White(1)->text;
    EXPECT_LT(label->style.size * label->transform->Scale().y, 1.3f) << "it fits into half of the view";
    child.PaintOne();
    EXPECT_EQ(child.Coloured(), 1);
}

TEST_F(Boosters, TheLampLeadsBackOnceThereIsNothingOfItsNumberLeftToSee) {
    // Either way no region of the number is left in view: 0 is finished, while 3 still has white
    // regions elsewhere. An ortho of 7 is the whole picture, and smaller values are closer.
    for (const int number : {0, 3}) { // the only one, and one of three
        child.Choose(size_t(number));
        child.Use("Lamp");
        game.Run(1);
        ASSERT_LT(child.View().CurrentOrtho(), 4);
        child.PaintOne();
        game.Run(0.4);
        EXPECT_FLOAT_EQ(child.View().CurrentOrtho(), 7) << number;
    }
}

TEST_F(Boosters, TheLampIsKeptWhileARegionOfItsNumberIsBeforeHer) {
    child.Choose(1);
    child.Use("Lamp");
    game.Run(1.5);
    child.Use("Lamp");
    game.Run(0.1);
    EXPECT_EQ(Shown("Lamp"), "2");
    EXPECT_NE(game["/UI/Boosters/Panel/Lamp"].transform->LocalAngles().z, 0) << "it shakes its head";
    // Two drags of 500 pixels each push the region out of view, and only then does the lamp agree
    // to be spent again.
    for (int push = 0; push < 2; ++push) game.Drag({400, 360}, {900, 360});
    child.Use("Lamp");
    EXPECT_EQ(Shown("Lamp"), "1") << "she has moved the view away";
}

TEST_F(Boosters, ASecondTapOnItsButtonLeadsNoToolAway) {
    for (const char* tool : {"Brush", "Bomb"}) {
        SCOPED_TRACE(tool);
        const Engine::Spot button(Text("/UI/Boosters/Panel/", tool).c_str());
        const Transform& place = *game[Text("/", tool)].transform;
        // Counted anew for each tool, as the brush has already coloured regions when the bomb's
        // turn comes.
        const int before = child.Coloured();
        game.Tap(button);
        game.Run(0.15);
        game.Press(button);
        game.Run(0.1);
        EXPECT_EQ(place.Position(), Vec3());
        game.Move({640, 500}); // it slides on to the paper
        game.Frame();
        EXPECT_GT(place.Position().y, 1);
        game.Release();
        // Outlasts both the brush's three seconds and the bomb's fuse, so the first tool is gone
        // before the second is taken.
        game.Run(4);
        EXPECT_GT(child.Coloured(), before);
    }
}

TEST_F(Boosters, TheBrushColoursWhatItTouchesForThreeSeconds) {
    const auto far = Outermost();
    child.Use("Brush");
    child.Use("Bomb");
    EXPECT_EQ(Shown("Bomb"), "3");
    EXPECT_TRUE(IsHeard("magic_loop"));
    EXPECT_FALSE(child.View().InputsEnabled);
    game.Press(Painter::LabelOf(*far));
    game.Run(0.1);
    game.Release();
    EXPECT_TRUE(far->isColoured);

    game.Run(3);
    EXPECT_FALSE(IsHeard("magic_loop"));
    EXPECT_TRUE(child.View().InputsEnabled);
    child.Use("Bomb");
    EXPECT_EQ(Shown("Bomb"), "2");
}

TEST_F(Boosters, TheBrushColoursAllOnAQuickFingersWayButNothingBetweenTwoTouches) {
    // The narrowest region is taken so that points 120 pixels to either side of its label miss it.
    // The tap and the press leave it white although it lies between them; the single move across,
    // 240 pixels with no stop, colours it.
    const auto narrow = std::ranges::min(child.Picture().PuzzleParts, {},
                                         [](const auto& part) { return part->Area().width; });
    const Vec2 way{120, 0}, label = Painter::LabelOf(*narrow);
    child.Use("Brush");
    game.Tap(label - way);
    game.Press(label + way);
    EXPECT_FALSE(narrow->isColoured);
    game.Move(label - way);
    EXPECT_TRUE(narrow->isColoured);
}

TEST_F(Boosters, TheBombColoursOnlyWhereItExplodes) {
    const auto far = Outermost();
    child.Use("Bomb");
    // The bomb starts on the far region and is dragged off to the left edge, which shows that
    // passing over a region does not colour it.
    game.Drag(Painter::LabelOf(*far), {60, 360});
    game.Run(2.6);
    EXPECT_FALSE(game["/Bomb"].IsShown());
    EXPECT_FALSE(far->isColoured);
    EXPECT_GT(child.Coloured(), 0) << "it stays on the paper";

    child.Use("Bomb");
    game.Drag({640, 360}, Painter::LabelOf(*far));
    // The fuse is still burning after 1.5 seconds and has burnt down by 2.6, so the region must
    // change between these two checks.
    game.Run(1.5);
    EXPECT_FALSE(far->isColoured);
    game.Run(1.1);
    EXPECT_TRUE(far->isColoured);
    EXPECT_FALSE(IsHeard("Wick_bomb_2"));
    EXPECT_TRUE(child.View().InputsEnabled);
}

TEST_F(Boosters, ABombIsPlacedWithoutAColourBeingShown) {
    const auto& list = game.Get<Engine::ScrollView>("/UI/Colors");
    const int last = child.Picture().GetNumbersCount() - 1; // its button is out of view
    const Vec2 white = Painter::LabelOf(*child.White(last));
    child.Use("Bomb");
    const float before = list.HorizontalPosition();
    game.Tap(white);
    game.Run(0.5);
    EXPECT_EQ(list.HorizontalPosition(), before);
    // Moves the bomb away before it explodes. The region tapped first has to stay white, because
    // the last tap needs it to show that the list does scroll once no bomb is out.
    game.Tap(Painter::LabelOf(*child.White(2))); // far from there
    game.Run(3);
    game.Tap(white);
    game.Run(0.5);
    EXPECT_NE(list.HorizontalPosition(), before);
}

TEST_F(Boosters, ABombThatFinishesThePictureLeavesTheCameraLocked) {
    child.Choose(0);
    // Painting goes on by itself from number to number, so the last white region belongs to
    // whichever number is chosen at the end.
    child.PaintAllBut(1);
    child.Use("Bomb");
    game.Drag({100, 360}, Painter::LabelOf(*child.White(child.Number())));
    ASSERT_TRUE(game.RunUntil([&] { return child.IsDone(); }, 3));
    game.Run(0.5);
    // An ordinary explosion gives the camera back to her, but here the picture is done and it must
    // stay locked.
    EXPECT_FALSE(child.View().InputsEnabled);
    EXPECT_EQ(Preferences::GetInt("ResourceCount-Diamonds"), 30);
}

TEST_F(Boosters, FinishingThePictureTakesABurningBombAway) {
    child.Choose(0);
    child.PaintAllBut(1);
    child.Use("Bomb");
    child.PaintOne();
    EXPECT_FALSE(game["/Bomb"].IsShown());
    // Polls for 2.8 seconds, longer than the fuse burns, so a bomb that was merely hidden would
    // still be caught by its sound.
    EXPECT_FALSE(game.RunUntil([] { return IsHeard("Wick_bomb_2") || IsHeard("Sight shot"); }, 2.8));
}

TEST_F(Boosters, TheOfferGivesOneOfTheRarestAndComesAgain) {
    const auto isOffered = [&] { return game.Get<Engine::Button>("/UI/Safe/Offer").IsInteractable(); };
    EXPECT_FALSE(game.RunUntil(isOffered, 43));
    ASSERT_TRUE(game.RunUntil(isOffered, 3));
    game.Tap("/UI/Safe/Offer");
    // The second tap comes at once and must give nothing more: the bucket, lowest of all with 1,
    // goes to 2 and not to 3.
    game.Tap("/UI/Safe/Offer");
    EXPECT_EQ(Shown("Bucket"), "2");

    EXPECT_FALSE(game.RunUntil(isOffered, 44));
    ASSERT_TRUE(game.RunUntil(isOffered, 3));
    // Left untouched, the offer goes away again within about ten seconds.
    game.Run(10.1);
    EXPECT_FALSE(isOffered());
}

TEST(AnimationController, OnlyLastingHandlersAreCalledAgain) {
    Play game(R"({ "namespace": "Game.DrawClub.NumbersPainting", "Ball": {
        "WorldSkeleton": { "data": "numbers_painting/bomb" },
        "AnimationController": { "m_SkeletonAnimation": "." } } })");
    auto& ball = game.Get<AnimationController>("Ball");
    std::string heard;
    ball.AddEventToHandler("Explode", {&ball, [&] { heard += "always "; }});
    ball.AddEventToOneUsageHandler("Explode", {&ball, [&] { heard += "once "; }});
    ball.SetAnimation("ExplodeBombEndJump", true, {&ball, [&] { heard += "end "; }});
    // Long enough for the animation to reach its event, end, and reach the event once more, but
    // not to go further. The one-usage handler is gone by the second time, hence a single "once".
    game.Run(1.2);
    EXPECT_EQ(heard, "always once end always ");
}

} // namespace Game::DrawClub::NumbersPainting
