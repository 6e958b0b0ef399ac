#include "metagame/minigame_frame/match_start/CharactersPreview.h"

#include "characters/dolls/CharacterConfig.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::MiniGames {

using namespace Scripts::CharactersModule;
using KOZ::AudioController;

COMPONENT(CharactersPreview, Component)

constexpr float opponentStays = 1; // s
const std::vector<std::string> speakerSounds{"variduv_6", "variduv_7"};

void CharactersPreview::Activate() { Activate(EnumerableExtensions::GetRandomElement(Opponents())); }

void CharactersPreview::Activate(Character opponent) {
    object->SetActive(true);
    canvas->SetEnabled(true);
    animator->Play("Enter");
    InitializePlayerCharacter();
    Start(rolling, Roll(opponent));
    AudioController::PlayVoice(EnumerableExtensions::GetRandomElement(speakerSounds));
}

std::vector<Character> CharactersPreview::Opponents() const {
    const Character player = Contestant::Player().character;
    std::vector<Character> masters;
    for (const CharacterConfig& config : CharactersSkeletonDataAssetLoader::Config().CharacterConfigs)
        if (config.LocationType == locationType && config.Character != Character::Avatar &&
            config.Character != player)
            masters.push_back(config.Character);
    return masters;
}

void CharactersPreview::InitializePlayerCharacter() {
    const Contestant player = Contestant::Player();
    player.Dress(*skeletonGraphic->object);
    fliper->Flip(*player.skin);
    characterNameText->SetText(player.Name());
}

Steps CharactersPreview::Roll(Character opponent) {
    std::vector<Character> others = Opponents();
    std::erase(others, opponent);
    for (const Character master : EnumerableExtensions::Randomize(others)) {
        ShowOpponent(master);
        AudioController::PlaySound("counter1");
        co_await Seconds(characterSwitchDelay);
    }

    ShowOpponent(opponent);
    animator->Play("Chosen");
    skeletonGraphic->Play("joy_1", false);
    opponentGraphic->Play("welcome_1", false);
    co_await Seconds(opponentStays);

    object->SetActive(false);
    Complete.Raise(opponent);
}

void CharactersPreview::ShowOpponent(Character master) {
    const auto picture = std::ranges::find_if(
        characterSpriteConfigs, [&](const auto& config) { return config && config->Character == master; });
    const bool hasPicture = picture != characterSpriteConfigs.end();
    opponentImage->object->SetActive(hasPicture);
    opponentGraphic->object->SetActive(!hasPicture);
    if (hasPicture) opponentImage->SetSprite((*picture)->Sprite);

    const Contestant opponent = Contestant::Master(master);
    opponent.Dress(*opponentGraphic->object);
    opponentNameText->SetText(opponent.Name());
}

} // namespace Game::MiniGames
