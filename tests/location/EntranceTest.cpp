#include "Club.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Preferences.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/core/entrances/Rooms.h"
#include "location/core/scene/ClubLessons.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

using Game::Scripts::CharactersModule::CharacterTransferInfo;

static std::string Entrance(const char* name, float x, const char* game) {
    return Text("\"", name, "\": { \"template\": \"Location/Entrance\", \"at\": [", x,
                ", -3.5], \"EntryPointController\": { \"nextCabinet\": \"", game, "\" } }");
}

class Foyer : public Club {
public:
    explicit Foyer(const std::string& more = "")
        : Club(Text(Entrance("Bowling", -5, "BOWLING"), ",", Entrance("Fitting", 5, "FITTING"), ",",
                    Entrance("Dressing", 10, "DRESSING"),
                    R"(, "PlayButton": { "template": "Location/PlayButton" })", more)) {}

    Engine::Spot At(const char* entrance) {
        return Point((*this)[entrance].transform->Position() + Vec3{0, 2});
    }
    void Bring(const PersonageController& doll, const char* entrance) { Drag(On(doll), At(entrance)); }
    bool IsButtonShown() const { return (*this)["PlayButton/Holder"].transform->Scale().x > 0.5f; }
    bool IsSignShown(const char* entrance) const { return (*this)[entrance].Find("Sign")->IsActive(); }
};

TEST(Entrance, StartsItsGameWhenTheButtonIsFull) {
    Foyer foyer;
    std::vector<KOZ::Scenes> started;
    Connections links;
    PlayButtonController::SwichTo.Add(&links, [&](KOZ::Scenes scene) { started.push_back(scene); });
    PersonageController& ana = foyer.Add("Ana", 0);

    foyer.Bring(ana, "Bowling");
    EXPECT_FALSE(foyer.IsSignShown("Bowling"));
    EXPECT_EQ(CharacterTransferInfo::CabinetType, CabinetType::BOWLING);
    foyer.Run(1.5);
    EXPECT_TRUE(foyer.IsButtonShown());

    foyer.Drag(foyer.On(ana), foyer.Point({0, -2})); // changes her mind
    foyer.Run(0.5);
    EXPECT_FALSE(foyer.IsButtonShown());
    EXPECT_TRUE(foyer.IsSignShown("Bowling"));

    foyer.Bring(ana, "Bowling");
    foyer.Run(4);
    EXPECT_TRUE(started.empty());
    foyer.Run(1);
    EXPECT_EQ(started, std::vector{KOZ::Scenes::Bowling});
    EXPECT_NE(KOZ::SceneLoader::GetTargetSceneName(), "Test");
}

TEST(Entrance, HasOneWhoWaitsAtATime) {
    Foyer foyer;
    PersonageController &ana = foyer.Add("Ana", 0), &eva = foyer.Add("Eva", 2);
    foyer.Bring(ana, "Bowling");
    foyer.Run(2);
    foyer.Bring(eva, "Fitting");
    EXPECT_FALSE(ana.IsOnTaker());
    EXPECT_TRUE(foyer.IsSignShown("Bowling"));
    EXPECT_TRUE(eva.IsOnTaker());
    foyer.Run(1.5);
    EXPECT_TRUE(foyer.IsButtonShown());
    EXPECT_TRUE(foyer.WalksWithin(ana, 8));
}

/// "No, Ben shall play!"
TEST(Entrance, IsForWhoeverIsLetGoThereLast) {
    Foyer foyer;
    PersonageController &ana = foyer.Add("Ana", 0),
                        &ben = foyer.Add("Ben", 2, Club::floorHeight, Character::Kofi);
    const auto goesIn = [] { return CharacterTransferInfo::Character; };
    foyer.Bring(ana, "Bowling");
    foyer.Run(1);
    foyer.Drag(foyer.On(ben), foyer.Point({-9, -2})); // past her
    EXPECT_TRUE(ana.IsOnTaker());
    EXPECT_EQ(goesIn(), Character::Avatar);

    foyer.Press(foyer.On(ben));
    foyer.Move(foyer.Point({-9, 0}));
    foyer.Run(8); // a small child takes her time
    ASSERT_EQ(KOZ::SceneLoader::GetTargetSceneName(), "Test");
    foyer.Move(foyer.At("Bowling"));
    foyer.Release();
    EXPECT_TRUE(ben.IsOnTaker());
    EXPECT_EQ(goesIn(), Character::Kofi);
    EXPECT_FALSE(ana.IsOnTaker() || ana.activityComponent->currentTaker);
    EXPECT_TRUE(foyer.WalksWithin(ana, 0.1f)) << "or she would stand behind him";
    EXPECT_TRUE(ana.wishController->IsReady());
    foyer.Run(1.5);
    EXPECT_TRUE(foyer.IsButtonShown());
    EXPECT_FALSE(foyer.IsSignShown("Bowling"));

    foyer.Bring(ana, "Bowling");
    EXPECT_TRUE(ana.IsOnTaker());
    EXPECT_EQ(goesIn(), Character::Avatar);
    foyer.Drag(foyer.On(ana), foyer.Point({0, -2}));
    EXPECT_TRUE(foyer.IsSignShown("Bowling")) << "nobody waits there any more";
    CharacterTransferInfo::Reset();
}

