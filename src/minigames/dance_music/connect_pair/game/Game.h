#pragma once

#include "metagame/Names.h"
#include "minigames/dance_music/connect_pair/game/GameFactory.h"
#include "minigames/dance_music/connect_pair/game/Tutorial.h"
#include "minigames/dance_music/connect_pair/presses/Bonuses.h"
#include "minigames/dance_music/connect_pair/stage/Presentation.h"

namespace Game::RurerEdar::ConnectPair {

/// Plays the rounds one after the other, until all are won or the moves of one are used up.
class Game : public Component {
public:
    /// Makes the dolls and begins the first round.
    void Initialize(Ref<RemoteControl> remote, Ref<MovesProgressBar> movesBar,
                    Ref<CollectorCounterView> counter);
    void StartNewRound();
    /// Pays what the counter shows and opens the end panel; only the first call counts.
    void CompleteGame();

private:
    const RoundData& Round() const { return roundsDataProvider->Rounds.at(currentRound); }
    std::shared_ptr<CharacterSkin> SkinOf(int pair) const;
    void CreateCharacters();
    void ClearStage();
    void PlacePairs();
    void PrepareButton(InputButton& button);
    /// Whoever taps the dolls themselves has yet to find out that all is played on the desk.
    bool IsOnDesk(const Engine::Finger& finger) const;
    /// A button that hides a doll, or the twin of the open one.
    IdleHint::Move ChooseButton() const;
    void InputButtonClickHandler_OnRoundComplete();
    void CompleteRoundPresentation_OnPresentationCompleted();

    Ref<CompleteRoundPresentation> completeRoundPresentation;
    Ref<RoundsDataProvider> roundsDataProvider;
    Ref<GameFactory> gameFactory;
    std::vector<Ref<Podium>> podiums;
    Ref<CompositeSkinsHolder> compositeSkinsHolder;
    Ref<DataRepository> dataRepository;
    Ref<InputButtonClickHandler> inputButtonClickHandler;
    Ref<InputButtonBonusInitializer> buttonBonusInitializer;
    Ref<WinEffect> winEffect;
    Ref<Tutorial> tutorial;
    Ref<IdleHint> hint;

    Ref<RemoteControl> remoteControl;
    Ref<MovesProgressBar> movesProgressBar;
    Ref<CollectorCounterView> collectorCounterView;
    size_t currentRound = 0;
    std::vector<Ref<Character>> characters; ///< twins follow each other
    ButtonAndPairMapping buttonAndPairMapping;
    bool isComplete = false;

    FIELDS(completeRoundPresentation, roundsDataProvider, gameFactory, podiums, compositeSkinsHolder,
           dataRepository, inputButtonClickHandler, buttonBonusInitializer, winEffect, tutorial, hint)
};

} // namespace Game::RurerEdar::ConnectPair
