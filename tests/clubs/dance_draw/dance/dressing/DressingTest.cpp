#include "RealClub.h"
#include "characters/looks/SkinController.h"
#include "clubs/dance_draw/dance/dressing/AnimatedDoor.h"
#include "clubs/dance_draw/dance/dressing/Wigs.h"
#include "foundation/records/SaveSystem.h"
#include "location/life/things/outfits/OutfitVariantController.h"
#include "location/life/wishes/PersonageWishController.h"

#include <set>

namespace Location::RurerEdar {
namespace {

using namespace Game::Scripts::CharactersModule;
using OwnDolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

struct Dressing : ClubWithoutWishes {
    Dressing() : ClubWithoutWishes(LocationType::DANCE_CLUB) {}

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Dressing/" + path); }
    static bool IsSeen(Object& thing) { return thing.GetBelow<Engine::SpriteRenderer>()->IsShown(); }
    static std::string Worn(PersonageController& doll, Slot slot) {
        return doll.skinsController->Skin()->GetSkinNameInSlot(slot);
    }
    static std::vector<OutfitVariant> Shown(Object& outfit) {
        return outfit.Get<OutfitVariantController>()->GetVariantForPersonage();
    }
};

TEST(Wigs, SheGetsTheStyleThatWasCarriedAndTheStandShowsAnother) {
    Dressing club;
    auto& ana = club.Bring(-60);
    std::set<std::string> worn;
    for (const char* name : {"Wig1", "Wig2", "Wig3", "Wig1", "Wig1", "Wig2"}) {
        Object& wig = club.At(Text("WigStand/", name));
        const Vec3 home = wig.transform->Position();
        const OutfitVariant carried = wig.Get<WigController>()->outfitVariant;
        EXPECT_FALSE(carried.sprite->IsStandIn());
        club.Carry(wig, ana);
        club.Run(1);
        EXPECT_EQ(club.Worn(ana, Slot::Hair), carried.skinName);
        EXPECT_TRUE(worn.insert(carried.skinName).second) << "no style comes twice so soon";
        EXPECT_TRUE(club.IsSeen(wig));
        EXPECT_LT(Distance(wig.transform->Position(), home), 0.01f);
        EXPECT_FALSE(ana.isStartActivity);
    }
}

TEST(Wigs, HerPortraitWearsTheStyleToo) {
    Dressing club;
    auto& ana = club.Bring(-60);
    club.Frame();
    const Object& portrait = club["/Club/UI/Arrows/Portrait"];
    const auto before = club.PicturesOf(portrait);
    club.Carry(club.At("WigStand/Wig1"), ana);
    club.Run(0.1);
    EXPECT_NE(club.PicturesOf(portrait), before);
}

TEST(Wigs, HerOwnHairIsKeptThroughNewClothesAndTheFittingRoom) {
    Dressing club;
    auto& ana = club.Bring(-60);
    const int id = ana.GetSkinIndex();
    const auto stored = [&](Slot slot) {
        return SkinNameFor(OwnDolls::Load(LocationType::DANCE_CLUB).GetSkinByID(id)->GetSkinNameInSlot(slot),
                           StandingPose::Front);
    };
    const std::string hair = stored(Slot::Hair), dress = stored(Slot::Dress);
    club.Carry(club.At("WigStand/Wig1"), ana);
    club.Run(1);
    club.Carry(club.At("Mannequin1/Outfit"), ana);
    club.Run(1);
    EXPECT_NE(stored(Slot::Dress), dress);
    EXPECT_EQ(stored(Slot::Hair), hair);
    EXPECT_NE(SkinNameFor(club.Worn(ana, Slot::Hair), StandingPose::Front), hair);

    ASSERT_TRUE(club.EnterGame(ana, club.At("Entrance"), "FittingScene"));
    EXPECT_EQ(World::Find<SkinController>()->Skin()->GetSkinNameInSlot(Slot::Hair), hair);
    club.Run(10);
    club.Touch("/UI/Done");
    ASSERT_TRUE(club.RunUntilBack());
    EXPECT_EQ(stored(Slot::Hair), hair);
}

TEST(Wigs, OneThatIsDroppedOnNobodyKeepsItsStyle) {
    Dressing club;
    auto& ana = club.Bring(-60);
    Object& wig = club.At("WigStand/Wig1");
    club.Carry(wig, ana);
    club.Run(1);
    const std::string style = wig.Get<WigController>()->outfitVariant.skinName;
    club.CarryTo(wig, {-57, 4});
    club.Run(1);
    EXPECT_EQ(wig.Get<WigController>()->outfitVariant.skinName, style);
}

TEST(Wigs, ABoughtDollKeepsHerHairAndTheWigItsStyle) {
    Dressing club;
    auto& master = club.Bring(-60, Character::Vera);
    Object& wig = club.At("WigStand/Wig1");
    const Vec3 home = wig.transform->Position();
    const std::string style = wig.Get<WigController>()->outfitVariant.skinName;
    EXPECT_FALSE(club.Carry(wig, master));
    club.Run(1);
    EXPECT_EQ(wig.Get<WigController>()->outfitVariant.skinName, style);
    EXPECT_LT(Distance(wig.transform->Position(), home), 0.01f);
    EXPECT_TRUE(club.IsSeen(wig));
}

TEST(Wigs, StylesOfOneNameDoNotHangTheStand) {
    Engine::Play game(
        R"({ "namespace": "Location.RurerEdar", "Stand": { "WigController": {}, "WigsController": {
        "wigControllers": ["."], "OutfitWigData": [{ "skinName": "a" }, { "skinName": "a" }, { "skinName": "b" }] } } })");
    game.Frame();
    auto& wig = game.Get<WigController>("Stand");
    for (int round = 0; round < 5; ++round) {
        const std::string first = wig.outfitVariant.skinName;
        wig.PostEvent();
        EXPECT_NE(wig.outfitVariant.skinName, first);
        wig.PostEvent();
    }
}

