#include "minigames/dance_music/music_video/stage/DollAnimator.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace RurerEdar::MusicVideo {

using ::Game::Scripts::Extensions::EnumerableExtensions;

COMPONENT(DollAnimator, Component, SetIdleAnimation, ResetToDefaultSkin)

void DollAnimator::OnCreated() { curentIdle = EnumerableExtensions::GetRandomElement(idle); }

void DollAnimator::Init(Character who, std::shared_ptr<CharacterSkin> skin) {
    character = who;
    characterSkin = std::move(skin);
    SkeletonAnimation()->GetAnimations().completed.AddOnce(this, &DollAnimator::SetIdle);
}

void DollAnimator::SetAnimation(const std::string& animationName, const std::string& props, bool loops) {
    if (animationName.find("null") != std::string::npos) return;
    const bool hasProps = !props.empty() && props != noProps;
    const bool isRunning = loop && animationName == CurrentAnimate && props == CurrentProps;
    loop = loops || hasProps;
    if (!hasProps) {
        ResetToDefaultSkin();
    } else if (props != CurrentProps) {
        CurrentProps = props;
        SetPropsSkin(props);
    }
    CurrentAnimate = animationName;
    if (!isRunning || !loop) SkeletonAnimation()->Play(animationName, loop);
    Animation.Raise(CurrentAnimate, CurrentProps);
}

void DollAnimator::SetPropsSkin(const std::string& skinName) {
    std::vector<std::string> extra;
    if (skinName != noProps) extra.push_back(skinName);
    skinVariantSetter->SetSkinVariant(character, characterSkin, extra);
}

void DollAnimator::ResetToDefaultSkin() {
    if (CurrentProps == noProps) return;
    SetPropsSkin(noProps);
    CurrentProps = noProps;
    if (!propsElement) return;
    std::exchange(propsElement, nullptr)->OffElement();
    EndPropsAnimation.Raise();
}

void DollAnimator::SetIdleAnimation() {
    inDrag = false; // a drag that was cut short never tells of its end
    curentIdle = EnumerableExtensions::GetRandomElement(idle);
    SetAnimation(curentIdle, noProps, false);
}

void DollAnimator::SetIdle(Engine::TrackEntry&) {
    if (!inDrag && !loop) SetIdleAnimation();
}

void DollAnimator::DragOn(DragDirection direction) {
    inDrag = true;
    switch (direction) {
    case DragDirection::Left:
        return SetAnimation(moveLeftAnimation, noProps, true);
    case DragDirection::Right:
        return SetAnimation(moveRightAnimation, noProps, true);
    case DragDirection::None:
    case DragDirection::Stay:
        return SetAnimation(moveStartAnimation, noProps, true);
    }
}

void DollAnimator::DragOff(Ref<ElementAnimation> place) {
    if (!std::exchange(inDrag, false)) return;
    if (place) {
        transform->SetPosition(place->Position());
        return SetPropsAndAnimation(place->Props(), place->AnimationName(), place);
    }
    SetIdleAnimation();
}

void DollAnimator::SetPropsAndAnimation(const std::string& props, const std::string& animation,
                                        Ref<ElementAnimation> place) {
    if (!SkeletonAnimation()->GetRig().FindAnimation(animation)) return;
    propsElement = place;
    place->OnElement();
    StartPropsAnimation.Raise();
    SetAnimation(animation, props, true);
}

} // namespace RurerEdar::MusicVideo
