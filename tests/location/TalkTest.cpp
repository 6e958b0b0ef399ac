#include "Club.h"
#include "location/life/talk/EmojiDialogue.h"

namespace Location {

using Engine::SpriteRenderer;

static std::vector<Ref<SpriteRenderer>> PicturesIn(const Object& row) {
    std::vector<Ref<SpriteRenderer>> shown;
    for (const Object* child : row.Children())
        if (child->IsShown()) shown.push_back(child->Get<SpriteRenderer>());
    return shown;
}

static bool Says(const PersonageController& doll) {
    return doll.IsWishCloudShowed() && !PicturesIn(*doll.GetBelow<EmojiReaction>()->object).empty();
}

/// Ana walks towards Bea, who stands, until they talk.
struct Meeting : Club {
    PersonageController& ana = Add("Ana", -8);
    PersonageController& bea = Add("Bea", 1, floorHeight, Character(0)); // dressed: only who is seen looks

    Meeting() : Club(soda) { Meet(); }
    void Meet() {
        ana.KillAllMovements();
        bea.KillAllMovements();
        ana.transform->SetPosition({-3, floorHeight});
        bea.transform->SetPosition({1, floorHeight});
        Run(0.1);
        ana.raycaster->Checking(1);
    }
};

TEST(Talk, DollsFaceEachOtherTakeTurnsAndWalkOn) {
    Meeting club;
    auto &ana = club.ana, &bea = club.bea;
    ASSERT_TRUE(ana.isHeDialogStarted && bea.isOnDialog);
    EXPECT_EQ(ana.movementController->direction, 1);
    EXPECT_EQ(bea.movementController->direction, -1);
    ana.wishController->isCanWish = bea.wishController->isCanWish = false;

    std::string turns;
    club.RunUntil([&] {
        EXPECT_FALSE(Says(ana) && Says(bea));
        const char speaker = Says(ana) ? 'a' : Says(bea) ? 'b' : 0;
        if (speaker && !turns.ends_with(speaker)) turns += speaker;
        return !ana.isOnDialog;
    });
    EXPECT_TRUE(turns == "aba" || turns == "abab") << turns;
    for (const auto* doll : {&ana, &bea}) {
        EXPECT_FALSE(doll->isOnDialog || doll->isHeDialogStarted || doll->IsWishCloudShowed());
        EXPECT_TRUE(doll->movementController->isMoving && doll->wishController->isCanWish);
    }
    club.Meet();
    EXPECT_FALSE(ana.isOnDialog) << "they have no news yet";
}

TEST(Talk, TakingEitherDollEndsItForBoth) {
    for (bool takesStarter : {true, false}) {
        Meeting club;
        auto& taken = takesStarter ? club.ana : club.bea;
        auto& left = takesStarter ? club.bea : club.ana;
        club.Run(1);
        club.Press(club.On(taken));
        club.Move(club.Point(taken.transform->Position() + Vec3{0, 3}));
        club.Run(0.2);
        EXPECT_TRUE(left.movementController->isMoving);
        club.Run(4);
        EXPECT_FALSE(taken.movementController->isMoving);
        EXPECT_FALSE(taken.isOnDialog || left.isOnDialog || Says(taken) || Says(left));
        club.Release();
        club.Run(1);
        club.Meet();
        EXPECT_TRUE(club.RunUntil([&] { return Says(club.bea); }, 4));
    }
}

TEST(Talk, WhoIsTakenOutOfItLooksForNothingWhileSheIsHeld) {
    Meeting club;
    club.Add("Ida", -8).movementController->isCanMove = false;
    bool hasFound = false;
    club.bea.raycaster->personageRaycasted.Add(&club.bea, [&](PersonageController&) { hasFound = true; });
    club.Run(1);
    club.Press(club.On(club.bea));
    club.Move(club.Point({-4, Club::floorHeight + 1.52f})); // her feet are level with Ida's
    club.Run(0.1);
    club.ana.KillAllMovements();
    club.Run(4);
    EXPECT_FALSE(hasFound);
}

TEST(Talk, ADrinkEndsIt) {
    Meeting club;
    club.Run(1);
    club.Drag("Soda", club.On(club.bea));
    club.Run(1);
    EXPECT_FALSE(club.ana.isOnDialog || club.bea.isOnDialog);
    EXPECT_TRUE(club.bea.isStartActivity);
    EXPECT_FALSE(club.bea.movementController->isMoving);
}

TEST(Talk, ThatIsBrokenOffLeavesBothTheirWishes) {
    Meeting club;
    const auto& drink = club.Get<Activity>("Soda");
    for (auto* doll : {&club.ana, &club.bea})
        doll->wishController->SetWishedActivity(const_cast<Activity&>(drink));
    club.Run(1);
    const int diamonds = club.Diamonds();
    club.Drag("Soda", club.On(club.bea));
    club.Run(1);
    EXPECT_TRUE(club.ana.wishController->IsHasWish() && Says(club.ana));
    EXPECT_TRUE(club.RunUntil([&] { return club.Diamonds() == diamonds + 5; }, 12));
}

TEST(Talk, ComesByItselfWhenDollsWalkAbout) {
    Club club("");
    std::vector<Ref<PersonageController>> dolls;
    for (float x : {-9, -3, 3, 9}) dolls.push_back(&club.Add(Text("Doll", x), x));
    EXPECT_TRUE(club.RunUntil(
        [&] { return std::ranges::any_of(dolls, [](auto doll) { return Says(*doll); }); }, 300));
}

TEST(Emoji, ARowFillsItsWidthAndOnePictureIsCapped) {
    Engine::Play game(R"({ "Row": { "EmojiReaction": { "maxBoundsSize": [3.2, 1.5] } } })");
    auto& row = game.Get<EmojiReaction>("Row");
    using enum WishType; // these pictures are 1.6 wide; NONE has none
    row.Show(ReactionsTypes::Wishes, {SIT, POWDER, NONE, SIT, POWDER});
    row.Show({});
    auto shown = PicturesIn(game["Row"]);
    ASSERT_EQ(shown.size(), 4u);
    for (size_t i = 0; i < shown.size(); ++i) {
        EXPECT_NEAR(shown[i]->transform->Position().x, -1.2 + 0.8 * double(i), 0.001);
        EXPECT_NEAR(shown[i]->transform->Scale().x, 0.5, 0.001);
    }
    row.Show(ReactionsTypes::Wishes, {SIT});
    shown = PicturesIn(game["Row"]);
    ASSERT_EQ(shown.size(), 1u);
    EXPECT_FLOAT_EQ(shown[0]->transform->Scale().x, 1.5);
}

TEST(Emoji, FiguresOfASceneSayTheirPhrases) {
    Engine::Play game(R"({ "Left": { "EmojiReaction": {} }, "Right": { "EmojiReaction": {} },
        "Talk": { "EmojiDialogue": { "dialogueData": "EmojiDialogues/AllDialogs/Hello", "dialogueOpponents": [
            { "OpponentIndex": 1, "EmojiReaction": "/Right" }, { "OpponentIndex": 0, "EmojiReaction": "/Left" } ] } } })");
    const auto seen = [&] { return Text(PicturesIn(game["Left"]).size(), PicturesIn(game["Right"]).size()); };
    game.Run(1);
    for (const char* pictures : {"10", "02", "10", "00"}) {
        EXPECT_EQ(seen(), pictures);
        game.Run(2);
    }
    Object& talk = game["Talk"];
    talk.SetActive(false);
    talk.SetActive(true);
    EXPECT_EQ(seen(), "10");
    talk.Get<EmojiDialogue::EmojiDialogue>()->SetEnabled(false);
    game.Run(3);
    EXPECT_EQ(seen(), "00");
}

} // namespace Location
