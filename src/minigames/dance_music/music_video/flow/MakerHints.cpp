#include "minigames/dance_music/music_video/flow/MakerHints.h"

#include "engine/input/PointerDispatcher.h"
#include "metagame/tutorials/VainTaps.h"

namespace RurerEdar::MusicVideo {

COMPONENT(MakerHints, Component)

constexpr float longEnough = 20; // s of a recording, after which the hand shows how to end it

/// Until a recording begins, and after it, all that stands on the stage only hops.
static bool IsOnStage(const Engine::Finger& finger) {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    return event && !event->pressed && !event->dragged;
}

void MakerHints::OnCreated() {
    for (const auto& hint : {place, record, watch}) hint->IsInVain = IsOnStage;
    for (const auto& hint : {dance, stop}) ::Game::Tutorial::IgnoreTouchesOfNothing(*hint);
    const auto isFilmed = [this] { return recordingController->ClipTime() > longEnough; };
    place->Choose = [this] { return FillTheStage(); };
    dance->Choose = [this, isFilmed] { return isFilmed() ? IdleHint::Move{} : LetHerDance(); };
    Tap(*record, recordButton, [this] { return bool(elementsInScene->AnyDoll()); });
    Tap(*stop, stopButton, isFilmed);
    Tap(*watch, playButton, [this] { return !playController->IsPlaying() && !covers->IsActive(); });
}

void MakerHints::Tap(IdleHint& hint, const Ref<Transform>& point, std::function<bool()> isDue) {
    hint.Choose = [this, point, isDue = std::move(isDue)] {
        return IdleHint::Move{isDue() && !musicVideoTutorial->IsTutorialActive() ? point : nullptr};
    };
}

IdleHint::Move MakerHints::FillTheStage() const {
    if (musicVideoTutorial->IsTutorialActive()) return {};
    if (const Ref<Transform> tapped = elementPanel->TappedCard())
        if (const Ref<Transform> outline = elementsInScene->PlaceFor(tapped->Position()))
            return {tapped, outline, "variduv_46"};
    if (elementsInScene->AnyDoll()) return {};
    const Ref<Transform> card = elementPanel->FirstDollInView();
    return card ? IdleHint::Move{card, elementsInScene->FirstDollPlace()} : IdleHint::Move{dollsTab};
}

IdleHint::Move MakerHints::LetHerDance() const {
    if (musicVideoTutorial->IsTutorialActive()) return {};
    if (const Ref<Transform> shown = animatePanel->ShownDance()) return {shown};
    const Ref<DollAction> doll = elementsInScene->AnyDoll();
    return {doll ? doll->object->Find("Middle")->transform : nullptr};
}

} // namespace RurerEdar::MusicVideo
