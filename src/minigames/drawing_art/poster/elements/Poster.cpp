/*
 * Keeps the elements in the order they came, finds room for new ones and leaves only the newest
 * open to change. Adding and removing both end in `UpdateElements`, which passes that right on and
 * reports whether there are enough. `FindPlace` must come before `SetElement`, or the element
 * would be in its own way. From `OnShown` on, touches on older elements are answered with a
 * refusal, until `Finish` fixes them all.
 */
#include "minigames/drawing_art/poster/elements/Poster.h"

#include "engine/tween/Tween.h"
#include "foundation/pictures/FreePlace.h"
#include "foundation/sounds/PlayEffect.h"
#include "minigames/drawing_art/poster/lists/ContentButtons.h"

namespace Game::Poster {

COMPONENT(Poster, Component)

constexpr float showTime = 1; // s
// Units from the paper's lower rim. All backgrounds have ground there; the dolls who stand on it are so high.
constexpr float nearGround = 0.5f, farGround = 2.3f, overHeads = 4.1f;

void Poster::OnCreated() { BackgroundButton::OnSelected.Add(this, &Poster::SetBackground); }

// The event is static and outlives the poster, so it must not keep a call to it.
void Poster::OnDestroyed() { BackgroundButton::OnSelected.Remove(this, &Poster::SetBackground); }

void Poster::Show() {
    Engine::Tween::Move(transform, showPos->Position(), showTime).Ease(Engine::Ease::OutBack);
}

void Poster::SetBackground(Ref<Engine::Sprite> sprite) {
    background->sprite = std::move(sprite);
    hasBackground = true;
}

void Poster::FindPlace(MultiTouchElement& element) const {
    // If the poster is still 3 units below its final position, the element first moves 3 down too
    // and so keeps its place relative to the paper.
    const Vec2 slide = transform->Position() - showPos->Position(); // it may still be on its way
    element.transform->Move(slide);
    // Moves by the centre of what is seen, which needn't be where the transform stands.
    element.transform->Move(FreePlace(element) - element.Area().Center());
}

Vec2 Poster::FreePlace(const MultiTouchElement& element) const {
    std::vector<Rect> others;
    for (const auto& other : multiTouchElements) others.push_back(other->Area());
    const Rect paper = background->Bounds(), wish = element.Area();
    const Vec2 size = wish.Size(), middle = wish.Center();
    if (element.stands) {
        // A band from 0.5 to 2.3 units above the lower rim, so 1.8 high. If nothing fits there,
        // the whole paper is searched.
        const Rect ground{paper.x, paper.y + nearGround, paper.width, farGround - nearGround};
        if (const auto place = FindStandingPlace(ground, size, middle.x, others)) return *place;
        return FindFreePlace(paper, size, middle, others);
    }
    // First above the heads, from 4.1 units up, then from 2.3. A place is taken only if it hardly
    // hides the others; failing both, the whole paper will do.
    for (const float lowest : {overHeads, farGround}) {
        const Rect sky{paper.x, paper.y + lowest, paper.width, paper.height - lowest};
        // `place` is a middle, but a `Rect` starts at its corner: a size of 2 by 2 around (5, 6)
        // starts at (4, 5).
        const Vec2 place = FindFreePlace(sky, size, middle, others), corner = place - size / 2;
        if (HardlyHides({corner.x, corner.y, size.x, size.y}, others)) return place;
    }
    return FindFreePlace(paper, size, middle, others);
}

void Poster::SetElement(MultiTouchElement& element) {
    multiTouchElements.emplace_back(&element);
    UpdateElements();
}

void Poster::RemoveElement(MultiTouchElement& element) {
    element.OnRemoveElement.Remove(this, &Poster::RemoveElement);
    // Out of the list before it is destroyed, so that `UpdateElements` no longer touches it. The
    // one before it becomes the newest and can be changed again.
    std::erase(multiTouchElements, &element);
    Destroy(element.object);
    UpdateElements();
}

void Poster::UpdateElements() {
    const int count = int(multiTouchElements.size());
    for (const auto& element : multiTouchElements) element->Interactable(false);
    if (count > 0) {
        multiTouchElements.back()->Interactable(true);
        // The third element gets layer 4. If it goes, the second is set to 3, which it had before,
        // so the order of the layers holds.
        multiTouchElements.back()->SetLayer(count + 1);
    }
    (IsEnough() ? OnElementsAreEnough : OnElementsAreNotEnough).Raise();
}

void Poster::OnShown() {
    Engine::Gestures::onStart.Add(&touches, [this](const Engine::Gesture& gesture) { Touch(gesture); });
}

void Poster::Touch(const Engine::Gesture& gesture) {
    if (isFinished || multiTouchElements.empty() || gesture.IsOverUi()) return;
    // The newest can be moved, so a touch on it is no mistake.
    if (gesture.picked && gesture.picked == multiTouchElements.back()->object) return;
    const Vec2 point = Engine::Camera::Main()->ScreenToWorld(gesture.position);
    // Starts below the newest and goes down: with four elements it tries 2, 1 and 0, and with one
    // it tries none. Where several overlap, the upper one answers alone.
    for (size_t i = multiTouchElements.size() - 1; i-- > 0;) {
        if (!multiTouchElements[i]->Area().Contains(point)) continue;
        refusal.Play(multiTouchElements[i]->transform);
        return PlayEffect("SFX_color_palette_tap");
    }
}

void Poster::Finish() {
    isFinished = true;
    for (const auto& element : multiTouchElements) element->Fix();
}

} // namespace Game::Poster
