#include "RealClub.h"

#include "engine/device/Preferences.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/ActivityTaker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::RurerEdar {
namespace {

constexpr const char* photoKey = "DanceClubPhoto";
constexpr double printTime = 4.1; // s

Object& At(std::string_view path) { return *World::FindObject("/Zones/Studio")->Find(path); }
Engine::SpriteRenderer& Picture(std::string_view path) { return *At(path).Get<Engine::SpriteRenderer>(); }
Vec2 PlaceOf(const Object& thing) { return Vec2(thing.transform->Position()); }

/// Taps it a little above its foot.
void TapOn(RealClub& club, std::string_view path, float height = 2.6f) {
    const Vec2 point = PlaceOf(At(path)) + Vec2(0, height);
    club.LookAt(point);
    club.Run(0.1);
    club.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(Vec3(point))));
}

class Studio : public testing::Test {
protected:
    Ref<Engine::Sprite> TakePhoto() {
        TapOn(club, "Camera");
        club.Run(1.2);
        return Picture("Screen/Photo").sprite;
    }
    void Print() {
        TapOn(club, "Printer");
        club.Run(printTime);
    }
    bool CanTakeSheet() const { return sheet.Get<Engine::Collider>()->IsShown(); }

    RealClub club{LocationType::DANCE_CLUB};
    Object& sheet = At("Printer/Slot/Sheet");
};

TEST_F(Studio, EachTapFlashesForAFrameButPhotosAreASecondApart) {
    auto flashes = [&] {
        TapOn(club, "Camera");
        int frames = 0;
        for (int i = 0; i < 10; ++i, club.Frame()) frames += Picture("Corner/Flash").IsShown();
        return frames;
    };
    EXPECT_FALSE(Picture("Screen/Photo").sprite);
    EXPECT_EQ(flashes(), 1);
    const auto first = Picture("Screen/Photo").sprite;
    ASSERT_TRUE(first);
    EXPECT_EQ(flashes(), 1);
    EXPECT_EQ(Picture("Screen/Photo").sprite, first);
    club.Run(1);
    EXPECT_NE(TakePhoto(), first);
}

TEST_F(Studio, WhoDrumsSeesThreeFlashesASecond) {
    const std::pair camera{"Camera", 2.6f}, backdrop{"Corner", 4.5f};
    for (const auto& things : {std::vector{camera}, {backdrop}, {camera, backdrop}}) {
        float flashes = 0;
        size_t taps = 0;
        for (const double end = club.Played() + 2.9; club.Played() < end; ++taps) {
            const auto before = Picture("Corner/Wall").sprite;
            const auto& [thing, height] = things[taps % things.size()];
            TapOn(club, thing, height);
            if (Picture("Corner/Flash").IsShown()) ++flashes;
            if (Picture("Corner/Wall").sprite != before) flashes += 0.5f; // there and back is one
        }
        EXPECT_LE(flashes, 9);
        EXPECT_GE(flashes, 0.3 * double(taps)) << "but taps aren't all lost";
        club.Run(1);
    }
}

TEST_F(Studio, TheBackdropAnswersThoughAnotherChildDrumsOnTheCamera) {
    for (int flashes = 0; flashes < 3; ++flashes) TapOn(club, "Camera");
    const auto before = Picture("Corner/Wall").sprite;
    TapOn(club, "Corner", 4.5f);
    EXPECT_EQ(Picture("Corner/Wall").sprite, before) << "or the drumming is too slow to tell";
    club.Run(1);
    EXPECT_NE(Picture("Corner/Wall").sprite, before);
}

TEST_F(Studio, ThePhotoShowsWhoPosesAndSheIsFreeAfterwards) {
    const auto empty = TakePhoto()->GetTexture()->Pixels();
    for (const char* place : {"Corner/Left", "Corner/Right"}) {
        auto& doll = club.Bring(At("Camera"));
        ASSERT_TRUE(club.Carry(doll, At(place)));
        club.Run(1.5);
        EXPECT_TRUE(club.MoveOf(doll).starts_with("posing_foto")) << club.MoveOf(doll);
        const auto with = TakePhoto()->GetTexture()->Pixels();
        size_t changed = 0;
        for (size_t i = 0; i < with.size(); ++i) changed += with[i] != empty[i];
        EXPECT_GT(changed, with.size() / 20);
        EXPECT_TRUE(club.RunUntil([&] { return !doll.IsOnTaker(); }));
    }
}

TEST_F(Studio, AWishedPhotoShootPaysOnceAlsoAfterSheWasTakenOff) {
    Object& place = At("Corner/Left");
    auto& doll = club.Bring(At("Camera"));
    ASSERT_TRUE(club.Carry(doll, place));
    club.Run(1);
    club.CarryTo(doll, PlaceOf(At("Printer")) + Vec2(0, -1));
    club.Run(1);
    const int before = club.Diamonds();
    club.LookAt(PlaceOf(At("Camera"))); // a pan with her in the hand would cross the zone's border
    doll.wishController->SetWishedTaker(*place.Get<ActivityTaker>());
    ASSERT_TRUE(club.Carry(doll, place));
    club.Run(30);
    EXPECT_FALSE(doll.IsOnTaker());
    EXPECT_EQ(club.Diamonds(), before + PersonageController::wishReward);
}

