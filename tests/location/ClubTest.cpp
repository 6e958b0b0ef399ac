#include "Play.h"
#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "foundation/economy/Resource.h"
#include "foundation/records/SaveSystem.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/ClubLessons.h"

namespace Location {

using Game::BottomPanel::ChangeDoll, Game::BottomPanel::CreateDollHandler, Game::BottomPanel::LoadDollManager;
using Game::Characters_UI::Scripts::CharacterContainer, Game::Characters_UI::Scripts::Panel;
using Game::Scripts::CharactersModule::CharacterSkin;
using Game::Scripts::SaveModule::CharactersSkinsSave, Game::Scripts::SaveModule::SaveSystem;
using Own = SaveSystem::LocationCharactersSkinsSaveSystem;
using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;

constexpr LocationType club = LocationType::SPORT_CLUB;

/// The sport club as the player finds it, with whatever was saved before.
struct SportClub : testing::Test {
    std::unique_ptr<Engine::Play> game;

    SportClub() {
        Engine::Preferences::Open();
        Engine::Preferences::SetInt(ClubLessons::makingADoll, 1);
        Engine::Preferences::SetInt(ClubLessons::playingWithHer, 1);
    }

    void Save(std::initializer_list<int> own, std::initializer_list<int> present) {
        Engine::Preferences::SetInt("Characters_first_time_creatorSportClubLocation", 1);
        const auto list = [](std::initializer_list<int> ids) {
            CharactersSkinsSave dolls;
            for (int id : ids) dolls.ReplaceOrAddSkin(std::make_shared<CharacterSkin>(id, Text("Doll", id)));
            return dolls;
        };
        Own::Save(list(own), club);
        Present::SaveAvatars(list(present), club);
    }
    /// As after the program was killed: nobody is told of the end.
    void Open() {
        if (!game) game = std::make_unique<Engine::Play>();
        KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::SportClubLocation);
        game->Run(3);
    }

    std::vector<Ref<PersonageController>> Dolls() {
        return World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
    }
    std::vector<int> Ids() {
        std::vector<int> ids;
        for (const auto& doll : Dolls()) ids.push_back(doll->GetSkinIndex());
        return ids;
    }
    static std::vector<int> SavedIds() {
        std::vector<int> ids;
        for (const auto& doll : Present::LoadAvatars(club).CharactersSkins) ids.push_back(doll->ID());
        return ids;
    }

    Engine::Spot On(const PersonageController& doll) {
        return Vec2(Engine::Camera::Main()->WorldToScreen(doll.transform->Position() + Vec3{0, 1.5f}));
    }
    void OpenPanel() {
        World::Find<Panel>()->ShowPanel();
        game->Run(1.2);
    }
    Ref<CharacterContainer> Icon(Character character, int id) {
        for (const auto& icon : World::Find<LoadDollManager>()->characters)
            if (icon->Character == character && (icon->CharacterSkinID == id || id < 0)) return icon;
        return nullptr;
    }
};

using Ints = std::vector<int>;

TEST_F(SportClub, HasDollsForANewPlayerAndKeepsThoseOfAnOldOne) {
    Own::Save({{std::make_shared<CharacterSkin>(0, "Mine")}}, club);
    Open();
    EXPECT_EQ(Ids(), (Ints{1, 2, 3, 4}));
    EXPECT_EQ(Own::Load(club).GetSkinByID(0)->Name(), "Mine");
    EXPECT_EQ(Own::Load(club).CharactersSkins.size(), 5u);
    Open();
    EXPECT_EQ(Ids(), (Ints{1, 2, 3, 4})) << "they come once";
    EXPECT_EQ(Own::Load(club).CharactersSkins.size(), 5u);
}

TEST_F(SportClub, RemembersWhoIsInItAtEachChange) {
    Save({0, 1, 2}, {2, 0, 7}); // the last one has been deleted
    Engine::Preferences::SetString("LocationOnSceneMastersSkins_SPORT_CLUB",
                                   R"({"Masters":["Yuna","Nobody","Noone"]})");
    Log::ResetCounts();
    Open();
    EXPECT_EQ(Log::Counted().warnings, 1) << "the whole list is kept once, however many are unknown";
    ASSERT_EQ(Dolls().size(), 3u);
    EXPECT_EQ(Dolls()[2]->characterType, Character::Yuna);
    EXPECT_EQ(SavedIds(), (Ints{2, 0}));
    EXPECT_EQ(Engine::Preferences::GetString("LocationOnSceneMastersSkins_SPORT_CLUB.damaged"),
              R"({"Masters":["Yuna","Nobody","Noone"]})");

    World::Find<ModifiedCharactersFactory>()->CreateCharacter(Character::Avatar, 1, {-26, -4});
    EXPECT_EQ(SavedIds(), (Ints{2, 0, 1}));
    Dolls()[0]->Hide();
    EXPECT_EQ(SavedIds(), (Ints{0, 1}));
    Open();
    EXPECT_EQ(Ids().size(), 3u);
    EXPECT_EQ(SavedIds(), (Ints{0, 1}));
}