/// "I missed the mat!"
TEST(Entrance, GivesWhomAFingerHasLetGoBesideItASecondTry) {
    constexpr float untilFull = 4.3f; // s
    for (const float letGoAfter : {1.f, 3.8f, 6.f})
        for (const bool isTakenUpAgain : {true, false}) {
            SCOPED_TRACE(Text(letGoAfter, isTakenUpAgain ? " s, taken up again" : " s"));
            Foyer foyer;
            PersonageController &ana = foyer.Add("Ana", 0), &ben = foyer.Add("Ben", 2);
            foyer.Bring(ana, "Bowling");
            const double start = foyer.Played();
            foyer.Press(foyer.On(ben));
            foyer.Move(foyer.Point({-9, -2}));
            foyer.Run(start + letGoAfter - foyer.Played());
            foyer.Release();
            if (isTakenUpAgain) {
                foyer.Run(1.5);
                ASSERT_EQ(KOZ::SceneLoader::GetTargetSceneName(), "Test");
                foyer.Bring(ben, "Bowling");
                EXPECT_TRUE(ben.IsOnTaker());
            } else {
                EXPECT_TRUE(foyer.RunUntil([] { return KOZ::SceneLoader::IsLoadingLevel(); }));
                EXPECT_NEAR(foyer.Played() - start, std::max(untilFull, letGoAfter + 2), 0.1);
            }
        }
    CharacterTransferInfo::Reset();
}

TEST(Entrance, IsNotHeldUpByWhoeverPlaysWithThingsMeanwhile) {
    Foyer foyer(R"(, "Ball": { "at": [0, 2], "MovableActivity": {}, "BoxCollider": { "size": [1, 1] } })");
    foyer.Bring(foyer.Add("Ana", 0), "Bowling");
    const double start = foyer.Played();
    while (!KOZ::SceneLoader::IsLoadingLevel() && foyer.Played() - start < 20) {
        foyer.Drag(foyer.Point({0, 2}), foyer.Point({3, 2}));
        foyer.RunUntil([] { return KOZ::SceneLoader::IsLoadingLevel(); }, 1);
    }
    EXPECT_LT(foyer.Played() - start, 7);
    CharacterTransferInfo::Reset();
}

/// To a game and back: she is where she went in, and the camera shows it.
TEST(Entrance, IsWhereADollComesBack) {
    Engine::Preferences::Open();
    Engine::Preferences::SetString("CurrentLanguage", "English");
    Engine::Play game;
    const auto open = [&](KOZ::Scenes scene) {
        KOZ::SceneLoader::SwitchToScene(scene);
        game.Run(3);
    };
    const auto camera = [] { return Engine::Camera::Main()->transform->Position().x; };
    const auto dolls = [] { return World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation(); };
    const auto bowling = [] {
        for (const auto& entrance : World::FindAll<EntryPointController>())
            if (entrance->nextCabinet == CabinetType::BOWLING) return entrance;
        return Ref<EntryPointController>();
    };
    Engine::Preferences::SetInt(ClubLessons::makingADoll, 1);
    Engine::Preferences::SetInt(ClubLessons::playingWithHer, 1);
    CharacterTransferInfo::Reset();
    open(KOZ::Scenes::SportClubLocation);
    EXPECT_NEAR(camera(), game["/Club/Middle"].transform->Position().x, 0.01f) << "the first view";

    const auto doll = dolls().at(1);
    const int id = doll->GetSkinIndex();
    bowling()->Get<ActivityTaker>()->SetActivity(*doll->activityComponent);
    open(KOZ::Scenes::MainMenu);
    open(KOZ::Scenes::SportClubLocation);
    const float x = bowling()->transform->Position().x;
    EXPECT_NEAR(camera(), x, 0.01f);
    EXPECT_EQ(dolls().at(1)->GetSkinIndex(), id);
    EXPECT_NEAR(dolls().at(1)->transform->Position().x, x, 3.5f) << "beside its mat";
    CharacterTransferInfo::Reset();
}

