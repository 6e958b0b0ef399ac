/*
 * Runs errands in a club with one finger, as chains of steps that last over many frames: fetching
 * a doll from the panel, or carrying something to a place that takes it. Begin lets chance choose
 * from what the world holds at that moment and starts the chain as a coroutine. The chains share
 * fingerAt, which Press sets, Glide moves and Release reads, so they have to press before they
 * glide and release at the end.
 */
#include "game/ClubErrands.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/ui/ScreenPlace.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/services/CoroutineHandler.h"
#include "location/core/Aim.h"
#include "location/core/MovableActivity.h"
#include "location/core/panel/CharactersUI.h"

using namespace Location;
using Engine::Screen;
using Game::BottomPanel::CreateDollHandler, Game::BottomPanel::LoadDollManager;
using Game::Characters_UI::Scripts::CharacterContainer;
using Game::Scripts::CharactersModule::MasterBuyComponent;
using DollPanel = Game::Characters_UI::Scripts::Panel;

constexpr int finger = 1;
constexpr size_t fullClub = 6;     // dolls
constexpr float fingerSpeed = 30;  // pixels a frame
constexpr float panelTime = 1.2f;  // s until the panel is up and its list rests
constexpr float settleTime = 0.8f; // s until the view rests after a travel
constexpr double longestWay = 20;  // s
constexpr float nextDoor = 25;     // units
constexpr int farOdds = 6;         // one way in so many may lead further than next door
constexpr int entranceOdds = 10;   // one in so many may lead into a game

static Vec2 OnScreen(float partX, float partY) {
    return {partX * float(Screen::width), partY * float(Screen::height)};
}

/// Where a finger finds it; none while it is hidden or off the screen.
static std::optional<Vec2> Seen(const Ref<Object>& element) {
    const auto place = element && element->IsShown() ? Engine::ScreenPlaceOf(*element) : std::nullopt;
    // On a screen 1000 wide, x must lie between about 30 and 970, so what just peeks in at a side
    // does not count.
    return place && Rect::Between(OnScreen(0.03f, 0), OnScreen(0.97f, 1)).Contains(*place) ? place
                                                                                           : std::nullopt;
}

template <class T> Ref<T> ClubErrands::OneOf(const std::vector<Ref<T>>& all) {
    // An empty list has to be caught first, as its size less 1 would wrap round to a huge index.
    return all.empty() ? nullptr : all[std::uniform_int_distribution<size_t>(0, all.size() - 1)(chance)];
}

// ---- what to do ----

bool ClubErrands::Begin() {
    // ChooseErrand uses the factory without asking, so it must be found here.
    if (KOZ::SceneLoader::IsLoadingLevel() || !World::Find<ModifiedCharactersFactory>()) return false;
    // Empty steps mean that nothing suits at the moment; no errand starts, and the hand goes on
    // with a touch of its own.
    if (Steps steps = ChooseErrand()) errand = KOZ::CoroutineHandler::Start(std::move(steps));
    return IsBusy();
}

Steps ClubErrands::ChooseErrand() {
    // While a doll is being made, "Done" is the one errand, and it is tapped one time in three;
    // the other times leave room for random touches.
    if (const auto creator = World::Find<CreateDollHandler>(); creator && creator->create->object->IsShown())
        return OneIn(3) ? Tap(creator->create->object->Find("Done")) : Steps();
    const size_t dolls = World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation().size();
    // Below 3 dolls another is wanted for certain, from 3 to 5 half the time, and from 6 on no
    // more.
    const bool wantsMore = dolls < fullClub / 2 || (dolls < fullClub && OneIn(2));
    return wantsMore && World::Find<DollPanel>() ? FetchDoll() : ChooseCarrying();
}

