#include "RealClub.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/dolls/MasterDolls.h"
#include "characters/looks/SkinController.h"
#include "characters/looks/SkinVariantSetter.h"
#include "engine/draw/Display.h"
#include "engine/skeleton/UiSkeleton.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "engine/ui/Control.h"
#include "foundation/economy/ResourceView.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/Aim.h"
#include "location/core/StationaryActivity.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/panel/CharactersUI.h"
#include "location/life/rewards/balls/BallController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "metagame/tutorials/Step.h"

namespace Location {
namespace {

using Engine::Camera, Engine::Spot;
using Game::BottomPanel::LoadDollManager;
using Game::Characters_UI::Scripts::CharacterContainer, Game::Characters_UI::Scripts::CharacterKiller;
using Game::Characters_UI::Scripts::CharactersUI, Game::Characters_UI::Scripts::Panel;

Vec2 OnScreen(const PersonageController& doll, float height) {
    return Camera::Main()->WorldToScreen(doll.transform->Position() + Vec3{0, height});
}
float ViewX() { return Camera::Main()->transform->Position().x; }

/// What a child's fingers do in the sport club, with one doll of her own.
struct Handling : testing::Test {
    RealClub club{LocationType::SPORT_CLUB, {.store = {{"ResourceCount-Diamonds", 100}}}};
    PersonageController& ana = club.Bring(-26);

