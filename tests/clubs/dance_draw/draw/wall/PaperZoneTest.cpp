#include "WholeClub.h"

#include "clubs/dance_draw/draw/shredder/Shredder.h"
#include "clubs/dance_draw/draw/wall/Sticker.h"
#include "clubs/dance_draw/draw/wall/StickerSources.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "engine/draw/DrawOrder.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/pictures/PostersHolder.h"
#include "foundation/pictures/ScreenshotUtils.h"
#include "framework/audio/AudioController.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location::DrawClub {
namespace {

using Engine::Screen, Engine::Texture;
using ::Poster::Game::Scripts::Game::Poster::PostersHolder;

constexpr Texture::Pixel red{255, 0, 0, 255}, blue{0, 0, 255, 255}, clear{0, 255, 0, 0};
constexpr double cutTime = 2.1, scissorsTime = 7.5; // s

Object& At(std::string_view path) { return *World::FindObject("/Zones/Paper")->Find(path); }
Vec2 PlaceOf(const Object& thing) { return Vec2(thing.transform->Position()); }
int OrderOf(const Object& thing) { return thing.Get<Engine::SortingGroup>()->Order(); }
bool IsSeen(const Object& thing) { return thing.Get<Engine::SpriteRenderer>()->IsEnabled(); }
bool IsHeard(const char* sound) { return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX); }
std::string MoveOf(PersonageController& doll) { return doll.GetBelow<Engine::SkeletonPlayer>()->Playing(); }
auto OnWall() { return At("Wall").Get<ActivityTaker>()->TryToFindActivities(ActivityType::STICKER); }
MashineForPaperController& Shredder() { return *At("Shredder").Get<MashineForPaperController>(); }
auto ShownScraps() {
    return std::ranges::count_if(Shredder().Pices(), [](const auto& scrap) { return scrap->IsActive(); });
}
std::vector<int> SavedIds() {
    PostersHolder::UnloadPostersFromMemory();
    std::vector<int> ids;
    for (const auto& poster : PostersHolder::Posters().Posters) ids.push_back(poster.ID);
    PostersHolder::UnloadPostersFromMemory();
    return ids;
}

std::string Picture(int width, int height, Texture::Pixel color) {
    Engine::Play game;
    return ::Game::Scripts::Utils::ScreenshotUtils::Texture2DToStringBase64(
        *Texture::New(width, height, color));
}
/// Their ids are 0, 1, 2 and so on.
Engine::Opening With(const std::vector<std::string>& pictures, int seed = 7) {
    std::string posters;
    for (size_t id = 0; id < pictures.size(); ++id)
        posters += Text(id ? "," : "", R"({"ID":)", id, R"(,"Base64":")", pictures[id], R"("})");
    return {.store = {{PostersHolder::HOLDER_KEY, Text(R"({"Posters":[)", posters, "]}")}}, .seed = seed};
}

