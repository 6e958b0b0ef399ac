// A new player's first afternoon, by touches alone and on one store.

#include "Child.h"

#include "TemporaryFolder.h"
#include "clubs/sport_water/sport/lesson/Pupil.h"
#include "clubs/sport_water/water/shop/Shopper.h"
#include "engine/draw/TextRenderer.h"
#include "framework/localization/Languages.h"
#include "location/core/entrances/EntryPointController.h"

#include <gmock/gmock.h>
#include <set>

namespace LongWay {
namespace {

namespace Preferences = Engine::Preferences;

// A variable that is set but empty counts as not set.
std::string Switch(const char* name, const char* otherwise) {
    const char* value = std::getenv(name);
    return value && *value ? value : otherwise;
}

/// She has been through `done` of them already.
void VisitAll(Child& child, const std::vector<Visit>& visits, size_t done = 0) {
    // A set, because two visits may share a zone. The zones of visits already done count too, so
    // `visits` must be the club's whole list even when `done` is not 0.
    std::set<std::string> zones;
    for (const Visit& visit : visits) zones.insert(visit.zone);
    EXPECT_EQ(zones.size(), World::FindAll<Location::EntryPointController>().size()) << "one is left out";
    for (size_t next = done; next < visits.size(); ++next) child.Enter(visits[next]);
    child.BuyMaster();
    child.LeaveClub();
}

/// She follows whichever hand is shown, until it has led her into that game.
void AcceptInvitation(Child& child, const Visit& visit) {
    // Looks without letting time pass, since FollowHints does the playing between two looks.
    const auto isIn = [&] { return child.RunUntilScene(visit.scene, 0); };
    if (!Location::SportClub::Pupil(child).FollowHints(isIn, 180))
        throw std::runtime_error("no hand leads her into " + visit.scene);
    // The hand has already led her in, so Enter, which would carry the doll there again, is not
    // used.
    child.PlayAndReturn(visit);
}

void PlayInSportClub(Child& child) {
    child.AwaitHand(); // the map's lesson
    child.GoToClub(LocationType::SPORT_CLUB);
    Location::SportClub::Pupil pupil(child);
    // The lesson comes in two parts, because the new doll must be noted between them, while she is
    // the last in the panel.
    if (!pupil.Learn(Location::SportClub::firstSteps))
        throw std::runtime_error("the first lesson does not end");
    child.NoteNewDoll();
    if (!pupil.Learn()) throw std::runtime_error("the second lesson does not end");
    child.account[Row::diamonds] += Location::PersonageController::wishReward; // for her doll's first throw
    const std::vector<Visit> visits = SportVisits();
    // The second lesson ends in the first game, so that one needs no entrance. The hand leads to
    // the second, and VisitAll goes on from the third.
    child.Await(visits.front().scene);
    child.PlayAndReturn(visits[0]);
    AcceptInvitation(child, visits[1]);
    VisitAll(child, visits, 2);
}

/// Buys something out of the carousel, and puts it on a shelf.
void GoShopping(Child& child) {
    Location::WaterClub::Shopper shopper(child);
    const auto item = shopper.Find(true);
    // Skin and price are read while the item is still for sale, before the touch that buys it.
    const std::string skin = item->Get<Location::OutfitShopController>()->SkinName();
    const std::string price = item->object->Find("Price")->GetBelow<Engine::TextRenderer>()->text;
    child.Run(1.2); // until taps no longer mean the capsule
    child.Touch(item);
    child.NoteBought(skin, price);
    // The order of the conditions matters: Carry really moves the item, so it is tried on free
    // shop shelves only. If one does not take it, the next is tried.
    for (const auto& place : child["/Zones/Shop"].GetAllBelow<Location::ActivityTaker>())
        if (place->takerType == TakerType::SHOP_SHELF && !place->TryToFindActivity() &&
            child.Carry(item, place)) {
            ++child.account[Row::OnShelf(skin)];
            return child.Run(2);
        }
    throw std::runtime_error("no shelf takes " + skin);
}

void PlayInWaterClub(Child& child) {
    child.GoToClub(LocationType::WATER_CLUB);
    // Follows the hand for as many steps as the sport club's first lesson has. After them the new
    // doll is the last in the panel, as NoteNewDoll needs.
    for (int step = 0; step < Location::SportClub::firstSteps; ++step) child.TapWhereShown();
    child.NoteNewDoll();
    child.FetchDoll();
    const std::vector<Visit> visits = WaterVisits();
    AcceptInvitation(child, visits[0]);
    GoShopping(child);
    VisitAll(child, visits, 1);
}

void PlayWithoutLesson(Child& child, LocationType club, const std::vector<Visit>& visits) {
    child.GoToClub(club);
    // No lesson makes a doll here, so she makes one herself and fetches it out of the panel before
    // Enter can carry it.
    child.MakeDoll();
    child.FetchDoll();
    VisitAll(child, visits);
}

/// Her doll waits in each club, and no lesson comes again.
void LookIntoEachClub(Child& child) {
    for (const LocationType club : allClubs) {
        child.GoToClub(club);
        // OwnDoll throws if the doll is missing. That is turned into a failure that names the
        // club, and the other clubs are still looked into.
        EXPECT_NO_THROW(child.OwnDoll()) << Engine::EnumName(club);
        child.LeaveClub();
    }
}

struct LongWay : testing::Test {
    LongWay() {
        const std::string size = Switch("FOURCLUBS_SIZE", "1280x720");
        // With "1280x720" the first stoi stops at the x and the second reads "720". Without an x,
        // find gives npos, npos + 1 is 0 and the whole text is read again, so "800" means 800 by
        // 800.
        Engine::Screen::Resize(std::stoi(size), std::stoi(size.substr(size.find('x') + 1)));
    }
    // Runs before the members are destroyed, so the store in the folder is no longer the open one
    // when the folder goes.
    ~LongWay() override { Preferences::Open(); }

