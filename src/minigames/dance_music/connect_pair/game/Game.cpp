#include "minigames/dance_music/connect_pair/game/Game.h"

#include "engine/input/PointerDispatcher.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(GameFactory, Component)
COMPONENT(Game, Component)

constexpr Vec3 outOfView{-20, 0, 0}; // where dolls without a podium wait
constexpr float panelDelay = 1;      // s

void Game::Initialize(Ref<RemoteControl> remote, Ref<MovesProgressBar> movesBar,
                      Ref<CollectorCounterView> counter) {
    remoteControl = std::move(remote);
    movesProgressBar = std::move(movesBar);
    collectorCounterView = std::move(counter);
    const InputButtons& buttons = remoteControl->MainInputButtons;
    for (const auto& button : buttons) button->initializer->Construct(dataRepository);

    if (!tutorial->IsTutorialCompleted()) tutorial->Initialize(buttons); // it hears of a press first
    inputButtonClickHandler->Initialize(buttons, movesProgressBar);

    inputButtonClickHandler->OnRoundComplete.Add(this, &Game::InputButtonClickHandler_OnRoundComplete);
    inputButtonClickHandler->OnGameComplete.Add(this, &Game::CompleteGame);
    completeRoundPresentation->OnPresentationCompleted.Add(
        this, &Game::CompleteRoundPresentation_OnPresentationCompleted);
    completeRoundPresentation->Initialize(podiums);
    winEffect->OnCompleted.Add(completeRoundPresentation.Get(),
                               &CompleteRoundPresentation::ActivatePresentation);

    hint->Choose = [this] { return ChooseButton(); };
    hint->IsInVain = [this](const Engine::Finger& finger) { return !IsOnDesk(finger); };
    for (const auto& button : buttons) button->OnClicked.Add(this, [this](auto&) { hint->Insist(false); });

    CreateCharacters();
    StartNewRound();
    VoicePlayer::PlayVoiceAsSolo("variduv_52");
}

std::shared_ptr<CharacterSkin> Game::SkinOf(int pair) const {
    return compositeSkinsHolder->Skins().at(size_t(pair))->CharacterSkin();
}

void Game::CreateCharacters() {
    int mostPairs = 0;
    for (const RoundData& round : roundsDataProvider->Rounds)
        mostPairs = std::max(mostPairs, round.PairsCount);
    for (int i = 0; i < 2 * mostPairs; ++i) {
        Character& doll = *characters.emplace_back(gameFactory->CreateCharacter());
        doll.Initialize(i / 2, nullptr);
        doll.transform->SetPosition(outOfView);
        doll.SetSkin(*SkinOf(i / 2));
        doll.Get<Engine::PointerTrigger>()->On(Engine::PointerMoment::Down).Add(this, [this](auto&) {
            if (tutorial->IsTutorialCompleted()) hint->CountVainTry(); // else its own hand is there
        });
    }
}

void Game::StartNewRound() {
    remoteControl->DeactivateBlocker();
    hint->SetEnabled(true);
    movesProgressBar->Initialize(Round().MovesCount);
    dataRepository->ClearAllData();
    ClearStage();
    PlacePairs();
    for (const auto& button : remoteControl->MainInputButtons) PrepareButton(*button);
    inputButtonClickHandler->UpdateState(Round().PairsCount, Round().MovesCount, buttonAndPairMapping);
    if (!tutorial->IsTutorialCompleted()) tutorial->Handle(buttonAndPairMapping);
}

void Game::ClearStage() {
    for (const auto& podium : podiums) podium->Initialize(nullptr, noPair);
    for (const auto& doll : characters) {
        doll->Enter<IdleState>();
        doll->DeSelect();
        doll->Initialize(noPair, nullptr);
        doll->transform->SetPosition(outOfView);
    }
}

void Game::PlacePairs() {
    buttonAndPairMapping.clear();
    std::vector<int> order;
    for (const int id : EnumerableExtensions::Randomize(Round().ButtonIds)) order.push_back(id);

    for (size_t i = 0; i < Round().PodiumIds.size(); ++i) {
        const int id = Round().PodiumIds[i], pair = int(i / 2);
        const auto found = std::ranges::find(podiums, id, &Podium::ID);
        if (found == podiums.end()) throw std::logic_error(Text("there is no podium ", id));
        const Ref<Podium>& podium = *found;
        characters.at(i)->Initialize(pair, podium->Place());
        podium->Initialize(characters[i], pair);
        buttonAndPairMapping.push_back({order.at(i), podium});
    }
}

void Game::PrepareButton(InputButton& button) {
    if (std::ranges::count(Round().ButtonIds, button.ID))
        button.notActiveState->Exit();
    else
        button.notActiveState->Enter();

    if (const auto podium = PairObjectOf(buttonAndPairMapping, button.ID)) {
        dataRepository->RegisterCharacterSkin(button.ID, SkinOf(podium->Identifier()));
        button.initializer->Initialize(InputType::Pair);
    } else {
        buttonBonusInitializer->InitializeBonus(button);
    }
}

bool Game::IsOnDesk(const Engine::Finger& finger) const {
    const auto* event = Engine::PointerDispatcher::EventOf(finger.id);
    return event && event->over && event->over->IsBelow(*remoteControl->object);
}

IdleHint::Move Game::ChooseButton() const {
    const auto open = inputButtonClickHandler->OpenButton();
    const auto twin = open ? PairObjectOf(buttonAndPairMapping, open->ID) : nullptr;
    for (const auto& [id, podium] : buttonAndPairMapping) {
        const auto button = *std::ranges::find(remoteControl->MainInputButtons, id, &InputButton::ID);
        const bool isFree = button != open && button->Get<Engine::Collider>()->IsEnabled();
        if (isFree && (!twin || twin->Identifier() == podium->Identifier())) return {button->transform};
    }
    return {};
}

void Game::InputButtonClickHandler_OnRoundComplete() {
    hint->SetEnabled(false);
    remoteControl->ActivateBlocker();
    winEffect->Play();
    collectorCounterView->PlayCollectAnimation(Round().Reward, {});
}

void Game::CompleteRoundPresentation_OnPresentationCompleted() {
    if (++currentRound < roundsDataProvider->Rounds.size())
        StartNewRound();
    else
        CompleteGame();
}

void Game::CompleteGame() {
    if (std::exchange(isComplete, true)) return;
    hint->SetEnabled(false);
    const int reward = collectorCounterView->Count();
    PayReward(reward);
    const bool hasWonARound = currentRound > 0;
    const auto panel = hasWonARound ? ConnectPairWinPanel : ConnectPairLosePanel;
    CallAfter(panelDelay, {this, [panel, reward] {
                               WinPanelFactory::CreateWinPanel(panel, Scenes::RurerEdarLocation, reward);
                           }});
}

} // namespace Game::RurerEdar::ConnectPair