TEST(Posters, GetTheNextIdAndOutliveADamagedText) {
    Engine::Play game;
    Engine::Preferences::SetString(PostersHolder::HOLDER_KEY, "{no list");
    EXPECT_TRUE(SavedIds().empty());
    EXPECT_EQ(Engine::Preferences::GetString("POSTERS_HOLDER.damaged"), "{no list");

    const auto picture = Texture::New(2, 2, red);
    for (int i = 0; i < 3; ++i) PostersHolder::AddPosterToHolder(*picture);
    EXPECT_TRUE(
        Engine::Preferences::GetString("POSTERS_HOLDER").starts_with(R"({"Posters":[{"ID":0,"Base64":")"));
    for (int id : {2, 0, 7}) {
        PostersHolder::RemovePosterFromHolder(id);
        PostersHolder::AddPosterToHolder(*picture);
    }
    EXPECT_EQ(SavedIds(), (std::vector{1, 2, 3, 4}));

    Engine::Preferences::SetString(PostersHolder::HOLDER_KEY,
                                   R"({"Posters":[{"ID":2147483647,"Base64":""}]})");
    PostersHolder::UnloadPostersFromMemory();
    PostersHolder::AddPosterToHolder(*picture);
    EXPECT_EQ(SavedIds(), (std::vector{0, 1}));
}

TEST(Posters, HaveTheColourThatIsMostCommonAndMetFirst) {
    Engine::Play game;
    const std::pair<std::vector<Texture::Pixel>, Texture::Pixel> cases[] = {
        {{red, blue, blue, clear}, blue},
        {{clear, red, blue, clear}, blue}, // a tie: columns come before rows
        {{clear, clear, clear, clear}, {255, 255, 255, 255}}};
    for (const auto& [pixels, expected] : cases) {
        const auto picture = Texture::New(2, 2);
        picture->Pixels() = pixels;
        EXPECT_EQ(Texture::Pixel::Of(StickersGenerator::GetMostCommonColor(*Engine::Sprite::New(picture))),
                  expected);
    }
}

TEST(PaperZone, SavedPostersHangOnTheWallAndOnlyTheShreddedOneIsDeleted) {
    RealClub club(LocationType::DRAW_CLUB, With({Picture(256, 256, red), "?", Picture(1024, 512, blue)}));
    const auto stickers = OnWall();
    ASSERT_EQ(stickers.size(), 2u);
    const Ref<Activity> plain = At("Basket/Inside/Cat").Get<Activity>(), poster = stickers.back();
    EXPECT_EQ(poster->Get<StickerController>()->ID, 2);
    EXPECT_FLOAT_EQ(poster->transform->Scale().x, 0.7f);
    const auto sizeOf = [](const Ref<Activity>& one) {
        return one->Get<StickerController>()->StickerRenderer()->Size();
    };
    EXPECT_LT(Distance(sizeOf(stickers[0]), Vec2(2.56f, 2.56f)), 0.01f);
    EXPECT_LT(Distance(sizeOf(poster), Vec2(3.2f, 1.6f)), 0.01f);
    stickers[0]->transform->SetLocalPosition({-3, 0}); // neither covers the other
    poster->transform->SetLocalPosition({3, 0});

    ASSERT_TRUE(club.Carry(*plain->object, At("Shredder")));
    EXPECT_TRUE(IsHeard("SFX_shredder_work"));
    EXPECT_FALSE(At("Shredder").Get<ActivityTaker>()->IsCanUsed(*poster));
    club.Run(cutTime);
    EXPECT_FALSE(plain);
    EXPECT_EQ(SavedIds(), (std::vector{0, 1, 2}));

    ASSERT_TRUE(club.Carry(*poster->object, At("Shredder")));
    club.Run(cutTime);
    EXPECT_EQ(SavedIds(), (std::vector{0, 1}));
    EXPECT_EQ(ShownScraps(), 6);
    EXPECT_EQ(Texture::Pixel::Of(Shredder().Pices()[5]->Get<Engine::SpriteRenderer>()->color), blue);
}

TEST(PaperZone, WhoComesBackFromThePosterGameSeesTheNewestPoster) {
    const std::vector posters(10, Picture(256, 256, red));
    for (const auto& [width, height] : {std::pair(1024, 768), {1280, 720}, {2340, 1080}}) {
        SCOPED_TRACE(width);
        Screen::Resize(width, height);
        RealClub club(LocationType::DRAW_CLUB, With(posters));
        ASSERT_TRUE(club.EnterGame("/Zones/Paper/Entrance", "Scrapbooking"));
        club.Touch("/Frame/Exit/Safe/Back");
        ASSERT_TRUE(club.RunUntilBack());
        const Object& newest = *OnWall().back()->object;
        EXPECT_EQ(newest.Get<StickerController>()->ID, 9);
        const Rect area = newest.Get<Engine::SpriteRenderer>()->Bounds();
        const auto onScreen = [](Vec2 point) { return Vec2(Engine::Camera::Main()->WorldToScreen(point)); };
        EXPECT_GE(onScreen(area.Min()).x, 0);
        EXPECT_LE(onScreen(area.Max()).x, width);
        EXPECT_FALSE(Engine::PointerDispatcher::IsOverUi(onScreen(area.Center())));
        EXPECT_EQ(World::Find<TouchChecker>()->ThingAt(area.Center()), &newest);
    }
    Screen::Resize(1280, 720);
}

TEST(PaperZone, TenPostersHangSideBySide) {
    const std::vector posters(10, Picture(256, 256, red));
    int covered = 0;
    for (int seed = 1; seed <= 5; ++seed) {
        RealClub club(LocationType::DRAW_CLUB, With(posters, seed));
        for (const auto& poster : OnWall())
            covered += World::Find<TouchChecker>()->ThingAt(PlaceOf(*poster->object)) != poster->object;
    }
    EXPECT_LE(covered, 1);
}

TEST(PaperZone, ASwipeShredsNoPoster) {
    const std::string picture = Picture(256, 256, red);
    for (const float way : {3.f, 5.f, 8.f}) {
        SCOPED_TRACE(way);
        RealClub club(LocationType::DRAW_CLUB, With({picture}));
        Object& poster = *OnWall().front()->object;
        poster.transform->SetLocalPosition({-3.8f, 0}); // as near to the shredder as one hangs
        const Vec2 from = club.InView(poster).screen;
        club.Drag(from, from - Vec2{way * Engine::Camera::Main()->PixelsPerUnit(), 0});
        club.Run(cutTime);
        EXPECT_EQ(SavedIds(), std::vector{0});
    }
}

TEST(PaperZone, ATapOnThePaperRollsIsHeard) {
    RealClub club(LocationType::DRAW_CLUB);
    club.Touch(At("Rolls"));
    EXPECT_TRUE(club.IsHeard("paper"));
}

TEST(PaperZone, APosterHidesNoneOfTheFirstStickers) {
    RealClub club(LocationType::DRAW_CLUB);
    const Vec2 wall = PlaceOf(At("Wall")), reach = Vec2(3.8f, 1.05f) + Vec2(0.9f, 0.9f); // half a poster more
    const auto stickers = World::FindAll<StickerController>();
    EXPECT_EQ(stickers.size(), 4);
    for (const auto& sticker : stickers)
        EXPECT_FALSE(sticker->Get<Engine::SpriteRenderer>()->Bounds().Overlaps(
            Rect::Between(wall - reach, wall + reach)))
            << sticker->object->name;
}

TEST(PaperZone, TheBallEmptiesTheShredderOnceItHasCut) {
    RealClub club(LocationType::DRAW_CLUB);
    club.framesPerSecond = 60; // it comes home more exactly then
    Object& ball = At("Shredder/Ball");
    club.Press(club.InView(ball));
    club.Move(club.InView(At("Basket")));
    EXPECT_FALSE(IsSeen(ball));
    club.Release();

    const Color color = At("Basket/Inside/Cat").Get<StickerController>()->stickerColor;
    ASSERT_TRUE(club.Carry(At("Basket/Inside/Cat"), At("Shredder")));
    club.Run(cutTime);
    const Vec2 home = PlaceOf(ball);
    club.CarryTo(ball, home + Vec2(4, 3));
    EXPECT_EQ(ShownScraps(), 0);
    EXPECT_EQ(Shredder().StickersCounter(), 0);
    EXPECT_EQ(ball.Find("Pieces/1")->Get<Engine::SpriteRenderer>()->color, color);
    EXPECT_TRUE(World::FindObject("/Confetti"));
    club.Run(5);
    EXPECT_FALSE(World::FindObject("/Confetti"));
    EXPECT_FALSE(IsSeen(ball));
    EXPECT_LT(Distance(PlaceOf(ball), home), 0.01f);
}

TEST(PaperZone, AFullShredderRecoloursAndGivesBackWhatIsNoSticker) {
    RealClub club(LocationType::DRAW_CLUB);
    for (int cut = 0; cut < 10; ++cut) Shredder().ActivatePices();
    Shredder().SetCuttedPaperColor({1, 0, 0, 1});
    Shredder().ActivatePices();
    EXPECT_EQ(std::ranges::count_if(Shredder().Pices(),
                                    [](const Ref<Object>& scrap) {
                                        return scrap->Get<Engine::SpriteRenderer>()->color.g == 0;
                                    }),
              3);

    Object& pencil = At("Stand/Pencil");
    At("Shredder").Get<ActivityTaker>()->SetActivity(*pencil.Get<Activity>());
    EXPECT_FALSE(Shredder().CuttingInProcess());
    EXPECT_EQ(pencil.Parent(), &At("Stand"));
}

TEST(PaperZone, StickersStayWithinWallAndBasket) {
    RealClub club(LocationType::DRAW_CLUB);
    Object& star = At("Basket/Inside/Star");
    club.CarryTo(star, PlaceOf(At("Wall")) + Vec2(-4.6f, -2));
    EXPECT_TRUE(IsHeard("SFX_put_poster"));
    EXPECT_LT(Distance(PlaceOf(star), PlaceOf(At("Wall")) + Vec2(-3.8f, -1.05f)), 0.01f);
    EXPECT_EQ(OrderOf(star), -3010);

    ASSERT_TRUE(club.Carry(star, At("Basket")));
    EXPECT_EQ(OrderOf(star), 0);
    EXPECT_EQ(star.Get<Engine::SpriteRenderer>()->mask, Engine::MaskInteraction::VisibleOutside);
    club.Run(2);
    ASSERT_TRUE(club.Carry(star, At("Wall")));
    EXPECT_EQ(star.Get<Engine::SpriteRenderer>()->mask, Engine::MaskInteraction::None);
}

TEST(PaperZone, AStickerThatIsFlungOutOfHerHandSticksWhereTheFingerWas) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Object& star = At("Basket/Inside/Star");
    const Vec2 spot = PlaceOf(At("Wall")) + Vec2{1, 0};
    auto& ana = club.Bring(spot.x + 4);
    ASSERT_TRUE(club.Carry(star, ana));
    club.LookAt(spot);
    const Vec2 from = club.InView(star).screen, to = Engine::Camera::Main()->WorldToScreen(spot);
    club.Press(from);
    for (int part = 1; part <= 4; ++part) club.Move(from + (to - from) * (float(part) / 4));
    club.Release();
    EXPECT_LT(Distance(PlaceOf(star), spot), 0.1f);
}

