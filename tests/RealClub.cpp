#include "RealClub.h"

#include "characters/dolls/CharacterConfig.h"
#include "engine/device/Screen.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/ui/Rectangle.h"
#include "foundation/economy/Resource.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/audio/AudioController.h"
#include "location/core/Aim.h"
#include "location/core/LocationController.h"
#include "location/core/MovableActivity.h"
#include "location/core/TouchChecker.h"
#include "location/core/camera/CameraFollow.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/scene/ClubLessons.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "location/life/wishes/PersonsWishesController.h"

namespace Location {

using Engine::Camera, Engine::Screen, Engine::Spot;
using Game::Scripts::CharactersModule::CharacterSkin, Game::Scripts::CharactersModule::CharacterSkins;
using OwnDolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

constexpr float fingerSpeed = 60; // pixels a frame
constexpr float someSteps = 4;    // units
constexpr float nearEnough = 1;   // units between the middle of the view and where it should be
constexpr double longestWay = 90; // s; through a whole club
constexpr int aimings = 5;        // at a place that walks away meanwhile

static Vec2 ScreenMiddle() { return Vec2(float(Screen::width), float(Screen::height)) / 2; }
static Vec2 FingerPlace() { return Engine::Fingers::Find(1)->position; }
static Vec2 ToScreen(Vec2 point) { return Camera::Main()->WorldToScreen(point); }

/// Of its collider, if it has one.
static Vec2 MiddleOf(const Object& thing) {
    const auto collider = thing.Get<Engine::Collider>();
    return ToScreen(thing.transform->ToWorld(collider ? collider->Offset() : Vec2()));
}

static Object& Found(const Engine::Sought& thing) {
    if (!thing.Find()) throw std::runtime_error(Text("there is no \"", thing.Name(), "\""));
    return *thing.Find();
}

static std::string SceneOf(LocationType club) {
    return std::string(
        Engine::EnumName(Game::Scripts::Infrastructure::ScenesGetter::GetSceneByLocation(club)));
}

static Engine::Opening Visited(LocationType club, Engine::Opening opening) {
    opening.scene = SceneOf(club);
    for (const char* lesson : ClubLessons::all) opening.store.insert(opening.store.begin(), {lesson, 1});
    opening.store.insert(opening.store.begin(), {"Characters_first_time_creator" + opening.scene, 1});
    return opening;
}

RealClub::RealClub(LocationType club, Engine::Opening opening)
    : Play(Visited(club, std::move(opening))), ownScene(SceneOf(club)) {
    if (Engine::isSanitized) framesPerSecond /= 2; // clubs take longest, and slow tablets have them, too
    if (Engine::Fingers::All().empty()) return;
    if (const auto nothing = Aim::AtNothing(ScreenMiddle()))
        Tap(*nothing); // what a thumb has lifted goes home
    Run(0.5);
}

Engine::Spot EmptySpot() {
    const auto& touch = *World::Find<TouchChecker>();
    const Engine::Camera& camera = *Engine::Camera::Main();
    for (float y = 0.9f; y > 0.1f; y -= 0.1f)
        for (float x = 0.2f; x < 0.9f; x += 0.1f) {
            const Vec2 spot(x * float(Engine::Screen::width), y * float(Engine::Screen::height));
            if (!Engine::PointerDispatcher::IsOverUi(spot) && !touch.ThingAt(camera.ScreenToWorld(spot)))
                return spot;
        }
    throw std::runtime_error("something stands everywhere");
}

ClubWithoutWishes::ClubWithoutWishes(LocationType club, Engine::Opening opening)
    : RealClub(club, std::move(opening)) {
    World::Find<PersonsWishesController>()->StopGenerate();
    World::FindObject("/Club/UI/WhatNext/ToPlay")->SetActive(false);
}

bool RealClub::IsHeard(std::string_view sound) {
    return KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX);
}

// ---- dolls ----

PersonageController& RealClub::Bring(float x, Character who) {
    auto own = OwnDolls::Load();
    const int id = own.GetFreeID();
    if (who == Character::Avatar) {
        const auto looks = CharacterSkins::SportClub()->SkinSlots();
        own.ReplaceOrAddSkin(std::make_shared<CharacterSkin>(id, Text("Doll", id), looks));
        OwnDolls::Save(own);
    }
    const Area floor = LocationController::PersonageArea();
    const Vec2 at{x, (floor.yMIN + floor.yMAX) / 2};
    const auto doll = World::Find<ModifiedCharactersFactory>()->CreateCharacter(who, id, at);
    LookAt(at);
    return *doll;
}

PersonageController& RealClub::Bring(Sought beside, Character who) {
    const float x = Found(beside).transform->Position().x;
    return Bring(x - someSteps > LocationController::PersonageArea().xMIN ? x - someSteps : x + someSteps,
                 who);
}

std::vector<Ref<PersonageController>> RealClub::Dolls() const {
    return World::Find<ModifiedCharactersFactory>()->ActiveDollsInLocation();
}

std::string RealClub::MoveOf(const PersonageController& doll) {
    return doll.GetBelow<Engine::SkeletonPlayer>()->Playing();
}

std::set<std::string> RealClub::PicturesOf(const Object& doll) {
    const Engine::Skeleton& body = doll.GetBelow<Engine::SkeletonPlayer>()->GetSkeleton();
    std::set<std::string> pictures;
    body.ForEachDrawn(
        [&](const auto& drawn) { pictures.insert(body.GetRig().pictures[size_t(drawn.picture)]); });
    return pictures;
}