    /// From a start of the game, which finds all that she had, to its end.
    void Sit(const std::function<void(Child&)>& play) {
        // The store is opened before the game starts and closed after the inner block has ended
        // the Child, so her whole life falls within it.
        Preferences::Open(folder / "preferences.db");
        {
            Child child(account, ownDolls, seed++);
            // Compared before she plays, so it tests what the sittings before have left. The first
            // time, the store must give the first diamonds and nothing else.
            EXPECT_THAT(SavedAccount(ownDolls), testing::ContainerEq(account));
            play(child);
            // Checked in each sitting, though the language is chosen in the first one at most, so
            // it must have been kept.
            EXPECT_EQ(Languages::GetLanguageName(), language);
            EXPECT_EQ(Log::Counted().errors, 0);
            EXPECT_EQ(Log::Counted().warnings, 0);
            std::cout << Text("  a sitting of ", int(child.Played() / 60), " minutes\n");
        }
        Preferences::Close();
    }

    TemporaryFolder folder;
    // Account and dolls belong to the test and not to the Child, who just refers to them. So they
    // last over all sittings, as the store does.
    Account account{{Row::diamonds, firstDiamonds}};
    OwnDolls ownDolls;
    const std::string language = Switch("FOURCLUBS_LANGUAGE", "English");
    // Goes up by one with each sitting: from 1, the three get 1, 2 and 3.
    int seed = std::stoi(Switch("FOURCLUBS_SEED", "1"));
};

// Two sittings play and the third only looks, so that what the second has won is also read back
// after a new start.
TEST_F(LongWay, LeadsThroughEveryEntranceAndAllIsKept) {
    Sit([&](Child& child) {
        // Has to happen in the menu, before she goes to the map.
        if (language != Languages::GetLanguageName()) child.ChooseLanguage(language);
        child.GoToMap();
        PlayInSportClub(child);
        PlayInWaterClub(child);
    });
    Sit([](Child& child) {
        child.GoToMap();
        PlayWithoutLesson(child, LocationType::DANCE_CLUB, DanceVisits());
        PlayWithoutLesson(child, LocationType::DRAW_CLUB, DrawVisits());
    });
    Sit([&](Child& child) {
        child.GoToMap();
        LookIntoEachClub(child);
        // Looking round must neither cost nor bring anything, so the account still has to match.
        EXPECT_THAT(SavedAccount(ownDolls), testing::ContainerEq(account));
    });
}

} // namespace
} // namespace LongWay