TEST_F(SportClub, AMasterIsNotTheAvatarWithHerId) {
    constexpr int id = 1000; // of the first master's looks
    Save({id}, {id});
    Open();
    auto& factory = *World::Find<ModifiedCharactersFactory>();
    const auto avatar = Dolls()[0], master = factory.CreateCharacter(Character::Mira, id, {-26, -4});
    ASSERT_EQ(master->GetSkinIndex(), avatar->GetSkinIndex());
    EXPECT_EQ(Dolls(), (std::vector{avatar, master}));
    master->Hide();
    EXPECT_EQ(SavedIds(), Ints{id});
    EXPECT_FALSE(Icon(Character::Avatar, id)->object->IsActive());
    EXPECT_TRUE(Icon(Character::Mira, -1)->object->IsActive());
}

TEST_F(SportClub, ADollGoesIntoThePanelAndComesBack) {
    Save({0, 1}, {1});
    Open();
    const Ref<PersonageController> doll = Dolls()[0];
    EXPECT_TRUE(Icon(Character::Avatar, 0)->object->IsActive());
    EXPECT_FALSE(Icon(Character::Avatar, 1)->object->IsActive());

    game->Drag(On(*doll), {640, 40});
    game->Run(1.5);
    EXPECT_TRUE(Dolls().empty());
    EXPECT_FALSE(World::Find<Panel>()->IsHidden());
    const auto icon = Icon(Character::Avatar, 1);
    ASSERT_TRUE(icon->object->IsShown());

    const Engine::Spot at(*icon->object);
    game->Drag(at, at.screen + Vec2{0, 40});
    EXPECT_TRUE(Dolls().empty()) << "she was let go over the panel";
    game->Run(0.5);
    game->Drag(at, {700, 420});
    ASSERT_EQ(Dolls(), std::vector{doll}) << "the same one, not a second one";
    EXPECT_LT(std::abs(On(*doll).screen.x - 700), 200);
    EXPECT_FALSE(icon->object->IsActive());
}

TEST_F(SportClub, ASecondFingerEndsTheDragOnce) {
    Save({0}, {});
    Open();
    OpenPanel();
    const Engine::Spot at(*Icon(Character::Avatar, 0)->object);
    game->Press(at);
    for (int y = 20; y <= 60; y += 20) game->Move(at.screen + Vec2{0, float(y)});
    game->Press({900, 600}, 2);
    game->Move(at.screen + Vec2{0, 62});
    game->Release(2);
    game->Move({700, 500}); // the first one goes on
    game->Release();
    EXPECT_TRUE(Dolls().empty());
}

TEST_F(SportClub, LockedDollsStayInThePanelUntilTheyArePaid) {
    Save({}, {});
    Open();
    OpenPanel();
    const auto diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    diamonds->SetCount(120);
    const auto icon = World::Find<LoadDollManager>()->characters.back();
    const Engine::Spot at(*icon->object);
    game->Drag(at, {700, 420});
    EXPECT_TRUE(Dolls().empty());
    game->Run(0.5);
    game->Tap(Engine::Spot(*icon->object->Find("Price")));
    EXPECT_LT(diamonds->Count(), 120);
    game->Drag(Engine::Spot(*icon->object), {700, 420});
    ASSERT_EQ(Dolls().size(), 1u);
    EXPECT_EQ(Dolls()[0]->characterType, icon->Character);
    EXPECT_EQ(Present::LoadMasters(club).Masters.size(), 1u);
}

TEST_F(SportClub, ABoughtDollHopsOnHerCard) {
    Save({}, {});
    Open();
    OpenPanel();
    const auto diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    const auto icon = World::Find<LoadDollManager>()->characters.back();
    const auto doll = icon->GetBelow<Engine::UiSkeleton>();
    const float home = doll->transform->LocalPosition().y;
    const auto highest = [&] {
        float height = 0;
        for (int frame = 0; frame < 30; ++frame) {
            game->Frame();
            height = std::max(height, doll->transform->LocalPosition().y - home);
        }
        return height;
    };
    diamonds->SetCount(10);
    game->Tap(game->InView(*icon->object->Find("Price")));
    EXPECT_EQ(highest(), 0) << "she is too dear";
    diamonds->SetCount(120);
    game->Tap(game->InView(*icon->object->Find("Price")));
    EXPECT_GT(highest(), 8);
    EXPECT_FALSE(doll->frozen);
    game->Run(3);
    EXPECT_EQ(doll->transform->LocalPosition().y, home);
    EXPECT_TRUE(doll->frozen) << "only her picture stands there again";
}