TEST(PaperZone, TheBasketHoldsAToyWithASoundOfItsOwn) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Object& coil = *World::FindObject("/Zones/Workshop/Coils/Things/Red");
    ASSERT_TRUE(club.Carry(coil, At("Basket")));
    EXPECT_TRUE(club.IsHeard("SFX_put_toy_to_basket_to_VUB"));
    EXPECT_FALSE(club.IsHeard("SFX_put_poster"));
    club.Run(3);
    EXPECT_LT(Distance(PlaceOf(coil), PlaceOf(At("Basket/Inside"))), 0.7f);
}

TEST(PaperZone, AStickerComesBackFromADollAsItWas) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Object& cat = At("Basket/Inside/Cat");
    const Vec2 home = PlaceOf(cat);
    auto& ana = club.Bring(PlaceOf(At("Rolls")).x);
    ASSERT_TRUE(club.Carry(cat, ana));
    club.Run(5);
    club.CarryTo(ana, {PlaceOf(At("Table")).x, -4});
    club.Run(2);
    EXPECT_LT(Distance(PlaceOf(cat), home), 0.01f);
    EXPECT_EQ(OrderOf(cat), 0);
    EXPECT_NEAR(cat.transform->Scale().x, 1, 0.01f);
}

TEST(PaperZone, APostersWordsCanBeReadInTheHandOfWhoLooksToTheRightToo) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Object& cat = At("Basket/Inside/Cat");
    auto& ana = club.Bring(PlaceOf(At("Rolls")).x);
    ASSERT_TRUE(club.Carry(cat, ana));
    for (const bool looksRight : {true, false}) {
        ana.movementController->Rotate(looksRight);
        club.Run(0.5);
        const bool isTurned = cat.transform->ToWorld({1, 0}).x < PlaceOf(cat).x;
        EXPECT_EQ(isTurned, looksRight);
        EXPECT_EQ(cat.Get<Engine::SpriteRenderer>()->mirrored, isTurned);
    }
}