Steps ClubErrands::ChooseCarrying() {
    // Drawn once for the whole choice. Drawn anew for each place, a club with many doors would
    // nearly always keep one of them in the list.
    const bool takesDoll = OneIn(2), goesFar = OneIn(farOdds), mayEnter = OneIn(entranceOdds);
    const Rect view = Engine::Camera::Main()->View();
    auto things = World::FindAll<MovableActivity>();
    std::erase_if(things, [&](const Ref<MovableActivity>& thing) {
        return !thing->IsCanMove || (thing->activityType == ActivityType::PERSONAGE) != takesDoll ||
               !view.Contains(thing->transform->Position());
    });
    const Ref<MovableActivity> thing = OneOf(things);
    const std::optional<Vec2> grip = thing ? Aim::At(*thing->object) : std::nullopt;
    if (!grip) return {};

    auto places = World::FindAll<ActivityTaker>();
    std::erase_if(places, [&](const Ref<ActivityTaker>& place) {
        const float way = Distance(place->transform->Position(), thing->transform->Position());
        // A thing may be a place as well and must not be put on itself. One 40 units away stays in
        // the list just when goesFar came up.
        return place->object == thing->object || !place->IsCanBeStanded(*thing) ||
               (way > nextDoor && !goesFar) || (place->takerType == TakerType::ENTRY_POINT && !mayEnter);
    });
    const Ref<ActivityTaker> place = OneOf(places);
    return place ? Carry(thing, place, *grip) : Steps();
}

// ---- the errands ----

/// When the panel shows nobody who can come, a new doll is made.
Steps ClubErrands::FetchDoll() {
    const Ref<DollPanel> panel = World::Find<DollPanel>();
    if (panel->IsHidden()) {
        co_await Tap(panel->object->Parent()->Find("Toggle"));
        co_await RealSeconds(panelTime);
    }
    // Asked again, since the tap may not have opened the panel, or it may have gone during the
    // wait.
    if (!panel || panel->IsHidden()) co_return;
    auto icons = World::Find<LoadDollManager>()->characters;
    std::erase_if(icons, [](const Ref<CharacterContainer>& icon) {
        const auto price = icon->Get<MasterBuyComponent>();
        return !Seen(icon->object) || (price && !price->IsUnlocked());
    });
    if (icons.empty()) {
        co_await Tap(panel->object->FindBelow("New"));
        co_return;
    }
    // Seen has a value here: the filter dropped the icons without one, and no frame has passed
    // since.
    Press(*Seen(OneOf(icons)->object));
    co_await Glide({fingerAt.x, OnScreen(0.5f, 0.5f).y});
    Release();
}

Steps ClubErrands::Carry(Ref<MovableActivity> thing, Ref<ActivityTaker> place, Vec2 grip) {
    // Either may vanish while the finger is on its way, so this is asked again after the waits.
    const auto makesSense = [&] { return thing && place && thing->isThisObject; };
    Press(grip);
    co_await Glide(grip + Vec2{0, 1.2f * Engine::Fingers::Slip()}); // a doll comes along only once it moves
    co_await NextFrame();
    bool hasTravelled = false;
    for (const double end = Time::Real() + longestWay; makesSense() && Time::Real() < end;
         hasTravelled = true) {
        // No edge ends the travelling. When that is so in the first round, hasTravelled stays
        // false and the finger goes straight to the drop.
        const std::optional<Vec2> edge = Aim::ToTravel(place->transform->Position());
        if (!edge) break;
        co_await Glide(*edge);
    }
    if (hasTravelled) {
        // Away from the edge, the view can come to rest before the spot for the drop is worked
        // out.
        co_await Glide(OnScreen(0.5f, 0.5f));
        co_await RealSeconds(settleTime);
    }
    for (int aiming = 0; aiming < 2 && makesSense(); ++aiming) // a doll walks on meanwhile
        if (const std::optional<Vec2> spot = Aim::ToDrop(*thing, *place)) co_await Glide(*spot);
    // Reached even when thing or place is gone; otherwise the finger would stay down after the
    // errand.
    Release();
}

// ---- the finger ----

Steps ClubErrands::Tap(Ref<Object> button) {
    const std::optional<Vec2> place = Seen(button);
    if (!place) co_return;
    Press(*place);
    // The frame in between lets the game see the finger down before it is lifted.
    co_await NextFrame();
    Release();
}

Steps ClubErrands::Glide(Vec2 to) {
    // A way of 100 pixels takes four frames: 30, 30, 30 and the rest. The last step sets the goal
    // itself, so the comparison at the end holds exactly, and a way of 0 is not divided by.
    do {
        co_await NextFrame();
        const float way = Distance(fingerAt, to);
        fingerAt = way <= fingerSpeed ? to : fingerAt + (to - fingerAt) * (fingerSpeed / way);
        Engine::Fingers::Move(finger, fingerAt);
    } while (fingerAt != to);
}

void ClubErrands::Press(Vec2 at) { Engine::Fingers::Press(finger, fingerAt = at); }
void ClubErrands::Release() { Engine::Fingers::Release(finger, fingerAt); }
