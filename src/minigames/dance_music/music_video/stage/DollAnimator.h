#pragma once

#include "characters/looks/SkinVariantSetter.h"
#include "minigames/dance_music/music_video/Names.h"
#include "minigames/dance_music/music_video/stage/ElementAction.h"
#include "minigames/dance_music/music_video/stage/TouchElementAction.h"

namespace RurerEdar::MusicVideo {

using ::Game::MusicVideo::Actions::DragDirection;

/// What a doll on the stage does and holds. A move that does not loop is followed by an idle one.
class DollAnimator : public Component {
public:
    using CharacterSkin = ::Game::Scripts::CharactersModule::CharacterSkin;

    Event<> StartPropsAnimation, EndPropsAnimation; ///< she takes an instrument, and leaves it
    /// With the move and the props; in a drag each frame.
    Event<const std::string&, const std::string&> Animation;
    std::string CurrentAnimate = "null", CurrentProps = noProps;

    const std::string& Idle() const { return curentIdle; }
    Ref<Engine::SkeletonPlayer> SkeletonAnimation() const { return Get<Engine::SkeletonPlayer>(); }

    void Init(Character who, std::shared_ptr<CharacterSkin> skin);
    /// With props it always loops. A loop that plays already is announced, but not begun anew.
    void SetAnimation(const std::string& animationName, const std::string& props, bool loops);
    void ClearTrack() { SkeletonAnimation()->GetAnimations().Clear(0); }
    void SetIdleAnimation();
    void DragOn(DragDirection direction);
    void DragOff(Ref<ElementAnimation> place);
    /// Takes the props away, and her off the place where she plays.
    void ResetToDefaultSkin();
    void SetPropsSkin(const std::string& skinName);
    /// Nothing when she does not know the move.
    void SetPropsAndAnimation(const std::string& props, const std::string& animation,
                              Ref<ElementAnimation> place);
    void SetIdle(Engine::TrackEntry& completed);
    void Destroy() { Engine::Destroy(this); }

    void OnCreated() override;

private:
    Ref<::Game::Scripts::CharactersModule::SkinVariantSetter> skinVariantSetter;
    std::vector<std::string> idle;
    std::string moveStartAnimation, moveLeftAnimation, moveRightAnimation;
    FIELDS(skinVariantSetter, idle, moveStartAnimation, moveLeftAnimation, moveRightAnimation)

    Character character = Character::NONE;
    std::shared_ptr<CharacterSkin> characterSkin;
    Ref<ElementAnimation> propsElement;
    std::string curentIdle;
    bool inDrag = false, loop = false;
};

} // namespace RurerEdar::MusicVideo