bool RealClub::Shows(const PersonageController& doll, std::string_view picture) {
    return std::ranges::any_of(PicturesOf(*doll.object),
                               [=](const auto& one) { return one.find(picture) != std::string::npos; });
}

int RealClub::Diamonds() {
    return GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->Count();
}

// ---- games ----

bool RealClub::EnterGame(Sought entrance, const std::string& scene) {
    return EnterGame(Bring(entrance), entrance, scene);
}

bool RealClub::EnterGame(Sought doll, Sought entrance, const std::string& scene) {
    if (!Carry(doll, entrance)) return false;
    Touch("/Club/PlayButton/Holder/Face");
    return RunUntilScene(scene);
}

bool RealClub::RunUntilBack() { return RunUntilScene(ownScene); }

// ---- the view ----

Spot RealClub::InView(Sought thing) {
    const Ref<Object> object = thing.Find();
    if (!object || Engine::Rectangle::Of(*object) || !World::Find<CameraFollow>()) return Play::InView(thing);
    if (Aim::ToTravel(object->transform->Position())) PanTo(object->transform->Position());
    std::optional<Vec2> spot;
    const auto isFound = [&] {
        if (!object->Get<Activity>() && !object->Get<ITapHitPriority>()) // the club leaves its touches to it
            spot = MiddleOf(*object);
        else if (!(spot = Aim::At(*object)))
            Run(0.5); // somebody may stand before it
        return spot.has_value();
    };
    if (!RunUntil(isFound)) throw std::runtime_error(Text("no finger can reach \"", thing.Name(), "\""));
    return *spot;
}

void RealClub::PanTo(Vec2 point) {
    const auto pull = [&] {
        const Camera& camera = *Camera::Main();
        const Vec2 way = LocationController::CameraArea().Clamp(point) - camera.transform->LocalPosition();
        if (way.Length() < nearEnough) return true;
        const Vec2 longest = ScreenMiddle() * 1.6f, wanted = way * camera.PixelsPerUnit();
        const Vec2 stroke{std::clamp(wanted.x, -longest.x, longest.x),
                          std::clamp(wanted.y, -longest.y, longest.y)};
        const std::optional<Vec2> from = Aim::AtNothing(ScreenMiddle() + stroke / 2);
        if (!from) return false;
        Press(*from);
        Glide(*from - stroke);
        RunUntil([&] { return IsViewAtRest(); }); // so the finger leaves where it came down, and taps nothing
        Release();
        return false;
    };
    if (!RunUntil(pull, longestWay)) throw std::runtime_error("the picture can't be pulled");
}

void RealClub::LookAt(Vec2 point) {
    World::Find<CameraMoving>()->StopParial(); // a thumb that lies there would hold the picture
    World::Find<CameraFollow>()->SetOnPos(point, false, false);
    Frame();
}

/// Takes a frame.
bool RealClub::IsViewAtRest() {
    const Vec2 before = Camera::Main()->View().Center();
    Frame();
    return Distance(Camera::Main()->View().Center(), before) < 0.01f;
}

// ---- carrying ----

bool RealClub::Carry(Sought thing, Sought place) {
    const Ref<MovableActivity> carried = Found(thing).Get<MovableActivity>();
    const Ref<ActivityTaker> taker = Found(place).Get<ActivityTaker>();
    if (!taker) throw std::runtime_error(Text("\"", place.Name(), "\" is no place"));
    PickUp(thing);
    if (const auto happens = std::exchange(meanwhile, {})) {
        happens();
        if (!Engine::Fingers::Find(1)) return Carry(thing, place);
    }
    if (const auto over = std::exchange(detour, {})) {
        Travel([&] { return *over; });
        Glide(ToScreen(*over));
    }
    Travel([&] { return Vec2(taker->transform->Position()); });
    for (int aiming = 0; aiming < aimings; ++aiming) {
        const Vec2 to = Aim::ToDrop(*carried, *taker).value_or(MiddleOf(*taker->object));
        const bool isThere = Distance(to, FingerPlace()) < fingerSpeed / 3;
        Glide(to);
        if (isThere) break;
    }
    Release();
    return carried && carried->currentTaker == taker;
}

void RealClub::CarryTo(Sought thing, Vec2 point) {
    PickUp(thing);
    Travel([&] { return point; });
    Glide(ToScreen(point));
    Move(ToScreen(point));
    Release();
}

void RealClub::PickUp(Sought thing) {
    const Ref<MovableActivity> movable = Found(thing).Get<MovableActivity>();
    Press(InView(thing));
    if (movable && !movable->isThisObject) // a doll, and what she holds, comes along only once it pulls
        Move(FingerPlace() + Vec2{0, 9 * Screen::pixelsPerMillimetre});
    if (movable && movable->isThisObject) return;
    Release();
    throw std::runtime_error(Text("\"", thing.Name(), "\" can't be picked up"));
}

void RealClub::Travel(const std::function<Vec2()>& point) {
    const auto hasArrived = [&] {
        const std::optional<Vec2> edge = Aim::ToTravel(point());
        if (edge) Glide(*edge);
        return !edge;
    };
    if (hasArrived()) return;
    if (!RunUntil(hasArrived, longestWay)) throw std::runtime_error("the view does not follow the finger");
    Glide(ScreenMiddle());
    RunUntil([&] { return IsViewAtRest(); });
}

void RealClub::Glide(Vec2 to) {
    const Vec2 from = FingerPlace();
    const int frames = 1 + int(Distance(from, to) / fingerSpeed);
    for (int frame = 1; frame <= frames; ++frame) Move(from + (to - from) * (float(frame) / float(frames)));
}

} // namespace Location
