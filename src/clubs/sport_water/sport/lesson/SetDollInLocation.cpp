#include "clubs/sport_water/sport/lesson/SetDollInLocation.h"

#include "clubs/sport_water/sport/bowling/BowlingPlaceController.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/physics/Colliders.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

using Game::Characters_UI::Scripts::Panel, Game::Characters_UI::Scripts::ShowHideButton;
using Game::Tutorial::TutorialBase;
using Lane = BowlingPlaceController;

COMPONENT(SetDollInLocation, TutorialBase, OnTutorial, Next, StopCamera, StartCamera)

constexpr float rightEdge = -83;    // of the bowling zone
constexpr float bottomEdge = -3.8f; // for fingers that carry: a doll can't go back into the panel
constexpr float beforeDrag = 0.2f, beforeTap = 0.1f; // s
constexpr float cardDrag = 1.5f;                     // s
constexpr float rest = 0.4f;                         // s at the end of a drag
constexpr float drag = 1.2f;                         // s
constexpr float beforePanel = 0.6f;                  // s; the view has arrived
constexpr float beforePlayButton = 1;                // s; it pops up then
constexpr Vec3 grip{0, 1.5f, 0};                     // from her feet to the finger that carries her
constexpr float fingerWidth = 110 / 720.f;           // of the view's height
constexpr float viewBorder = 2.5f;                   // units; she may step aside where she is let go
constexpr float bootsRoom = 1.4f;                    // units, from her place to the far side of the shoes
constexpr float pulseTime = 2;                       // s

void SetDollInLocation::SetPanelParent(const Object& charactersUI, Ref<LocationController> club) {
    locationController = std::move(club);
    panel = charactersUI.GetBelow<Panel>(true);
    showHideButton = charactersUI.GetBelow<ShowHideButton>(true);
    dollManager = charactersUI.GetBelow<Game::BottomPanel::LoadDollManager>(true);
}

void SetDollInLocation::Next() {
    if (CurrentStepIndex() < std::ssize(steps)) NextStep();
}

void SetDollInLocation::StopCamera() {
    cameraFollow->StartFix();
    cameraMover->Stop();
}

// ---- the beginning ----

void SetDollInLocation::OnTutorial() {
    if (!IsTutorialActive()) return;
    card = FirstOwnCard();
    steps.clear();
    if (!card) return Finish();
    ClearTheStage();
    ModifiedCharactersFactory::OnCharacterCreated.Add(
        &awaited, [this](PersonageController& arrived) { OnDollArrived(arrived); });
    steps.push_back(
        CreateDragStep(card->transform, dollPosition, beforeDrag, cardDrag).Saying("lesson_bring_doll"));
    steps[0].TimeToRest = rest;
    ShowLane(true);
    Start(OpenPanel());
    Start(ShowCard());
}

Ref<SetDollInLocation::Card> SetDollInLocation::FirstOwnCard() const {
    for (const auto& one : dollManager->characters)
        if (one->Character == Character::Avatar && one->object->IsActive()) return one;
    return nullptr;
}

/// Nothing is left that could lead away from the lesson.
void SetDollInLocation::ClearTheStage() {
    panel->IsLocked = true;
    buttons.Lock(*locationController->object);
    buttons.Lock(*playButton->object);
    for (const auto& button : hides) button->SetActive(false);
    OpenPlaces(false);
    StopCamera();
    cameraFollow->SetEnabled(false); // a view that went after doll or ball would lose the other one
    locationController->Get<LoadDollOnSceneManager>()->SetEnabled(false);
    for (const auto& other : World::FindAll<PersonageController>()) other->ActivateBlockingMode();
}

void SetDollInLocation::OpenPlaces(bool open) {
    sitPosition->SetEnabled(open);
    shadowMiniGame->GetAbove<Engine::Collider>()->SetEnabled(open);
}

