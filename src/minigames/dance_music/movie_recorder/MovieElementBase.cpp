/*
 * Turns gestures into changes of the element's transform and reports each finished change, both
 * through the static event and into the element's own list. The transform at the time of showing
 * is noted as the defaults. Each toggle of the recorder replays the own list from those defaults,
 * empties both lists and notes the state the element was left in as the new defaults. All
 * subscriptions hang on `links`, so gestures and toggles reach the element from OnShown until
 * OnHidden.
 */
#include "minigames/dance_music/movie_recorder/MovieElementBase.h"

#include "engine/draw/Camera.h"
#include "minigames/dance_music/movie_recorder/Actions.h"
#include "minigames/dance_music/movie_recorder/VideoMaker.h"

namespace Game::MusicVideo::Base {

using Engine::Gesture;
using Engine::Gestures;

COMPONENT(MovieElementBase, Component)

constexpr float pinchSpeed = 0.05f; // of scale, for each pixel and second
// They bound pinching only; a scale given to SetScale is reported as it is.
constexpr float minScale = 0.2f, maxScale = 2;
constexpr float previewTime = 1; // s

Event<int, const ElementAction&> MovieElementBase::ActionPerformed;

namespace {

Vec3 InWorld(const Gesture& gesture) { return Engine::Camera::Main()->ScreenToWorld({gesture.position, 0}); }

} // namespace

void MovieElementBase::OnShown() {
    TakeDefaults();
    ReportActive();
    ListenToGestures();
    VideoMaker::PreviousAction.Add(&links, [this] { ReturnToPreviousState(); });
}

void MovieElementBase::OnHidden() {
    ReportActive();
    links.Drop();
}

// VideoMaker lets a second report of this type cancel the first, so an element shown and hidden
// between two captures leaves no such change in the frame.
void MovieElementBase::ReportActive() {
    OnActionPerformed({.Type = ElementActionType::EnableElement, .Boolean = object->IsActive()});
}

// ---- gestures ----

void MovieElementBase::ListenToGestures() {
    Gestures::onStart.Add(&links, [this](const Gesture& gesture) {
        if (IsDragged(gesture)) initialPos = InWorld(gesture) - transform->Position();
        if (gesture.picked.Get() == object) EndPreview(); // else it would go on pulling at what is held
    });
    Gestures::onDown.Add(&links, [this](const Gesture& gesture) {
        // Keeps the offset taken at the start: with the finger at x 5 and the element at 3 it is
        // 2, so a finger at 6 puts the element at 4, not under the finger.
        if (IsDragged(gesture)) transform->SetPosition(InWorld(gesture) - initialPos);
    });
    Gestures::onUp.Add(&links, [this](const Gesture& gesture) {
        // The drag has already moved the element, so this only reports; a tap without any movement
        // reports a position too.
        if (IsDragged(gesture)) SetPosition(transform->Position());
    });
    Gestures::onTwist.Add(&links, [this](const Gesture& gesture) {
        if (IsHeldByTwo(gesture)) transform->Rotate({0, 0, gesture.angle});
    });
    Gestures::onPinchIn.Add(&links, [this](const Gesture& gesture) {
        if (IsHeldByTwo(gesture)) Pinch(-gesture.distance);
    });
    Gestures::onPinchOut.Add(&links, [this](const Gesture& gesture) {
        if (IsHeldByTwo(gesture)) Pinch(gesture.distance);
    });
    // Whichever element was held, all report.
    Gestures::onTwistEnd.Add(&links, [this](const Gesture&) { SetRotation(transform->Angles()); });
    Gestures::onPinchEnd.Add(&links, [this](const Gesture&) { SetScale(transform->Scale()); });
}

// At most one touch here and at least two in IsHeldByTwo, so no single gesture event can count for
// both.
bool MovieElementBase::IsDragged(const Gesture& gesture) const {
    return gesture.picked.Get() == object && gesture.touchCount <= 1;
}

bool MovieElementBase::IsHeldByTwo(const Gesture& gesture) const {
    return gesture.picked.Get() == object && gesture.touchCount > 1;
}

// The growth is added, not multiplied: 100 pixels in a step of 0.02 s give 0.02 * 100 * 0.05 =
// 0.1, so scales of 1 and 0.5 become 1.1 and 0.6. Each axis is clamped by itself, and z is set to
// 1.
void MovieElementBase::Pinch(float pixels) {
    const float growth = Time::Delta() * pixels * pinchSpeed;
    const auto grown = [growth](float scale) { return std::clamp(scale + growth, minScale, maxScale); };
    transform->SetScale({grown(transform->Scale().x), grown(transform->Scale().y), 1});
}

// ---- reports ----

void MovieElementBase::OnActionPerformed(const ElementAction& action) {
    // Nothing is merged here: two drags leave two Position entries in the own list, while
    // VideoMaker keeps just the later one for its frame.
    ActionPerformed.Raise(id, action);
    performedAction.push_back(action);
}

// The object of `part` may be another than this element's own, yet the report goes out under this
// element's id.
void MovieElementBase::Perform(const ElementAction& action, const Component& part) {
    Apply(action, *part.object, 0);
    OnActionPerformed(action);
}

void MovieElementBase::SetRotation(Vec3 angles) {
    transform->SetAngles(angles);
    OnActionPerformed({ElementActionType::Rotation, angles});
}

// ---- the preview ----

void MovieElementBase::SetDefaultRotation(Vec3 angles) {
    transform->SetAngles(angles);
    OnPerviousAction({ElementActionType::Rotation, angles});
}

// The old entries must go first, because ShowFrameAnimation takes the first one it finds of each
// type.
void MovieElementBase::TakeDefaults() {
    previousAction.clear();
    SetDefultPosition(transform->Position());
    SetDefaultRotation(transform->Angles());
    SetDefaultScale(transform->Scale());
}

void MovieElementBase::ReturnToPreviousState() {
    // Neither a preview that is halfway nor the start of the new one is how the element was left.
    EndPreview();
    const ElementAction left[] = {{ElementActionType::Position, transform->Position()},
                                  {ElementActionType::Rotation, transform->Angles()},
                                  {ElementActionType::Scale, transform->Scale()}};
    ShowFrameAnimation(previewTime);
    // Must follow ShowFrameAnimation, which reads both lists. An element with default x 0 that was
    // dragged to 3 now previews 0 to 3 and gets 3 as its default; a later drag to 5 previews 3 to
    // 5.
    performedAction.clear();
    previousAction.clear();
    for (const ElementAction& action : left) OnPerviousAction(action);
}

void MovieElementBase::EndPreview() {
    for (const Engine::Tween& tween : std::exchange(preview, {})) tween.Complete();
}

void MovieElementBase::ShowFrameAnimation(float frameTime) {
    for (const ElementAction& action : performedAction) {
        const auto start = std::ranges::find(previousAction, action.Type, &ElementAction::Type);
        if (start == previousAction.end()) continue; // flips, orders and moves have no default
        // Apply is given a target and a time but no start, so the element has to stand at its
        // default before the call.
        if (action.Type == ElementActionType::Position) transform->SetPosition(start->Vector3);
        if (action.Type == ElementActionType::Rotation) transform->SetAngles(start->Vector3);
        if (action.Type == ElementActionType::Scale) transform->SetScale(start->Vector3);
        preview.push_back(Apply(action, *object, frameTime));
    }
}

} // namespace Game::MusicVideo::Base
