#pragma once

#include "characters/dolls/CharacterSpriteConfig.h"
#include "characters/looks/Fliper.h"
#include "engine/draw/Animator.h"
#include "engine/skeleton/UiSkeleton.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "foundation/Kinds.h"

namespace Game::MiniGames {

/// Shows who plays against whom: the player's doll on one side, and on the other the club's masters, one
/// after the other, until the opponent stays. The template is "MiniGame/Preview".
class CharactersPreview : public Component {
public:
    using Character = Scripts::CharactersModule::Character;

    Event<Character> Complete; ///< with the opponent, once the preview has hidden itself

    /// Against any master of the club but the player's own doll.
    void Activate();
    /// Called again while it rolls, it starts over.
    void Activate(Character opponent);
    Ref<Engine::Canvas> GetCanvas() const { return canvas; }

private:
    std::vector<Character> Opponents() const;
    void InitializePlayerCharacter();
    Steps Roll(Character opponent);
    void ShowOpponent(Character master);

    LocationType locationType = LocationType::SPORT_CLUB; ///< whose masters come
    /// Pictures to show in place of these dolls. All others stand there themselves.
    std::vector<Ref<Scripts::CharactersModule::CharacterSpriteConfig>> characterSpriteConfigs;
    Ref<Engine::Label> characterNameText, opponentNameText;
    Ref<Engine::UiSkeleton> skeletonGraphic, opponentGraphic;
    Ref<Engine::Image> opponentImage;
    Ref<Scripts::CharactersModule::Fliper> fliper;
    Ref<Engine::Canvas> canvas;
    Ref<Engine::Animator> animator;    ///< with the clips "Enter" and "Chosen"
    float characterSwitchDelay = 0.3f; ///< s that each master stays
    Running rolling;
    FIELDS(locationType, characterSpriteConfigs, characterNameText, opponentImage, opponentNameText,
           skeletonGraphic, opponentGraphic, fliper, canvas, animator, characterSwitchDelay)
};

} // namespace Game::MiniGames