    void OpenPanel() {
        World::Find<Panel>()->ShowPanel();
        club.Run(1.5);
    }
    /// Puts her into the panel.
    CharacterContainer& Card() {
        auto& card = World::Find<LoadDollManager>()->CreateNewCharacter(Character::Avatar,
                                                                        *ana.skinsController->Skin());
        club.Drag(OnScreen(ana, 2), {640, 40});
        club.Run(1.5);
        return card;
    }
    void Pull() {
        club.Drag({1100, 560}, {300, 560});
        club.Run(1);
    }
};

TEST_F(Handling, OnlyADragDownSendsADollIntoThePanel) {
    ana.transform->SetPosition({-24, -5.5f}); // no diamond lies before her shoes
    for (const Vec2 slip : {Vec2{0, 0}, Vec2{6, -12}, Vec2{120, 0}}) {
        const Vec2 shoe = OnScreen(ana, 0.2f);
        club.Drag(shoe, shoe + slip);
        club.Run(0.5);
        ASSERT_EQ(club.Dolls().size(), 1u) << slip.x;
        EXPECT_TRUE(World::Find<Panel>()->IsHidden());
    }
    const Vec2 shoe = OnScreen(ana, 0.2f);
    club.Press(shoe);
    club.Move({shoe.x, 10}); // a quick pull counts whole
    club.Release();
    EXPECT_TRUE(club.Dolls().empty());
}

TEST_F(Handling, AFingerThatAimsLowPutsHerOnTheFloor) {
    for (const auto& [width, height] : {std::pair(1280, 720), {1024, 768}, {2340, 1080}}) {
        Engine::Display::Resize(width, height);
        club.Run(0.3);
        const Vec2 head = OnScreen(ana, 3);
        club.Drag(head, {head.x, 0.1f * float(height)});
        EXPECT_EQ(club.Dolls().size(), 1u) << width;
    }
    Engine::Display::Resize(1280, 720);
}

TEST_F(Handling, AFingerOnTheMatIsNotOverThePanel) {
    const Vec2 mat = club["/Zones/Tennis/Entrance"].transform->Position();
    club.CarryTo(ana, mat);
    EXPECT_TRUE(ana.IsOnTaker());
}

TEST_F(Handling, TwoTapsOnTheDollsButtonAreOneWish) {
    for (const bool isHidden : {false, true}) {
        club.Touch("/Club/UI/Toggle");
        club.Run(0.3);
        club.Touch("/Club/UI/Toggle");
        club.Run(1);
        EXPECT_EQ(World::Find<Panel>()->IsHidden(), isHidden);
    }
}

TEST_F(Handling, TheDollOfPaperAtAnEntranceHopsAtATap) {
    const Object& sign = club["/Zones/Fitting/Entrance/Sign"];
    const float before = sign.transform->Scale().y;
    club.Touch("/Zones/Fitting/Entrance/Sign");
    club.Run(0.1);
    EXPECT_NE(sign.transform->Scale().y, before);
}

TEST_F(Handling, ADoubleTapOnACardDoesNotAskToRemoveHer) {
    const Spot middle(*Card().object);
    for (const Vec2 beside : {Vec2{0, 0}, Vec2{18, 18}, Vec2{20, 45}, Vec2{45, 20}}) {
        club.Tap(middle.screen + beside);
        club.Run(0.1);
        club.Tap(middle.screen + beside);
        ASSERT_FALSE(World::Find<CharacterKiller>()->IsAsking()) << beside.x << " " << beside.y;
    }
    club.Touch(*World::Find<LoadDollManager>()->characters.back()->object->Find("Remove"));
    EXPECT_TRUE(World::Find<CharacterKiller>()->IsAsking());
}

TEST_F(Handling, ACardAnswersAFingerThatPressesLongAndSlidesALittle) {
    const Ref<Object> own = Card().object, price = World::FindObject("Price");
    const auto& master = *price->GetAbove<Game::Scripts::CharactersModule::MasterBuyComponent>();
    const std::pair<double, Vec2> presses[] = {{0.4, {1, 0}}, {1, {0, 1}}, {3, {0, -1}}};
    for (const auto& [seconds, way] : presses) {
        World::Find<Panel>()->Reveal(*own);
        club.Run(0.5);
        own->Find("Remove")->SetActive(false);
        club.TapLong(*own, seconds, way);
        EXPECT_TRUE(own->Find("Remove")->IsActive()) << seconds;
        club.Run(1);
        EXPECT_EQ(own->Find("Doll")->Parent(), own) << "she stands on her card again";
    }
    World::Find<Panel>()->Reveal(*master.object);
    club.Run(0.5);
    club.TapLong(*price, 1, {0, 1});
    EXPECT_TRUE(master.IsUnlocked());
}

/// The press closes the panel, and the view rises under the finger.
TEST_F(Handling, WhatIsPressedWhileThePanelIsUpAnswersThoughTheViewLeavesTheFinger) {
    int presses = 0;
    for (const auto& thing : World::FindAll<StationaryActivity>()) {
        if (!thing || !thing->IsCanUsed()) continue;
        club.LookAt(thing->transform->Position());
        OpenPanel();
        const std::optional<Vec2> at = Aim::At(*thing->object);
        if (!at) continue;
        SCOPED_TRACE(thing->object->Path());
        Ref<Activity> tapped;
        Connections owner;
        StationaryActivity::tapOn.Add(&owner, [&](Activity& one) { tapped = &one; });
        const double seconds[] = {0.4, 1, 3};
        club.TapLong(*at, seconds[presses++ % 3]);
        EXPECT_TRUE(tapped == thing);
        if (presses == 6) break;
    }
    EXPECT_EQ(presses, 6);
}

TEST_F(Handling, ASecondTapOnTheCrossOfACardRemovesNobody) {
    CharacterContainer& card = Card();
    const auto& killer = *World::Find<CharacterKiller>();
    const Object &bin = *killer.object->Find("Box/Bin"), &keep = *killer.object->Find("Box/Keep");
    for (const auto& [width, height] : {std::pair(1280, 720), {1024, 768}, {2340, 1080}}) {
        SCOPED_TRACE(width);
        Engine::Display::Resize(width, height);
        OpenPanel();
        World::Find<Panel>()->Reveal(*card.object);
        club.Run(0.5);
        club.Tap(*card.object);
        const Spot cross = club.InView(card.object->Find("Remove"));
        club.Tap(cross);
        club.Run(0.6);
        club.Tap(bin);
        EXPECT_TRUE(killer.IsAsking()) << "it was too soon";
        club.Run(0.6);
        club.Tap(Vec2{Spot(bin).screen.x, cross.screen.y}); // there the cross of another card may be
        EXPECT_TRUE(killer.IsAsking());
        club.Tap(keep);
        club.Run(0.6);
    }
    Engine::Display::Resize(1280, 720);
}

TEST_F(Handling, WhoIsTakenWhileThePanelIsUpGoesBackOntoItsCards) {
    const Spot card(*Card().object);
    World::Find<Panel>()->HidePanel();
    club.Run(1);
    const auto& mira = club.Bring(-26, Character::Mira);
    for (const bool isUp : {false, true}) {
        if (isUp) OpenPanel();
        club.Press(OnScreen(mira, 2));
        club.Move({card.screen.x, 400});
        club.Run(0.7); // the panel has gone down, and the view up
        club.Move(card);
        club.Run(0.6);
        club.Release();
        club.Run(1);
        EXPECT_EQ(club.Dolls().size(), isUp ? 0u : 1u);
        World::Find<Panel>()->HidePanel();
        club.Run(1);
    }
}

TEST_F(Handling, ADollHopsOnHerCardAndIsBackOnItWhenPulledMeanwhile) {
    const Ref<Object> card = Card().object;
    const Ref<Transform> doll = card->Find("Doll")->transform;
    const Vec3 standing = doll->LocalPosition();
    const Spot middle(*card);
    club.Tap(middle);
    club.Run(0.1);
    EXPECT_GT(doll->LocalPosition().y, standing.y);
    club.Drag(middle, middle.screen + Vec2{0, 45});
    club.Run(1);
    EXPECT_EQ(doll->object->Parent(), card);
    EXPECT_EQ(doll->LocalPosition(), standing);
}

TEST_F(Handling, ANewDollHopsOnHerCardUntilSheWasInTheClub) {
    auto& creator = *World::Find<Game::BottomPanel::CreateDollHandler>();
    creator.OpenPanel();
    club.Run(0.5);
    creator.ClosePanel();
    club.Run(1);
    const Ref<Object> card = World::Find<LoadDollManager>()->characters.back()->object;
    const Ref<Transform> doll = card->Find("Doll")->transform;
    const float standing = doll->LocalPosition().y;
    const auto hops = [&] { return doll->LocalPosition().y > standing; };
    EXPECT_TRUE(club.RunUntil(hops, 5));
    club.Run(1);
    EXPECT_TRUE(club.RunUntil(hops, 5));
    club.Run(1);
    club.Drag(*card, {640, 400});
    club.Run(4);
    ASSERT_FALSE(card->IsActive());
    card->SetActive(true);
    EXPECT_FALSE(club.RunUntil(hops, 5));
}

TEST_F(Handling, WhoTapsOnWhereTheNewDollWasBuysNothing) {
    const auto& creator = *World::Find<Game::BottomPanel::CreateDollHandler>()->create;
    for (const float pause : {0.2f, 0.4f, 0.7f, 1.f}) {
        SCOPED_TRACE(pause);
        OpenPanel();
        const Spot plus(club["/Club/UI/Strip/Dolls/View/Content/New"]);
        club.Tap(plus);
        club.Run(pause);
        ASSERT_TRUE(creator.IsShown());
        for (int tap = 0; tap < 2; ++tap) {
            club.Tap(plus);
            club.Run(pause);
        }
        EXPECT_EQ(RealClub::Diamonds(), 100);
        club.Touch("/Club/UI/Creator/Done");
        club.RunUntil([&] { return !creator.IsShown(); });
    }
}

TEST_F(Handling, TwoChildrenWhoBothTapForANewDollBuyNothing) {
    const auto& creator = *World::Find<Game::BottomPanel::CreateDollHandler>()->create;
    const std::pair<Vec2, Vec2> taps[] = {// his and hers, from the plus
                                          {{-20, 0}, {20, 0}},
                                          {{20, -10}, {-20, 10}},
                                          {{0, 25}, {0, -25}},
                                          {{0, 0}, {0, 300}}};
    for (const auto& [his, hers] : taps) {
        OpenPanel();
        const Vec2 plus = Spot(club["/Club/UI/Strip/Dolls/View/Content/New"]).screen;
        for (int tap = 0; tap < 3; ++tap) {
            club.Tap(plus + his, 1);
            club.Run(0.3);
            ASSERT_TRUE(creator.IsShown());
            club.Tap(plus + hers, 2);
            club.Run(0.3);
        }
        EXPECT_EQ(RealClub::Diamonds(), 100) << hers.x << " " << hers.y;
        club.Touch("/Club/UI/Creator/Done");
        club.RunUntil([&] { return !creator.IsShown(); });
    }
}

TEST_F(Handling, ANewDollRejoicesBeforeTheMakerClosesAndAgainOnHerCard) {
    const auto& creator = *World::Find<Game::BottomPanel::CreateDollHandler>()->create;
    OpenPanel();
    club.Touch("/Club/UI/Strip/Dolls/View/Content/New");
    club.Run(1);
    const size_t before = World::Find<LoadDollManager>()->characters.size();
    club.Touch("/Club/UI/Creator/Done");
    EXPECT_EQ(World::Find<LoadDollManager>()->characters.size(), before + 1) << "whatever comes now";
    club.Run(0.3);
    EXPECT_EQ(club["/Club/UI/Creator/Doll"].Get<Engine::UiSkeleton>()->Playing(), "joy_1");
    club.Tap("/Club/UI/Creator/Done");
    EXPECT_TRUE(club.RunUntil([&] { return !creator.IsShown(); }, 1));
    auto& her = *World::Find<LoadDollManager>()->characters.back()->GetBelow<Engine::UiSkeleton>();
    EXPECT_TRUE(club.RunUntil([&] { return her.Playing() == "joy_2"; }, 1.5));
    EXPECT_EQ(World::Find<LoadDollManager>()->characters.size(), before + 1);
}

TEST_F(Handling, ATapBesideTheMakerThatGoesDownLeavesViewAndPanelTogether) {
    OpenPanel();
    club.Touch("/Club/UI/Strip/Dolls/View/Content/New");
    club.Run(1.5);
    club.Tap(Spot(club["/Club/UI/Creator/Done"]));
    club.Run(1);
    World::Find<Panel>()->HidePanel(); // as a tap on the club does
    club.Run(2);
    EXPECT_FALSE(World::Find<Panel>()->IsHidden());
}

TEST_F(Handling, TheMakerStandsInItsPlaceAgainThoughTheBackKeyHasCutItsWayShort) {
    OpenPanel();
    const Ref<Object> done = club["/Club/UI/Creator"].Find("Done");
    Vec2 place;
    for (int time = 0; time < 2; ++time) {
        club.Touch("/Club/UI/Strip/Dolls/View/Content/New");
        club.Run(1);
        if (time == 0) place = Spot(*done).screen;
        EXPECT_EQ(Spot(*done).screen, place);
        club.Tap(*done);
        club.RunUntil([&] { return Spot(*done).screen.y < place.y - 20; }, 2);
        Engine::Keys::Press(Engine::Keys::back);
        club.Frame();
        Engine::Keys::Release(Engine::Keys::back);
        club.Run(1);
    }
}

TEST_F(Handling, ADollShowsHerNewClothesOnHerCard) {
    using Game::Scripts::CharactersModule::SkinVariantSetter, Game::Scripts::CharactersModule::Slot;
    const auto card = Ref(
        &World::Find<LoadDollManager>()->CreateNewCharacter(Character::Avatar, *ana.skinsController->Skin()));
    const auto dress = [&] {
        return card->GetBelow<SkinVariantSetter>()->CharacterSkin()->GetSkinNameInSlot(Slot::Dress);
    };
    const std::string before = dress();
    card->object->SetActive(false);
    ana.skinsController->Equip("null", ItemType::Dress);
    ana.skinsController->SaveSkin();
    club.Drag(OnScreen(ana, 2), {640, 40});
    club.Run(1.5);
    ASSERT_TRUE(card->object->IsShown());
    EXPECT_NE(before, "null");
    EXPECT_EQ(dress(), "null");
}

/// The hand that holds the tablet costs no diamonds and leads to no other place, nor does it hold her up when
/// it slips a little.
TEST_F(Handling, AThumbLiesAnywhereWhileTheOtherHandCarriesADoll) {
    constexpr int thumb = 2;
    const Ref<Object> ball = World::Find<BallController>()->object;
    const Vec2 besideBall = Vec2(ball->transform->Position()) + Vec2{6, 0};
    const int diamonds = club.Diamonds();
    for (const Ref<Object>& held : {ball, World::FindObject("/Club/UI/Back")}) {
        SCOPED_TRACE(held->name);
        ana.transform->SetPosition(besideBall);
        club.LookAt(besideBall);
        club.Run(0.5);
        club.Press(*held, thumb);
        club.Run(0.6);
        club.Press(OnScreen(ana, 2));
        club.Run(0.6);
        club.Move(Spot(*held).screen + Vec2{20, 0}, thumb);
        club.Run(0.6);
        club.Move(Vec2(Camera::Main()->WorldToScreen(besideBall + Vec2{3, 2})));
        club.Release();
        EXPECT_NEAR(ana.transform->Position().x, besideBall.x + 3, 0.5f);
        club.Release(thumb);
        club.Run(1);
        EXPECT_EQ(club.Diamonds(), diamonds);
        EXPECT_TRUE(ball->Get<Engine::Collider>()->IsEnabled()) << "it was not opened";
        EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    }
}

TEST_F(Handling, AThumbOnAThingAtThePicturesEdgeLeavesTheOtherHandFree) {
    const Object& soda = club["Soda"];
    club.LookAt(soda.transform->Position() + Vec3{Camera::Main()->Size().x / 2 - 1, 0});
    const float before = ViewX();
    club.Press(soda, 2);
    club.Run(1.5);
    EXPECT_EQ(ViewX(), before) << "it only lies there";
    ana.transform->SetPosition({ViewX(), -4});
    const Vec2 at = OnScreen(ana, 2);
    club.Drag(at, at + Vec2{200, 0});
    EXPECT_GT(ana.transform->Position().x, ViewX() + 2);
    club.Release(2);
}

TEST_F(Handling, AThumbThatComesWhileADollIsCarriedHoldsHerUpForAMomentOnly) {
    club.Press(OnScreen(ana, 2));
    club.Move(OnScreen(ana, 2) + Vec2{60, 60});
    club.Press({20, 300}, 2);
    for (int step = 0; step < 40; ++step) club.Move(Vec2{500, 400} + Vec2{2, 0} * float(step));
    const float x = Camera::Main()->ScreenToWorld({578, 400}).x;
    EXPECT_NEAR(ana.transform->Position().x, x, 0.5f);
    club.Release();
    club.Release(2);
}

/// However soon she is let go there: the strip has only begun to come up.
TEST_F(Handling, TheCardOfADollWhoIsPutBackComesIntoView) {
    const auto& cards = World::Find<LoadDollManager>()->characters;
    for (const double held : {0.0, 0.7, 1.5}) {
        const auto& mira = club.Bring(-22, Character::Mira);
        club.Press(OnScreen(mira, 2));
        club.Move({640, 100});
        club.Move({640, 40});
        club.Run(held);
        club.Release();
        club.Run(2);
        const auto card = std::ranges::find(cards, Character::Mira, &CharacterContainer::Character);
        ASSERT_TRUE((*card)->object->IsShown());
        EXPECT_GT(Spot(*(*card)->object).screen.x, 40) << held;
        World::Find<Panel>()->HidePanel();
        club.Run(1);
    }
}

TEST_F(Handling, ADollWhoIsPutBackStandsOnHerCardAsBefore) {
    CharacterContainer& card = Card();
    const auto picture = card.GetBelow<Engine::UiSkeleton>();
    const Rect before = picture->PosedBounds();
    const Spot at(*card.object);
    club.Press(at);
    for (int y = 20; y <= 60; y += 20) club.Move(at.screen + Vec2{0, float(y)});
    club.Run(1);
    EXPECT_GT(picture->PosedBounds().width, before.width + 0.2f) << "she hangs from the finger";
    club.Release();
    club.Run(1);
    EXPECT_NEAR(picture->PosedBounds().width, before.width, 0.01f);
    EXPECT_NEAR(picture->PosedBounds().x, before.x, 0.01f);
}

/// A lesson keeps a doll on her card that way.
TEST_F(Handling, ACardIsTouchedOnlyByTheImageOfItsFirstChild) {
    CharacterContainer& card = Card();
    for (const bool isTouched : {false, true}) {
        const auto image = card.object->Children().front()->Get<Engine::Image>();
        ASSERT_TRUE(image);
        image->isTouched = isTouched;
        const Spot at(*card.object);
        club.Drag(at, {at.screen.x, 420});
        EXPECT_EQ(club.Dolls().size(), size_t(isTouched));
    }
    EXPECT_TRUE(card.object->Children().front()->Get<Engine::Image>()) << "also after she was lifted";
}

TEST_F(Handling, ThePanelsLessonLeadsToANewDoll) {
    const auto ui = World::Find<CharactersUI>();
    const auto lesson = ui->Get<Game::Tutorial::TutorialSteps>();
    ASSERT_TRUE(lesson);
    const size_t cards = ui->LoadDollManager->characters.size();
    EXPECT_TRUE(lesson->steps.at(0).Point->object->Parent()->Get<Engine::Button>());
    for (const auto& step : lesson->steps) {
        club.Run(2 * step.TimeToStart);
        if (!step.Point) continue; // the lesson chooses a dress
        EXPECT_TRUE(&step == &lesson->steps[0] || step.Point->Get<Engine::Button>());
        club.Tap(*step.Point->object);
    }
    EXPECT_EQ(ui->LoadDollManager->characters.size(), cards + 1);
}

TEST_F(Handling, APullWithThePanelOpenLeavesADroppedDollBehind) {
    club.CarryTo(ana, {-24, -2});
    club.Run(1);
    OpenPanel();
    Pull();
    const float pulledTo = ViewX();
    EXPECT_GT(pulledTo, -11);
    club.Run(2);
    EXPECT_NEAR(ViewX(), pulledTo, 0.02f);
}

TEST_F(Handling, TheViewStandsStillAlsoForTheSecondDollAtAnEntrance) {
    PersonageController& eva = club.Bring(-20);
    club.Get<ActivityTaker>("/Zones/Tennis/Entrance").SetActivity(*ana.activityComponent);
    club.Run(1.5);
    club.Get<ActivityTaker>("/Zones/Hoops/Entrance").SetActivity(*eva.activityComponent);
    club.Run(1.2);
    const float entrance = ViewX();
    Pull();
    EXPECT_EQ(ViewX(), entrance);
}

TEST_F(Handling, WhoComesBackStandsBeforeTheEntrancesSign) {
    using Game::Scripts::CharactersModule::CharacterTransferInfo;
    for (const auto& entrance : World::FindAll<EntryPointController>()) {
        CharacterTransferInfo::LocationType = LocationType::SPORT_CLUB;
        CharacterTransferInfo::Character = Character::Avatar;
        CharacterTransferInfo::AvatarID = ana.GetSkinIndex();
        CharacterTransferInfo::CabinetType = entrance->nextCabinet;
        World::Find<BackToLocationController>()->SetPersonageOnPosition();
        const Vec3 sign = entrance->object->Find("Sign")->transform->Position();
        EXPECT_NEAR(ana.transform->Position().x, sign.x, 0.3f);
        EXPECT_LT(ana.transform->Position().y, sign.y) << Engine::EnumName(entrance->nextCabinet);
    }
    CharacterTransferInfo::Reset();
}

TEST_F(Handling, TheDiamondsAreInViewBeforeAnyAreEarnedAndAfter) {
    const auto isInView = [&] { return Spot(club["/Club/Diamonds/Counter"]).screen.y < 720; };
    EXPECT_TRUE(isInView());
    ana.wishController->wishCompleted = true;
    ana.AddResources();
    club.Run(6);
    EXPECT_TRUE(isInView());
    EXPECT_EQ(World::Find<GameResources::ResourceView>()->TextCount(), club.Diamonds());
}

TEST_F(Handling, HerShadowLiesFlatInEveryMove) {
    const auto body = ana.GetBelow<Engine::WorldSkeleton>();
    const Engine::Rig& rig = body->GetSkeleton().GetRig();
    const std::string_view onRamps[] = {"skateboard",   "skateboard2",   "skateboard3",
                                        "ride_scooter", "ride_scooter2", "ride_scooter3"};
    for (const auto& move : rig.animations) {
        if (std::ranges::count(onRamps, move.name)) continue; // there it lies on the slope
        if (move.name.starts_with("swim_sup_") || move.name.starts_with("swim_surf_"))
            continue; // her board rocks there
        body->Play(move.name, true);
        for (int i = 0; i < 4; ++i) {
            body->Advance(0.3f);
            const Vec2 along = body->Posed().PlaceOf(rig.slots[rig.FindSlot("shadow")].bone).right;
            ASSERT_NEAR(along.y, 0, 0.001f) << move.name;
        }
    }
}

/// The way out fades the club, and the button would be full meanwhile.
TEST_F(Handling, WhoLeavesWhileThePlayButtonFillsLeavesWithoutAWord) {
    const char* entrance = "/Zones/Bowling/Entrance";
    ASSERT_TRUE(club.Carry(club.Bring(entrance), entrance));
    const auto& ring = club.Get<Engine::Image>("/Club/PlayButton/Holder/Face/Fill");
    ASSERT_TRUE(club.RunUntil([&] { return ring.FillAmount() > 0.97f; }));
    Engine::Keys::Press(Engine::Keys::back);
    EXPECT_TRUE(club.RunUntilScene("Map"));
    EXPECT_EQ(Engine::Log::Counted().errors, 0);
}

} // namespace
} // namespace Location