TEST(Mannequins, SheWearsWhatWasShownAndHerWishIsPaidOnce) {
    for (const char* name : {"Mannequin1/Outfit", "Mannequin2/Outfit", "Shoes/Stand/Outfit"}) {
        SCOPED_TRACE(name);
        Dressing club;
        Object& outfit = club.At(name);
        auto& ana = club.Bring(-63);
        const auto shown = club.Shown(outfit);
        const int before = club.Diamonds();
        ASSERT_FALSE(shown.empty());
        ana.wishController->SetWishedActivity(*outfit.Get<Activity>());
        club.Carry(outfit, ana);
        club.Run(4);
        const std::string looks = Engine::ToJson(*ana.skinsController->Skin());
        for (const OutfitVariant& piece : shown) EXPECT_NE(looks.find(piece.skinName), looks.npos);
        EXPECT_NE(club.Shown(outfit)[0].skinName, shown[0].skinName);
        EXPECT_EQ(club.Diamonds(), before + 5);
        EXPECT_FALSE(ana.isStartActivity);
    }
}

TEST(ShoesBox, EveryTapBringsOutAnotherPair) {
    Dressing club;
    Object& shoes = club.At("Shoes/Stand/Outfit");
    for (int taps = 0; taps < 3; ++taps) {
        const auto before = club.Shown(shoes).at(0).sprite;
        club.Touch(club.At("Shoes/Box"));
        EXPECT_TRUE(club.IsHeard("SFX_change_shoes"));
        EXPECT_NE(shoes.GetBelow<Engine::SpriteRenderer>()->sprite, before);
        EXPECT_EQ(shoes.GetBelow<Engine::SpriteRenderer>()->sprite, club.Shown(shoes).at(0).sprite);
    }
}

TEST(Hanger, SlidesOnlyAlongItsRail) {
    Dressing club;
    Object& hanger = club.At("Rack/Rail/Hanger4");
    const Vec2 middle = club.At("Rack/Rail").transform->Position();
    for (const auto [pulled, stays] : {std::pair{4.f, 1.55f}, {0.4f, 0.4f}, {-3.f, -1.55f}}) {
        club.CarryTo(hanger, middle + Vec2{pulled, -4});
        club.Run(1);
        EXPECT_NEAR(hanger.transform->LocalPosition().x, stays, 0.05f);
        EXPECT_NEAR(hanger.transform->Position().y, middle.y, 0.001f);
    }
}

TEST(Wigs, EachStyleComesOnceBeforeAnyComesAgain) {
    Dressing club;
    std::set<std::string> seen;
    for (const auto& wig : World::FindAll<WigController>()) seen.insert(wig->outfitVariant.skinName);
    WigController& wig = *club.At("WigStand/Wig1").Get<WigController>();
    constexpr size_t styles = 15;
    for (size_t given = seen.size(); given < styles; ++given) {
        wig.PostEvent();
        seen.insert(wig.outfitVariant.skinName);
    }
    EXPECT_EQ(seen.size(), styles);
}

TEST(StarDoor, OpensAndShutsByTaps) {
    Dressing club;
    const auto width = [&] { return club.At("Door/Left").transform->Scale().x; };
    club.Touch(club.At("Door"));
    EXPECT_TRUE(club.IsHeard("SFX_elevator_door_open"));
    club.Run(1.5f);
    EXPECT_LT(width(), 0.2f);
    club.At("Door").Get<AnimatedDoorActivity>()->OnAction();
    club.Run(0.1f);
    EXPECT_LT(width(), 0.2f) << "an open door does not open again";
    club.Touch(club.At("Door"));
    EXPECT_TRUE(club.IsHeard("SFX_elevator_door_close"));
    club.Run(1.5f);
    EXPECT_NEAR(width(), 1, 0.01f);
}

TEST(Powder, IsUsedAndComesBackAndPaysOnlyAWish) {
    Dressing club;
    auto& ana = club.Bring(-57);
    Object& powder = club.At("Vanity/Powder");
    const Vec3 home = powder.transform->Position();
    for (const bool isWished : {false, true, false}) {
        const int before = club.Diamonds();
        if (isWished) ana.wishController->SetWishedActivity(*powder.Get<Activity>());
        ASSERT_TRUE(club.Carry(powder, ana));
        EXPECT_TRUE(club.IsHeard("SFX_powder_to_VUB"));
        EXPECT_FALSE(club.IsSeen(powder));
        EXPECT_TRUE(club.RunUntil([&] { return !ana.isStartActivity; }, 12));
        club.Run(3);
        EXPECT_TRUE(club.IsSeen(powder));
        EXPECT_LT(Distance(powder.transform->Position(), home), 0.01f);
        EXPECT_EQ(club.Diamonds(), before + (isWished ? 5 : 0));
    }
}

TEST(DressingPlaces, TakeHerAgainAfterSheWasTakenOff) {
    Dressing club;
    auto& ana = club.Bring(-63);
    for (const char* place : {"Vanity", "Pouf", "Vanity", "Pouf"}) {
        ASSERT_TRUE(club.Carry(ana, club.At(place))) << place;
        club.Run(1);
        club.CarryTo(ana, {-65, -3.5f});
        club.Run(1);
        EXPECT_FALSE(ana.IsOnTaker());
    }
}

} // namespace
} // namespace Location::RurerEdar
