/*
 * These tests cover what comes before and around a match: the preview that rolls through
 * opponents, the countdown, and the marker for a rival out of view. The Preview fixture hands over
 * Lina, loads the preview's template and gathers each opponent reported by Complete in chosen. Its
 * tests call Activate, let game time pass and then read names, dolls, colours and chosen. The
 * later tests build scenes of their own.
 */
#include "Play.h"
#include "TemporaryFolder.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/looks/SkinVariantSetter.h"
#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/match_start/CharactersPreview.h"
#include "metagame/minigame_frame/match_start/Countdown.h"

#include <set>

using namespace Engine;
using namespace Game::MiniGames;
using namespace Game::Scripts::CharactersModule;
using KOZ::AudioController;

namespace {

// The order of the members matters: game builds the scene before preview is looked up in it, and
// chosen exists before the constructor adds the handler that fills it.
struct Preview : testing::Test {
    Play game{
        R"({ "Preview": { "template": "MiniGame/Preview", "CharactersPreview": { "locationType": "WATER_CLUB" } } })"};
    CharactersPreview& preview = game.Get<CharactersPreview>("Preview");
    std::vector<Character> chosen;

    Preview() {
        CharacterTransferInfo::Preset("Lina", "WATER_CLUB", "");
        // The preview has to be hidden before it reports, so that whoever listens can start the
        // next part at once. This is checked at each completion in all tests of the fixture.
        preview.Complete.Add(&preview, [this](Character opponent) {
            EXPECT_FALSE(preview.IsShown());
            chosen.push_back(opponent);
        });
    }
    std::string NameOf(const std::string& side) {
        return game.Get<Label>("/Preview/" + side + "/Podium/Name/Label").text;
    }
    // Side is "Player" or "Opponent". The results of Find and Get are used unchecked, so the
    // template must keep a Doll with this component under both.
    SkinVariantSetter& DollOf(const std::string& side) {
        return *preview.object->Find(side + "/Doll")->Get<SkinVariantSetter>();
    }
};

} // namespace

TEST_F(Preview, RollsThroughTheOtherMastersOfTheClubAndStopsAtTheOpponent) {
    game.Run(0.1);
    // Loading the scene alone shows nothing; the canvas waits for Activate.
    EXPECT_FALSE(preview.GetCanvas()->IsShown());
    preview.Activate(Character::Haru);
    EXPECT_EQ(NameOf("Player"), "Lina");
    EXPECT_TRUE(AudioController::IsSoundPlaying("counter1"));
    // Either of two lines may be picked, so both are accepted.
    EXPECT_TRUE(AudioController::IsSoundPlaying("variduv_6") || AudioController::IsSoundPlaying("variduv_7"));

    std::vector<std::string> seen;
    const double start = game.Played();
    // The condition is also the observer: at each check until Complete has come, it compares the
    // name on the podium with the doll above it, which have to change together.
    ASSERT_TRUE(game.RunUntil([&] {
        if (!chosen.empty()) return true;
        EXPECT_EQ(NameOf("Opponent"), EnumName(DollOf("Opponent").Character()));
        // A name is noted only when it differs from the one before. A master who came up a second
        // time later in the roll would therefore be listed twice and fail the comparison below.
        if (seen.empty() || seen.back() != NameOf("Opponent")) seen.push_back(NameOf("Opponent"));
        return false;
    }));
    // Eight names need seven changes of 0.3 s, and the last one stays for 1 s, which makes 3.1 s.
    // The other tests run 4 s for a roll to have it surely over.
    EXPECT_NEAR(game.Played() - start, 7 * 0.3 + 1, 0.2);
    EXPECT_EQ(seen.back(), "Haru");
    // The order of the roll is left open, so the names are sorted. This must come after the check
    // of the last name, which needs the original order.
    std::ranges::sort(seen);
    EXPECT_EQ(seen,
              (std::vector<std::string>{"Alma", "Haru", "Ida", "Jonas", "Noemi", "Pavel", "Rami", "Sanna"}));
    EXPECT_EQ(chosen, std::vector{Character::Haru});
}