/// However the drag of a master ends, the fitting room opens again.
TEST(Entrance, OfTheFittingRoomIsClosedToMasters) {
    Foyer foyer;
    PersonageController& master = foyer.Add("Master", 0, Club::floorHeight, Character(0));
    for (const Vec2 end : {Vec2{2, -2}, Vec2{2, -6}, Vec2{5, -1.5f}}) {
        foyer.Press(foyer.On(master));
        foyer.Move(foyer.Point({1, 0}));
        EXPECT_FALSE(foyer.IsSignShown("Fitting"));
        EXPECT_FALSE(foyer.IsSignShown("Dressing"));
        EXPECT_TRUE(foyer.IsSignShown("Bowling"));
        foyer.Move(foyer.Point(end));
        foyer.Frame();
        foyer.Release();
        EXPECT_TRUE(foyer.IsSignShown("Fitting")) << end.x << " " << end.y;
        EXPECT_FALSE(master.IsOnTaker());
        if (!master.object->IsActive()) foyer.BringBack(master, Character(0));
    }
}

TEST(Entrance, ThatFailsLetsHerGoAndWorksAgain) {
    Foyer foyer;
    int ready = 0, failures = 0, started = 0;
    auto& button = foyer.Get<PlayButtonController>("/PlayButton");
    button.OnInitialized.Add(&button, [&] { ++ready; });
    PlayButtonController::enterFailure.Add(&button, [&] { ++failures; });
    PlayButtonController::SwichTo.Add(&button, [&](KOZ::Scenes) { ++started; });
    PersonageController& ana = foyer.Add("Ana", 0);
    foyer.Bring(ana, "Bowling");
    foyer.Run(2);
    ana.EnableMainCollider(false); // as after a click
    button.EnterFailure();
    foyer.Run(5);
    EXPECT_FALSE(foyer.IsButtonShown());
    EXPECT_EQ(std::tuple(ready, failures, started), std::tuple(1, 1, 0));

    foyer.Bring(ana, "Fitting");
    foyer.Run(2);
    EXPECT_EQ(ready, 2);
    button.OnPlayFinish();
    foyer.Run(5);
    EXPECT_TRUE(foyer.IsButtonShown());
    button.GoToSceneDelay();
    foyer.Run(2.9);
    EXPECT_EQ(started, 0);
    foyer.Run(0.2);
    EXPECT_EQ(started, 1);
}

TEST(Entrance, ThatFailsBringsTheOtherButtonsBack) {
    Club club(Entrance("Bowling", -5, "BOWLING") + R"(, "Arrows": {},
        "PlayButton": { "template": "Location/PlayButton", "LocationUIController": { "UIToHide": ["/Arrows"] },
                        "PlayButtonController": { "locationUIController": "." } })");
    const Object& arrows = club["Arrows"];
    club.Get<ActivityTaker>("Bowling").SetActivity(*club.Add("Ana", 0).activityComponent);
    club.Run(1);
    EXPECT_FALSE(arrows.IsActive());
    club.Get<PlayButtonController>("/PlayButton").EnterFailure();
    EXPECT_TRUE(arrows.IsActive());
}

static std::string Door(const char* name, float x, const char* room) {
    return Text(",\"", name, R"(": { "at": [)", x,
                R"(, 4.5], "BoxCollider": { "size": [2, 2], "trigger": true },
        "ResourceBilling": { "price": 5 }, "RoomEnterActivator": { "type": ")",
                room, R"(" },
        "RoomEnterController": { "scene": "Map", "resourceBilling": ".", "price": "Price", "priceText": "Price",
                                 "playButton": "Sign", "panel": "Panel", "coll": "Panel" },
        "children": { "Price": { "TextRenderer": {} }, "Sign": { "at": [0, 0.5] },
                      "Panel": { "active": false, "scale": 0, "BoxCollider": { "trigger": true } } } })");
}

TEST(RoomDoor, UnlocksWithItsRoomAndShowsIt) {
    Engine::Preferences::Open();
    Foyer foyer(Door("Front", -3, "DJ") + Door("Back", 0, "DJ") + Door("Other", 3, "BOWLING"));
    const auto isLocked = [&](const char* door) { return foyer[door].Find("Price")->IsActive(); };
    const auto signHeight = [&] { return foyer["Back"].Find("Sign")->transform->LocalPosition().y; };
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(5);
    EXPECT_EQ(foyer["Back"].GetBelow<Engine::TextRenderer>()->text, "5");
    foyer.Tap("Front");
    EXPECT_EQ(Club::Diamonds(), 0);
    EXPECT_FALSE(isLocked("Back"));
    EXPECT_TRUE(isLocked("Other"));
    EXPECT_EQ(signHeight(), 0);
    EXPECT_EQ(RoomsActivationController::GetActiveCabinets(), std::vector{CabinetType::DJ});

    foyer.Get<RoomEnterController>("Back").Activate(false);
    EXPECT_TRUE(isLocked("Back"));
    EXPECT_EQ(signHeight(), 0.5f);
    RoomsActivationController::LoadActiveCabinets();
    EXPECT_FALSE(isLocked("Back"));
}