Steps SetDollInLocation::OpenPanel() {
    co_await Engine::RealSeconds(beforePanel);
    if (!panel->IsHidden()) co_return;
    showHideButton->Button_OnClick();
    cameraFollow->ShowPanelInTutorial();
}

Steps SetDollInLocation::ShowCard() {
    co_await Engine::RealSeconds(startDelay);
    locationController->ChangeXMaxCamera(rightEdge);
    ShowLane(); // the panel may have cut the view's trip short
    Engine::Display::onResized.Add(this, [this](int, int) {
        if (CurrentStepIndex() <= StartLane) ShowLane();
    });
    buttons.Unlock(*card->object);
    card->SetEnabled(false); // a tap on it would offer to remove her
    Init();
    card->GoWith(GetFinger()->transform);
}

void SetDollInLocation::ShowLane(bool travels) {
    Vec3 at = cameraPosition->transform->Position();
    at.x = std::max(at.x, dollPosition->Position().x + bootsRoom - Engine::Camera::Main()->Size().x / 2);
    cameraFollow->SetOnPos(at, true, travels);
    if (!doll) panel->Reveal(*card->object);
    if (!IsAt(PutOnLane)) return;
    KeepDollInView();
    const Area area = doll->activityComponent->DragArea();
    doll->movementController->SetOnFreeGround(area.Clamp(doll->transform->Position()));
}

// ---- step by step ----

void SetDollInLocation::OnDollArrived(PersonageController& arrived) {
    doll = &arrived;
    locationController->ChangeXMaxTutorial(rightEdge);
    locationController->ChangeYMinTutorial(bottomEdge);
    panel->HidePanel();
    cameraFollow->HidePanelInTutorial();
    awaited.Drop();
    PersonageController::activityTaken.Add(&awaited, [this](Activity& thing) { OnThingTaken(thing); });

    LetDollBeDragged(false);
    WidenDoll(true);
    doll->movementController->SetOnFreeGround(dollPosition->Position() - grip); // wherever she fell
    doll->movementController->isCanMove = false;
    doll->wishController->SetEnabled(false);
    doll->wishController->ShowWishCloud(WishType::BOWLING_BALL);
    StartPulse(ball);

    const Ref<Transform> her = doll->object->Find("Hint")->transform;
    steps.insert(steps.end(),
                 {CreateDragStep(ball, her, beforeDrag, drag).Saying("variduv_38"),
                  CreateDragStep(her, shadowGameInLocation, beforeDrag, drag).Saying("lesson_lane"),
                  CreateDragStep(boots, her, beforeDrag, drag).Saying("lesson_shoes"),
                  CreateClickStep(playButton, beforeTap).Saying("lesson_throw"),
                  CreateDragStep(her, shadowMiniGame, beforeDrag, drag).Saying("lesson_entrance"),
                  CreateClickStep(playGameButton, beforeTap).Saying("lesson_game")});
    for (auto& step : steps) step.TimeToRest = rest;
    NextStep();
}

/// A small hand lets go beside her, and that counts too. All that lies there can still be picked up.
void SetDollInLocation::WidenDoll(bool wide) {
    const auto area = doll->Get<Engine::BoxCollider>();
    if (wide) dollSize = area->Size();
    const float edge = fingerWidth * Engine::Camera::Main()->Size().y / doll->transform->Scale().y;
    area->SetSize(wide ? dollSize + Vec2{edge, edge} * 2 : dollSize);
    wide ? doll->activityComponent->ChangeHitPriority(0) : doll->activityComponent->BackHitPriority();
}

void SetDollInLocation::OnThingTaken(Activity& thing) {
    if (thing.activityType == ActivityType::BOWLING_BALL && IsAt(GiveBall)) OnBallTaken(thing);
    if (thing.activityType == ActivityType::BOWLING_SHOES && IsAt(GiveShoes)) OnShoesTaken();
}