TEST(PaperZone, AFramedPictureGoesBackToWhereItWasTakenFrom) {
    RealClub club(LocationType::DRAW_CLUB);
    Object &house = At("MiddleHook/Point/House"), &boat = At("LeftHook/Point/Boat");
    ASSERT_TRUE(club.Carry(house, At("Wall")));
    const Vec2 onWall = PlaceOf(house);
    club.CarryTo(house, {onWall.x, -4.5f});
    club.Run(1);
    EXPECT_LT(Distance(PlaceOf(house), onWall), 0.01f);

    ASSERT_TRUE(club.Carry(house, At("MiddleHook")));
    auto& ana = club.Bring(At("Stand"));
    EXPECT_FALSE(club.Carry(house, ana));
    club.Run(1);
    EXPECT_LT(Distance(PlaceOf(house), PlaceOf(At("MiddleHook"))), 0.01f);
    EXPECT_EQ(OrderOf(house), -3011);
    EXPECT_FALSE(club.Carry(boat, At("MiddleHook")));
}

TEST(PaperZone, AStickerOnAFramedPictureIsSeenAndCanBeTakenAgain) {
    for (const bool isFrameLast : {false, true}) {
        SCOPED_TRACE(isFrameLast);
        RealClub club(LocationType::DRAW_CLUB);
        Object &house = At("MiddleHook/Point/House"), &star = At("Basket/Inside/Star");
        for (Object* thing : {isFrameLast ? &star : &house, isFrameLast ? &house : &star})
            ASSERT_TRUE(club.Carry(*thing, At("Wall")));
        EXPECT_LT(Distance(PlaceOf(house), PlaceOf(star)), 1);
        EXPECT_GT(Engine::DrawOrder::PlaceOf(star), Engine::DrawOrder::PlaceOf(house));
        club.Run(0.5);
        club.CarryTo(star, PlaceOf(At("Wall")) + Vec2{-3, 0});
        EXPECT_GT(Distance(PlaceOf(house), PlaceOf(star)), 2);
    }
}