TEST(RoomDoor, KeepsItsPanelWhenItIsShownAgainAtOnce) {
    Foyer foyer(Door("Door", 0, "DJ"));
    auto& door = foyer.Get<RoomEnterController>("Door");
    const auto panel = foyer["Door"].Find("Panel");
    for (const bool show : {true, false, true}) door.ShowPanel(show);
    foyer.Run(0.3);
    EXPECT_TRUE(panel->IsActive());
    EXPECT_EQ(panel->transform->Scale().x, 1);
    door.EnterFailure();
    EXPECT_FALSE(panel->Get<Engine::Collider>()->IsEnabled());
    foyer.Run(0.3);
    EXPECT_FALSE(panel->IsActive());
}

TEST(RoomDoor, LeadsOnByItselfThreeSecondsAfterASuccess) {
    Foyer foyer(Door("Door", 0, "DJ"));
    foyer.Get<RoomEnterController>("Door").EnterSuccess();
    foyer.Run(2.9);
    EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    foyer.Run(0.2);
    EXPECT_TRUE(KOZ::SceneLoader::IsLoadingLevel());
}

TEST(RoomDoor, IsBlockedWhileADollWaitsAtAnEntrance) {
    Engine::Preferences::Open();
    Foyer foyer(Door("Door", 3, "DJ") +
                R"(, "Rooms": { "RoomBlockerActivator": { "roomBlocker": "Blocker" }, "children": {
        "Blocker": { "active": false, "RoomBlockerController": { "indexTap": 10 }, "BoxCollider": { "size": [30, 14], "trigger": true } } } })");
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(5);
    PersonageController& ana = foyer.Add("Ana", 0);
    foyer.Bring(ana, "Bowling");
    foyer.Tap("Door");
    EXPECT_EQ(Club::Diamonds(), 5);
    foyer.Drag(foyer.On(ana), foyer.Point({0, -2}));
    foyer.Tap("Door");
    EXPECT_EQ(Club::Diamonds(), 0);
}

TEST(RoomDoor, IsPaidOnceAndStaysOpen) {
    const char* door = R"("Door": { "at": [0, 2], "BoxCollider": { "size": [2, 2], "trigger": true },
        "ResourceBilling": { "price": 5 }, "RoomEnterController": { "scene": "Map", "price": "Price", "resourceBilling": "." }, "RoomEnterActivator": { "type": "DJ" },
        "children": { "Price": {} } })";
    Engine::Preferences::Open();
    const auto diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    {
        Club club(door);
        diamonds->SetCount(4);
        club.Tap("Door");
        EXPECT_EQ(Club::Diamonds(), 4);
        diamonds->SetCount(12);
        club.Tap("Door");
        EXPECT_EQ(Club::Diamonds(), 7);
        EXPECT_FALSE(club["Door"].Find("Price")->IsActive());
        EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    }
    Club nextDay(door);
    EXPECT_FALSE(nextDay["Door"].Find("Price")->IsActive());
    nextDay.Tap("Door");
    EXPECT_EQ(Club::Diamonds(), 7);
    EXPECT_TRUE(KOZ::SceneLoader::IsLoadingLevel());
}

/// Ana has just begun to drink what she wished for, and Ben's wish is still open.
TEST(LeavingAClub, PaysAWishThatIsJustComingTrueOnce) {
    struct Way {
        const char* name;
        std::function<void(Foyer&, PersonageController& ben)> leave;
    };
    const Way ways[] = {
        {"a game", [](Foyer& foyer, PersonageController& ben) { foyer.Bring(ben, "Fitting"); }},
        {"a door", [](Foyer& foyer, auto&) { foyer.Get<RoomEnterController>("Door").GoToScene(); }},
        {"the map", [](auto&, auto&) { KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::Map); }},
        {"another program", [](auto&, auto&) { World::Pause(true), World::Pause(false); }},
        {"the end", [](auto&, auto&) { World::Quit(); }},
    };
    for (const Way& way : ways) {
        SCOPED_TRACE(way.name);
        Foyer foyer(Door("Door", 0, "DJ") + "," + soda);
        PersonageController &ana = foyer.Add("Ana", 3), &ben = foyer.Add("Ben", 0);
        for (const auto& doll : {&ana, &ben})
            doll->wishController->SetWishedActivity(foyer.Get<Activity>("Soda"));
        const int had = Club::Diamonds();
        foyer.Drag("Soda", foyer.On(ana));
        foyer.Run(1);
        EXPECT_EQ(Club::Diamonds(), had);
        way.leave(foyer, ben);
        for (const char* when : {"before she has drunk it", "and after that"}) {
            foyer.Run(8);
            EXPECT_EQ(Club::Diamonds(), had + PersonageController::wishReward) << when;
        }
    }
    CharacterTransferInfo::Reset();
}

} // namespace Location
