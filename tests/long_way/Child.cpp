/*
 * Drives the game by touches and keeps the expected account in step with what the screen shows.
 * GoToClub sets `club` and `clubScene`, on which making, finding and dressing the doll and coming
 * back from a game all rely, so it has to come before them. Prices and rewards are read before the
 * tap that takes them, and booked afterwards. A wait that runs out throws, which ends the sitting
 * there instead of letting later steps touch the wrong screen.
 */
#include "Child.h"

#include "EndPanel.h"
#include "characters/closet/SkinItemButton.h"
#include "characters/dolls/MasterDolls.h"
#include "engine/ui/Label.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/panel/LoadDollManager.h"
#include "metagame/finger_hints/Finger.h"

namespace LongWay {

using Engine::Spot, Engine::Label;
using Game::BottomPanel::LoadDollManager;
using Game::Scripts::CharactersModule::Character;
using Game::Scripts::Infrastructure::ScenesGetter;

constexpr auto panel = "/Club/UI/Strip/Dolls/View";
constexpr double toLook = 2;        // s that she takes for what is new: one picture of the film
// A list 1000 high lets a thing lie up to 350 from its middle, on either side.
constexpr float wellWithin = 0.35f; // of a list's size, from its middle
constexpr int mostPushes = 20;

Child::Child(Account& account, OwnDolls& ownDolls, int seed)
    : RealClub({.scene = "MainMenu", .keepsStore = true, .seed = seed}), account(account),
      ownDolls(ownDolls) {
    Run(toLook);
}

// The condition is asked again as the game runs, for `longest` seconds at most.
void Child::Await(const char* what, const std::function<bool()>& isTrue, double longest) {
    if (RunUntil(isTrue, longest)) return;
    throw std::runtime_error(
        Text("in ", KOZ::SceneLoader::GetCurrentSceneName(), " she waits in vain for ", what));
}

void Child::Await(const std::string& scene) {
    // With no time of its own the inner call just looks whether the scene is there, and the outer
    // Await does the waiting.
    Await(scene.c_str(), [&] { return RunUntilScene(scene, 0); });
}

// ---- menu and map ----

void Child::ChooseLanguage(const std::string& language) {
    Touch((*this)["Language"].Find("Button"));
    Touch(language);
    Run(toLook);
}

void Child::GoToMap() {
    Touch((*this)["Play"].Find("Button"));
    Await("Map");
}

void Child::GoToClub(LocationType to) {
    const std::map<LocationType, std::string> houses{{LocationType::SPORT_CLUB, "Sport"},
                                                     {LocationType::WATER_CLUB, "Water"},
                                                     {LocationType::DANCE_CLUB, "Dance"},
                                                     {LocationType::DRAW_CLUB, "Draw"}};
    // Set before the touch, because the wait below needs the scene's name, and the doll's steps
    // use `club` later on.
    club = to;
    clubScene = Engine::EnumName(ScenesGetter::GetSceneByLocation(club));
    Run(toLook);
    Touch("/Clubs/" + houses.at(club));
    Await(clubScene);
    Run(toLook);
}

void Child::LeaveClub() {
    Touch("/Club/UI/Back");
    Await("Map");
}

const Object& Child::AwaitHand() {
    Run(1);
    // Looks the fingers up anew at each call and gives an empty Ref while none is shown, which the
    // wait takes as "not yet".
    const auto hand = [] {
        for (const auto& finger : World::FindAll<KOZ_Tutorials::Finger>())
            if (finger->IsShown()) return finger;
        return Ref<KOZ_Tutorials::Finger>();
    };
    Await("the hand", [&] { return bool(hand()); });
    return *hand()->object;
}

void Child::TapWhereShown() { Tap(AwaitHand()); }

// ---- dolls and what can be bought ----

/// And holds it there, so that it doesn't fly on.
void Child::Push(Vec2 from, Vec2 to) {
    constexpr int frames = 24;
    Press(from);
    // Goes in 24 equal parts, the last of which ends exactly on `to`. The finger then rests before
    // it lets go, so the list has no speed left.
    for (int frame = 1; frame <= frames; ++frame) Move(from + (to - from) * (float(frame) / frames));
    Run(0.3);
    Release();
    Run(1);
}

// Pushes by at most `reach` at a time and measures again after each push. In a list 1000 high, a
// thing 900 from the middle needs pushes of 350, 350 and 200, after which it lies in the middle.
// The spot is taken anew at the end, as the pushes have moved the thing.
Spot Child::ScrollTo(const Object& thing, const Object& list) {
    const Vec2 middle = InView(*list.Get<Engine::ScrollView>()).screen;
    const Vec2 reach = Engine::Rectangle::Of(list)->Size() * wellWithin;
    // A list counts as sideways once it is at least twice as wide as high: 600 by 400 is still
    // upright, 900 by 400 is not.
    const bool isUpright = reach.y > reach.x / 2;
    for (int push = 0; push < mostPushes; ++push) {
        const Vec2 way = Spot(thing).screen - middle;
        const Vec2 stroke = isUpright ? Vec2(0, std::clamp(way.y, -reach.y, reach.y))
                                      : Vec2(std::clamp(way.x, -reach.x, reach.x), 0);
        // The clamp gives the same value back when the thing is within reach, so the exact
        // comparison holds and no push is needed.
        if (isUpright ? stroke.y == way.y : stroke.x == way.x) break;
        // Centred on the middle of the list, so that both ends of the stroke stay inside it.
        Push(middle + stroke / 2, middle - stroke / 2);
        if (Distance(Spot(thing).screen - middle, way) < 1) break; // the list's end
    }
    return thing;
}

void Child::ShowPanel(bool show) {
    Run(1);
    // The button only toggles, so it is touched just when the panel's state differs from the
    // wanted one. Asking twice for the same state does no harm. The pause before lets a slide end,
    // since the state is read from the panel's height on the screen.
    if ((Spot(panel).screen.y > 0) != show) Touch("/Club/UI/Toggle");
    Run(1);
}

void Child::MakeDoll() {
    ShowPanel(true);
    Tap(ScrollTo((*this)[Text(panel, "/Content/New")], (*this)[panel]));
    Run(toLook);
    Touch("/Club/UI/Creator/Closet/Kinds/Dress");
    Run(toLook);
    Touch("/Club/UI/Creator/Done");
    NoteNewDoll();
    Run(toLook); // the doll rejoices before the maker closes
}

void Child::NoteNewDoll() {
    const int clubsOwn = club == LocationType::SPORT_CLUB ? 4 : 3; // who live there from the start
    // Sets the number instead of adding to it: 4 + 1 = 5 in the sport club and 3 + 1 = 4
    // elsewhere. It holds for one new doll in a club, and calling it again changes nothing.
    account[Row::Dolls(club)] = clubsOwn + 1;
    // Must be called while the panel's last entry is the new doll, because her id is taken from
    // there. OwnDoll and SavedAccount find her by this id.
    ownDolls[club] = World::Find<LoadDollManager>()->characters.back()->CharacterSkinID;
}

void Child::FetchDoll() {
    ShowPanel(true);
    const Vec2 card =
        ScrollTo(*World::Find<LoadDollManager>()->characters.back()->object, (*this)[panel]).screen;
    Drag(card, card + Vec2(0, 220));
    ShowPanel(false);
}

// The id alone is not enough, the doll must be an Avatar too. In a club with no noted doll, `at`
// throws as soon as an Avatar is met.
Location::PersonageController& Child::OwnDoll() const {
    for (const auto& doll : Dolls())
        if (doll->characterType == Character::Avatar && doll->GetSkinIndex() == ownDolls.at(club))
            return *doll;
    throw std::runtime_error("her doll is not in the club");
}

void Child::NoteBought(const std::string& thing, const std::string& tag) {
    // A tag of "50" takes 50 from the diamonds. A tag that doesn't begin with a number throws.
    account[Row::diamonds] -= std::stoi(tag);
    // The store knows only bought or not, so buying the same thing twice would give 2 here against
    // 1 there.
    ++account[Row::Bought(thing)];
    Run(toLook);
}

void Child::BuyMaster() {
    ShowPanel(true);
    for (const auto& icon : World::Find<LoadDollManager>()->characters) {
        const Ref<Object> tag = icon->object->Find("Price");
        // Icons with no tag, or with a hidden one, are not for sale.
        if (!tag || !tag->IsShown()) continue;
        // Copied before the tap, as the purchase may change the tag.
        const std::string price = tag->GetBelow<Label>()->text;
        Tap(ScrollTo(*tag, (*this)[panel]));
        NoteBought(Engine::EnumName(icon->Character), price);
        return ShowPanel(false);
    }
    throw std::runtime_error("no master is for sale");
}

void Child::DressUp(const std::string& kind) {
    Run(toLook);
    Touch((*this)["Kinds"].Find(kind));
    Run(toLook);
    for (const auto& thing : (*this)["Things"].GetAllBelow<FittingScene::SkinItemButton>()) {
        const Object& tag = *thing->object->Find("Price");
        if (!tag.IsShown()) continue;
        const Spot spot = ScrollTo(*thing->object, (*this)["Things"]);
        const std::string price = tag.GetBelow<Label>()->text;
        Tap(spot);
        NoteBought(thing->Skin(), price);
        // The first tap buys and the second puts it on. NoteBought lets time pass in between, and
        // the list is not pushed, so the spot still holds.
        Tap(spot);
        account[Row::Wears(club, thing->Skin())] = 1;
        return Touch("Done");
    }
    throw std::runtime_error("nothing to wear is for sale");
}

// ---- games ----

void Child::Enter(const Visit& visit) {
    if (!EnterGame(OwnDoll(), "/Zones/" + visit.zone + "/Entrance", visit.scene))
        throw std::runtime_error("she does not get into " + visit.scene);
    // By now the game is open, which PlayAndReturn expects.
    PlayAndReturn(visit);
}

void Child::PlayAndReturn(const Visit& visit) {
    SCOPED_TRACE(visit.scene);
    const double start = Played();
    const int before = Diamonds();
    visit.play(*this);
    // `play` ends when she has asked for the way back, not when she has arrived.
    Await(clubScene);
    std::cout << Text("  ", visit.scene, ": ", int(Played() - start), " s, ", Diamonds() - before,
                      " diamonds\n");
    // Checked after each game, so that a wrong sum shows up at the visit that caused it. The trace
    // above names the scene.
    EXPECT_EQ(Diamonds(), account[Row::diamonds]);
    Run(toLook);
}

void Child::TakeReward(const std::string& scene) {
    Await("the end panel", Engine::HasEndPanel);
    Run(Engine::untilTreasure);
    InView("Treasure");
    const Object& reward = *(*this)["Treasure"].Parent();
    // The plate shows the plain reward and she takes the doubled one: "15" books 30. It must be
    // read before the treasure is opened and the panel left.
    account[Row::diamonds] += 2 * std::stoi(reward.Find("Plate/Mask/Number")->Get<Label>()->text);
    if (!OpenTreasureAndLeave(*this, scene.empty() ? clubScene : scene))
        throw std::runtime_error("the end panel does not lead back");
}

} // namespace LongWay
