#pragma once

#include "characters/looks/SkeletonAnimationInitializer.h"
#include "engine/tween/ScaleShake.h"
#include "minigames/dance_music/music_video/stage/DollAnimator.h"
#include "minigames/dance_music/music_video/stage/ElementMoving.h"

namespace RurerEdar::MusicVideo {

/// A master doll on the stage. While a clip is recorded she can be dragged, and asked to dance; at other
/// times she bobs at a touch, and leans after a finger that drags her.
class DollAction : public Component {
public:
    using ElementMoving = ::Game::MusicVideo::ElementMoving;

    static Event<DollAction&> ShowPanel; ///< she was touched, and can dance
    static Event<> HidePanel;
    static Event<DollAction&> AnimationSelect; ///< her move has changed
    static Event<> DraggedInVain;              ///< she has to stay where she is

    DollAnimator& Animator() const { return *animator; }
    Ref<TimeScale> GetTimeScale() const { return timeScale; }
    Ref<ElementMoving> GetElementMoving() const { return elementMoving; }
    const std::string& CurrentAnimation() const { return animator->CurrentAnimate; }
    const std::string& CurrentProps() const { return animator->CurrentProps; }
    const std::string& IdleAnimation() const { return animator->Idle(); }
    Character GetCharacter() const { return character; }

    /// Dresses her; only the first call acts.
    void Init();
    /// For playback: it goes on until the next one.
    void SetAnimation(const std::string& animate, const std::string& props);
    void SetButtonAnimation(const std::string& name) { SetAnimation(name, noProps); }
    void ClearTrack() { animator->ClearTrack(); }
    /// Decides between those who stand equally far back; 0 to 9.
    void SetOrder(int index) { order = index; }
    /// Before all others, wherever she is: nobody hides her from a finger.
    void StandInFront(bool does) { isInFront = does; }

    /// Neither touches nor drags.
    void BlockedAction(bool block);
    void BlockMoving(bool value) { elementMoving->IsCanMove(!value); }
    void CantMove();
    void CanMove() { BlockMoving(false); }

    void Bob() { bob.Play(transform); }
    void OnAnimationCanvas();
    void OffAnimationCanvas();
    void LeanAfter(Vec2 pull);
    void SpringBack(Vec2 pull);
    void Drag(DragDirection direction) { animator->DragOn(direction); }
    void DragOff(Ref<ElementAnimation> place) { animator->DragOff(place); }
    void OnAnimate(const std::string&, const std::string&) { AnimationSelect.Raise(*this); }
    void Play() { timeScale->Play(); }
    void Stop() { timeScale->Stop(); }
    void Destroy() { Engine::Destroy(object); }

    void OnCreated() override { Init(); }
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnLateFrame() override;
    /// She takes the press, which else would switch what stands behind her.
    void OnPointerPressed() override {}

private:
    Character character = Character::NONE;
    Ref<DollAnimator> animator;
    Ref<ElementMoving> elementMoving;
    Ref<TimeScale> timeScale;
    int order = 0;
    bool isBlocked = true;
    FIELDS(character, animator, elementMoving, timeScale, order, isBlocked)

    Engine::ScaleShake bob{{-0.03f, 0.05f, 0}, 0.5f, 5};
    Engine::Tween springing;
    bool isInit = false, isInFront = false;
    Connections links;
};

} // namespace RurerEdar::MusicVideo