TEST(StudioPhoto, IsThereTheNextDayAndADamagedOneCostsOnlyItself) {
    std::string saved;
    {
        RealClub club(LocationType::DANCE_CLUB);
        TapOn(club, "Camera");
        club.Run(0.2);
        saved = Engine::Preferences::GetString(photoKey);
    }
    for (const std::string& stored : {saved, saved.substr(0, 400), std::string("no picture!")}) {
        RealClub club(LocationType::DANCE_CLUB, {.store = {{photoKey, stored}}});
        EXPECT_EQ(bool(Picture("Screen/Photo").sprite), stored == saved);
        TapOn(club, "Camera");
        club.Run(0.2);
        EXPECT_TRUE(Picture("Screen/Photo").sprite);
    }
}

TEST_F(Studio, EachFrameKeepsThePhotoThatWasPrintedForIt) {
    std::map<std::string, const Engine::Sprite*> framed;
    for (const std::string frame : {"GoldFrame", "PinkFrame", "GreenFrame"}) {
        TapOn(club, "Corner", 4.5f);
        framed[frame] = TakePhoto().Get();
        TapOn(club, "Printer");
        EXPECT_TRUE(RealClub::IsHeard("SFX_printing_photo"));
        TakePhoto();
        TapOn(club, "Printer"); // busy: the sheet keeps its photo
        EXPECT_FALSE(CanTakeSheet());
        club.Run(printTime);
        club.Carry(sheet, At(frame));
        EXPECT_FALSE(Picture("Printer/Slot/Sheet/InSlot").IsShown());
        club.Run(0.5);
        EXPECT_FALSE(CanTakeSheet());
        EXPECT_TRUE(Picture("Printer/Slot/Sheet/InSlot").IsShown());
    }
    for (const auto& [frame, photo] : framed) EXPECT_EQ(Picture(frame + "/Photo").sprite.Get(), photo);
}

TEST_F(Studio, WithoutAPhotoThePrinterOnlySoundsAndTheFirstPhotoComesOut) {
    TapOn(club, "Printer");
    EXPECT_TRUE(RealClub::IsHeard("SFX_printing_photo"));
    club.Run(printTime);
    EXPECT_FALSE(CanTakeSheet());
    const auto photo = TakePhoto();
    Print();
    EXPECT_TRUE(CanTakeSheet());
    EXPECT_EQ(Picture("Printer/Slot/Sheet/Photo").sprite, photo);
}

TEST_F(Studio, ASheetThatIsNotFramedComesBackToTheSlot) {
    TakePhoto();
    Print();
    const Vec2 slot = PlaceOf(sheet);
    const auto isBack = [&] {
        club.Run(1);
        return Distance(PlaceOf(sheet), slot) < 0.01f && CanTakeSheet();
    };
    club.CarryTo(sheet, slot + Vec2(-4, 3));
    EXPECT_TRUE(isBack()) << "from nowhere";

    club.Drag(sheet, At("Corner/Left"));
    club.Frame();
    club.Tap(sheet);
    EXPECT_TRUE(isBack()) << "caught on its way";

    club.Carry(sheet, club.Bring(At("Camera")));
    EXPECT_TRUE(isBack()) << "from a doll";
}

TEST_F(Studio, BackdropsComeInPairsAndGoRound) {
    const int warnings = Log::Counted().warnings;
    for (const std::string pair : {"0", "1", "2", "3", "", "1", "2"}) {
        club.Run(0.1);
        TapOn(club, "Corner", 4.5f);
        EXPECT_EQ(Picture("Corner/Wall").sprite->Name(), pair.empty() ? "backdrop_wall" : pair);
        EXPECT_EQ(Picture("Corner/Floor").sprite->Name(), pair.empty() ? "backdrop_floor" : pair);
    }
    EXPECT_EQ(Log::Counted().warnings, warnings);
}

TEST_F(Studio, TheProjectorIsSwitchedByTapsAndDiscsBringItsPictures) {
    Object& disc = At("Cinema/Trolley/Green");
    const Vec2 home = PlaceOf(disc);
    bool isOn = false;
    for (const char* film : {"film_dino", "film_whale", "film_snow", "film_star", "film_dino"}) {
        TapOn(club, "Cinema/Trolley/Projector", 0.6f);
        isOn = !isOn;
        club.Carry(disc, At("Cinema/Trolley/Projector"));
        club.Run(0.5);
        EXPECT_EQ(Picture("Cinema/Screen/Film").sprite->Name(), film);
        EXPECT_EQ(Picture("Cinema/Screen/Film").IsShown(), isOn);
        EXPECT_EQ(Picture("Cinema/Beam").IsShown(), isOn);
        EXPECT_EQ(RealClub::IsHeard("SFX_projector_loop"), isOn);
        EXPECT_LT(Distance(PlaceOf(disc), home), 0.01f);
    }
    club.Carry(disc, club.Bring(At("Cinema")));
    EXPECT_TRUE(club.RunUntil([&] { return Distance(PlaceOf(disc), home) < 0.01f; }))
        << "a doll gives it back";
}

TEST_F(Studio, ADollWithTheMicrophoneGivesAnInterview) {
    auto& doll = club.Bring(At("Cinema"));
    Object& microphone = At("Interview/Table/Microphone");
    const Vec2 home = PlaceOf(microphone);
    ASSERT_TRUE(club.Carry(doll, At("Interview/Chair")));
    club.Run(2);
    ASSERT_TRUE(club.Carry(microphone, doll));
    club.Run(1);
    EXPECT_EQ(club.MoveOf(doll), "sits_speaks_microphone");
    EXPECT_TRUE(Picture("Interview/Camera/View").IsShown());
    EXPECT_TRUE(club.RunUntil([&] { return !doll.IsOnTaker(); }));
    club.Run(1);
    EXPECT_FALSE(Picture("Interview/Camera/View").IsShown());
    EXPECT_LT(Distance(PlaceOf(microphone), home), 0.01f);
}

} // namespace
} // namespace Location::RurerEdar