TEST_F(SportClub, ANewDollComesIntoThePanel) {
    Save({0}, {0});
    Open();
    auto& creator = *World::Find<CreateDollHandler>();
    creator.OpenPanel();
    game->Run(1);
    creator.ClosePanel();
    const auto icon = Icon(Character::Avatar, 1);
    ASSERT_TRUE(icon);
    EXPECT_FALSE(Own::Load(club).GetSkinByID(1)->Name().empty());
    game->Run(6);
    EXPECT_EQ(creator.create->object->Find("Done")->transform->Scale(), Vec3(1, 1, 1))
        << "it pulses for nobody";
}

// Not out of the club: the doll would be lost.
TEST_F(SportClub, TheBackKeyEndsTheCreator) {
    Save({0}, {0});
    Open();
    const auto press = [this] {
        Engine::Keys::Press(Engine::Keys::back);
        game->Frame();
        Engine::Keys::Release(Engine::Keys::back);
        game->Run(0.1);
    };
    World::Find<CreateDollHandler>()->OpenPanel();
    game->Run(1);
    press();
    EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    EXPECT_FALSE(World::Find<CreateDollHandler>()->create->object->IsActive());
    EXPECT_TRUE(Icon(Character::Avatar, 1));
    press();
    EXPECT_TRUE(KOZ::SceneLoader::IsLoadingLevel());
}

TEST_F(SportClub, ArrowsLeadFromDollToDoll) {
    Save({0, 1, 2}, {0, 1, 2});
    Open();
    auto& arrows = *World::Find<ChangeDoll>();
    const auto& count = *arrows.object->Find("Count/Text")->Get<Engine::Label>();
    std::vector<int> seen;
    ChangeDoll::dollChanged.Add(&arrows,
                                [&](PersonageController& doll) { seen.push_back(doll.GetSkinIndex()); });
    EXPECT_EQ(count.text, "3/3");
    arrows.RightButton();
    EXPECT_EQ(count.text, "1/3");
    arrows.LeftButton();
    arrows.LeftButton();
    EXPECT_EQ(count.text, "2/3");
    EXPECT_EQ(seen, (Ints{0, 2, 1}));
    for (const bool show : {false, true}) arrows.object->SetActive(show); // a play button was in their place
    EXPECT_EQ(count.text, "2/3");
    for (const auto& doll : Dolls()) doll->Hide();
    EXPECT_EQ(count.text, "0/0");
    arrows.RightButton();
}

TEST_F(SportClub, ThePortraitShowsWhoCameLastOrElseTheLastInTheList) {
    Save({0, 1, 2}, {0, 1, 2});
    Open();
    const auto& count = *World::Find<ChangeDoll>()->object->Find("Count/Text")->Get<Engine::Label>();
    Dolls()[0]->Hide();
    EXPECT_EQ(count.text, "2/2");
    World::Find<ModifiedCharactersFactory>()->CreateCharacter(Character::Avatar, 0, {});
    EXPECT_EQ(count.text, "1/3");
}

/// A small child with two hands: each doll is either in the club or in the panel, whatever is pulled where.
TEST_F(SportClub, LosesNobody) {
    Save({0, 1, 2, 3, 4, 5}, {0, 1, 2, 3});
    Open();
    const auto anywhere = [] {
        return Vec2(Random::Float(140, Engine::Screen::width),
                    Random::Float(0, Engine::Screen::height - 140.f));
    };
    for (int pull = 0; pull < 400 / Engine::shorterBy; ++pull) {
        auto dolls = Dolls();
        if (dolls.empty())
            dolls.push_back(
                World::Find<ModifiedCharactersFactory>()->CreateCharacter(Character::Avatar, 0, {}));
        const auto icons = World::Find<LoadDollManager>()->characters;
        const bool isDoll =
            pull % 2 || !World::Find<Panel>(); // that one is away while a doll waits at a game
        if (!isDoll) OpenPanel();
        const Vec2 from = isDoll ? On(*dolls[size_t(pull) % dolls.size()]).screen
                                 : Engine::Spot(*icons[icons.size() - 1 - size_t(pull) % 6]->object).screen;
        game->Press(from);
        for (int part = 0; part < 4; ++part) {
            if (part == 2 && pull % 5 == 0) game->Press(anywhere(), 2);
            game->Move(part % 2 ? anywhere() : from + Vec2{0, 30});
        }
        game->Release();
        if (pull % 5 == 0) game->Release(2);
        game->Run(pull % 7 ? 0.2 : 2);
        if (KOZ::SceneLoader::IsLoadingLevel() || !World::Find<LoadDollManager>()) { // she went into a game
            game->Run(5);
            Open();
        }
        for (int id = 0; id < 6; ++id) {
            const bool isPresent(
                World::Find<ModifiedCharactersFactory>()->GetActiveDollInLocation(Character::Avatar, id));
            ASSERT_NE(isPresent, Icon(Character::Avatar, id)->object->IsActive()) << id << " after " << pull;
        }
        ASSERT_EQ(SavedIds().size() + Present::LoadMasters(club).Masters.size(), Dolls().size());
    }
}

} // namespace Location