void SetDollInLocation::OnBallTaken(Activity& taken) {
    // Without this ball the lane would not take her: it can't be taken away or pushed out of her hand. The
    // others stand behind her, where a finger that wants her would find them.
    taken.EnableCollider(false);
    for (const auto& other : ball->object->Parent()->GetAllBelow<Activity>()) other->EnableCollider(false);
    doll->takerComponent->activitiesTypes = {ActivityType::BOWLING_SHOES};
    KeepDollInView();
    WidenDoll(false);
    LetDollBeDragged(true);
    wishesController->GenerateWishForCurrentDoll(*doll, EmojiDialogue::WishesTypes::Taker,
                                                 WishType::PLAY_BOWLING, 0);
    EndPulse(ball);
    Lane::InPlace.Add(&awaited, [this] { OnLaneEntered(); });
    NextStep();
}

void SetDollInLocation::KeepDollInView() {
    const Rect view = Engine::Camera::Main()->View();
    Area area = LocationController::ActivityArea();
    area.xMIN = view.Min().x + viewBorder;
    area.xMAX = view.Max().x - viewBorder;
    doll->activityComponent->SetDragArea(area);
}

void SetDollInLocation::OnLaneEntered() {
    if (!IsAt(PutOnLane)) return;
    LetDollBeDragged(false);
    WidenDoll(true);
    shadowGameInLocation->GetAbove<Lane>()->Activate(false); // the place beside her calls nobody
    NextStep();
    if (doll->takerComponent->TryToFindActivity(ActivityType::BOWLING_SHOES))
        OnShoesTaken(); // the child was ahead of the hand
    else
        StartPulse(boots);
}

void SetDollInLocation::OnShoesTaken() {
    WidenDoll(false);
    buttons.Unlock(*playButton->object);
    EndPulse(boots);
    awaited.Drop();
    Lane::OnStartGame.Add(&awaited, [this] { Stop(); });
    Lane::OutPlace.Add(&awaited, [this] { OnThrown(); });
    NextStep();
}

void SetDollInLocation::OnThrown() {
    if (doll->wishController->wishCompleted) return; // the lane tells it again once she has paid
    doll->wishController->SetEnabled(false);
    awaited.Drop();
    EntryPointController::onPointEntry.Add(&awaited, [this] { OnEntranceEntered(); });
    OpenPlaces(true);
    StartCamera();
    cameraFollow->SetEnabled(true);
    cameraFollow->StartMove(*positionToGetInGame, true, true);
    doll->activityComponent->InitilizeLimitPositions();
    LetDollBeDragged(true);
    NextStep();
    buttons.Unlock(*playGameButton->object);
}

void SetDollInLocation::OnEntranceEntered() {
    LetDollBeDragged(false);
    StopCamera();
    awaited.Drop();
    PlayButtonController::SwichTo.Add(&awaited, [this](KOZ::Scenes scene) { OnSwitch(scene); });
    Stop();
    Start(ShowPlayButton());
}

Steps SetDollInLocation::ShowPlayButton() {
    co_await Engine::RealSeconds(beforePlayButton);
    NextStep();
}

void SetDollInLocation::OnSwitch(KOZ::Scenes scene) {
    if (scene != KOZ::Scenes::Bowling || !IsAt(StartGame)) return;
    locationController->Get<LoadDollOnSceneManager>()->Save(); // from now on she lives in the club
    NextStep();
}

// ---- the thing that she needs next ----

void SetDollInLocation::StartPulse(Ref<Transform> thing) {
    pulse = Engine::Tween::Wobble(thing, {1, 1, 1}, pulseTime).BackAndForth().LinkTo(this);
}

/// What pulses already begins anew.
void SetDollInLocation::Hop(Ref<Transform> wanted) {
    if (IsAt(BringDoll)) card->Rejoice();
    if (!pulse.IsActive()) return TutorialBase::Hop(wanted);
    EndPulse(wanted);
    StartPulse(wanted);
}

void SetDollInLocation::EndPulse(Ref<Transform> thing) {
    pulse.Kill();
    thing->SetScale(1);
}

} // namespace Location::SportClub