TEST_F(Preview, DrawsAmongAllOtherMastersOfTheClubAndCompletesOnceForEachRoll) {
    for (int round = 0; round < 50; ++round) {
        preview.Activate();
        // The second call arrives while the first roll is running. It must replace that roll and
        // not add to it, so 50 rounds give 50 reports and not 100.
        preview.Activate();
        game.Run(4);
    }
    EXPECT_EQ(chosen.size(), 50u);
    const std::set<Character> drawn(chosen.begin(), chosen.end());
    // All eight other masters from the roll test must be drawn at least once in the 50 rounds.
    EXPECT_EQ(drawn.size(), 8u);
    EXPECT_FALSE(drawn.contains(Character::Lina)) << "she plays";
    for (const Character master : drawn)
        EXPECT_EQ(CharactersSkeletonDataAssetLoader::Find(master).LocationType, LocationType::WATER_CLUB);
}

TEST_F(Preview, ShowsADollWhenNobodyWasHandedOverAndLeavesTheRecordAlone) {
    // The names are taken before Reset and compared at the end. The preview has to dress a doll
    // for a player nobody handed over, but must not write those clothes into the shared record.
    const std::vector<std::string> worn = CharacterTransferInfo::SkinVariant->GetAllSkinNames();
    CharacterTransferInfo::Reset();
    preview.Activate();
    game.Run(4);
    EXPECT_EQ(chosen.size(), 1u);
    EXPECT_TRUE(DollOf("Player")
                    .CharacterSkin()
                    ->GetSkinNameInSlot(Game::Scripts::CharactersModule::Slot::Head)
                    .starts_with("3_4"));
    EXPECT_EQ(CharacterTransferInfo::SkinVariant->GetAllSkinNames(), worn);
}

TEST_F(Preview, EachSideHasItsColour) {
    preview.Activate();
    game.Run(0.1);
    // A colour is read from the Image of the part, so each half of the backdrop can be compared
    // with the drum of the podium that stands on it.
    const auto colorOf = [&](const char* part) { return preview.object->Find(part)->Get<Image>()->color; };
    EXPECT_EQ(colorOf("Left"), colorOf("Player/Podium/Drum"));
    EXPECT_EQ(colorOf("Right"), colorOf("Opponent/Podium/Drum"));
    EXPECT_NE(colorOf("Left"), colorOf("Right"));
    EXPECT_TRUE(preview.object->Find("Floor")->Get<Image>()->sprite);
}

TEST_F(Preview, EveryMasterOfEveryClubCanStandThere) {
    std::set<std::string> names;
    for (const CharacterConfig& config : CharactersSkeletonDataAssetLoader::Config().CharacterConfigs) {
        // The avatar is left out, so it adds no name to the count below.
        if (config.Character == Character::Avatar) continue;
        preview.Activate(config.Character);
        game.Run(4);
        names.insert(preview.object->Find("Opponent/Podium/Name/Label")->Get<Label>()->text);
    }
    // NONE serves as the number of masters, so they have to stand before it in the enum. Two
    // masters with the same name, or one without a configuration, would make the set too small.
    EXPECT_EQ(names.size(), size_t(Character::NONE));
    // What goes wrong with a single master and is merely logged is found here, after all of them
    // have stood on the podium.
    EXPECT_EQ(Log::Counted().warnings + Log::Counted().errors, 0);
}

TEST(PreviewPicture, StandsInPlaceOfItsDoll) {
    TemporaryFolder files;
    files.Write("settings/Timo.json",
                R"({ "CharacterSpriteConfig": { "Character": "Timo", "Sprite": "match/cup" } })");
    const std::vector<std::string> folders = Content::Folders();
    // The temporary folder joins the two usual ones, and this has to happen before Play builds the
    // scene that names Timo's configuration. The folders are shared by the whole program, so the
    // old list is put back at the end.
    Content::SetFolders({files.path, folders[0], folders[1]});
    Play game(
        R"({ "Preview": { "template": "MiniGame/Preview", "CharactersPreview": { "characterSpriteConfigs": ["Timo"] } } })");
    Object& picture = game["/Preview/Opponent/Picture"];
    game.Get<CharactersPreview>("Preview").Activate(Character::Timo);
    // The picture isn't there at the first moment of the roll. When it appears, within 3 s, the
    // doll has to be gone.
    EXPECT_FALSE(picture.IsActive());
    EXPECT_TRUE(game.RunUntil([&] { return picture.IsActive(); }, 3));
    EXPECT_EQ(picture.Get<Image>()->sprite->Name(), "cup");
    EXPECT_FALSE(game["/Preview/Opponent/Doll"].IsActive());
    Content::SetFolders(folders);
}