TEST(PaperZone, ADollUsesEachToolAndGivesItBack) {
    struct Case {
        const char *tool, *place, *move;
        size_t newStickers;
    };
    for (const Case& one :
         {Case{"Table/Scissors", nullptr, "cut_scissors", 1}, Case{"Table/Meter", nullptr, "meter", 0},
          Case{"Stand/Pencil", "Desk", "drawing_table", 0}})
        for (const bool isTakenAway : {false, true}) {
            SCOPED_TRACE(Text(one.tool, isTakenAway ? ", taken away" : ""));
            RealClub club(LocationType::DRAW_CLUB);
            Object& tool = At(one.tool);
            const Vec2 home = PlaceOf(tool);
            auto& ana = club.Bring(PlaceOf(At("Rolls")).x);
            ASSERT_TRUE(club.Carry(tool, ana));
            if (one.place) ASSERT_TRUE(club.Carry(ana, At(one.place)));
            club.Run(1);
            EXPECT_EQ(MoveOf(ana), one.move);
            EXPECT_FALSE(IsSeen(tool));
            if (isTakenAway) club.CarryTo(ana, {PlaceOf(At("Table")).x, -4});
            club.Run(scissorsTime + 4);
            EXPECT_TRUE(IsSeen(tool));
            EXPECT_LT(Distance(PlaceOf(tool), home), 0.01f);
            ASSERT_EQ(OnWall().size(), isTakenAway ? 0 : one.newStickers);
            for (const auto& sticker : OnWall()) {
                EXPECT_EQ(sticker->Get<StickerController>()->ID, StickerController::noPoster);
                EXPECT_EQ(OrderOf(*sticker->object), -3010);
            }
        }
}

TEST(PaperZone, AFingerTakesThePencilFromHerHand) {
    ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Object& pencil = At("Stand/Pencil");
    auto& ana = club.Bring(PlaceOf(At("Rolls")).x);
    ASSERT_TRUE(club.Carry(pencil, ana));
    club.Run(1);
    const Vec2 middle = pencil.transform->ToWorld(pencil.Get<Engine::Collider>()->Offset());
    const Vec2 grip = Engine::Camera::Main()->WorldToScreen(middle);
    club.Press(grip);
    club.Move(grip + Vec2{0, 60});
    EXPECT_TRUE(pencil.Get<MovableActivity>()->isThisObject);
    EXPECT_FALSE(ana.IsOnDraging());
}

TEST(PaperZone, WishesForScissorsAndDeskArePaidOnce) {
    for (const std::string goal : {"Table/Scissors", "Desk"}) {
        SCOPED_TRACE(goal);
        Wishing club(LocationType::DRAW_CLUB, "/Zones/Paper/" + goal);
        const int before = club.Diamonds();
        club.Grant();
        if (goal == "Desk") { // she sits and waits for it
            club.Run(2);
            ASSERT_TRUE(club.Carry(At("Stand/Pencil"), club.ana));
        }
        club.Run(16);
        EXPECT_EQ(club.Diamonds() - before, PersonageController::wishReward);
        EXPECT_FALSE(club.ana.isStartActivity);
        EXPECT_EQ(OnWall().size(), goal == "Desk" ? 0u : 1u);
    }
}

} // namespace
} // namespace Location::DrawClub