TEST(Countdown, CountsSpeaksAndStartsThePlayAsOftenAsItIsAsked) {
    Play game(R"({ "Countdown": { "template": "MiniGame/Countdown" } })");
    Countdown& countdown = game.Get<Countdown>("Countdown");
    int starts = 0;
    countdown.OnComplete.Add(&countdown, [&] { ++starts; });

    // Going round twice shows that the countdown begins again from count_3 and reports once for
    // each call.
    for (const int round : {1, 2}) {
        // A line is still being spoken when the countdown begins. At 0.2 s the countdown's own
        // line isn't heard yet; at 0.6 s it is, and the old one has been cut off.
        AudioController::PlayVoice("variduv_7");
        countdown.Activate();
        game.Run(0.2);
        EXPECT_TRUE(countdown.GetCanvas()->IsShown());
        EXPECT_TRUE(AudioController::IsSoundPlaying("sfx_countdown"));
        EXPECT_EQ(game.Get<Image>("Sign").sprite->Name(), "count_3");
        EXPECT_FALSE(AudioController::IsSoundPlaying("variduv_8"));
        game.Run(0.4);
        EXPECT_TRUE(AudioController::IsSoundPlaying("variduv_8"));
        EXPECT_FALSE(AudioController::IsSoundPlaying("variduv_7"));
        EXPECT_TRUE(game.RunUntil([] { return AudioController::IsSoundPlaying("sfx_whistle"); }, 3));
        EXPECT_EQ(game.Get<Image>("Sign").sprite->Name(), "count_go");
        // The whistle and count_go come before the report: in round 1 starts is still 0 here and
        // becomes 1 during the next 3 s, after which the canvas is hidden.
        EXPECT_EQ(starts, round - 1);
        game.Run(3);
        EXPECT_EQ(starts, round);
        EXPECT_FALSE(countdown.GetCanvas()->IsShown());
    }
}

TEST(EnemyIndicator, StandsAtTheEdgeOfTheViewOnlyWhileSheIsOutOfIt) {
    // The rival starts at the origin, in the middle of the view, so there is nothing to point at
    // yet.
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": {}, "children": {
            "Indicator": { "template": "MiniGame/EnemyIndicator", "EnemyIndicator": { "target": "/Rival", "renderer": "/Rival" } } } },
        "Rival": { "picture": "match/cup" } })");
    Object& marker = *game["Indicator"].Find("Marker");
    game.Run(0.1);
    EXPECT_FALSE(marker.IsActive());

    // The camera leaves the origin so that a marker placed relative to the world instead of the
    // view would be noticed.
    game["Camera"].transform->SetPosition({5, 0, -10});
    for (const Vec3 away : {Vec3(40, 4), Vec3(-30, 0), Vec3(6, 20), Vec3(0, -20)}) {
        game["Rival"].transform->SetPosition(away);
        game.Run(0.1);
        ASSERT_TRUE(marker.IsActive());
        const Vec2 at(marker.transform->Position()), middle(5, 0);
        EXPECT_TRUE(Camera::Main()->View().Contains(at));
        EXPECT_GT((at - middle).Length(), 5);
        // The direction is measured from the middle of the view. For the rival at (6, 20) it is
        // (1, 20), almost straight up, and not the direction from the origin.
        EXPECT_NEAR(SignedAngle(at - middle, Vec2(away) - middle), 0, 0.5);
    }
    // The origin is now 5 units left of the middle, which is still inside the view.
    game["Rival"].transform->SetPosition({});
    game.Run(0.1);
    EXPECT_FALSE(marker.IsActive());
}
