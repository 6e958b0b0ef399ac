#include "minigames/drawing_art/water_colour_sort/GameLogic.h"

#include "metagame/mainmenu/Toy.h"
#include "metagame/tutorials/VainTaps.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(GameLogic, Component)

constexpr int reward = 30;      // diamonds
constexpr float levelPause = 2; // s in which she sees how a level has ended

void GameLogic::OnStarted() {
    AudioController::PlayVoice("variduv_68");
    hint->Choose = [this] { return ChooseTap(); };
    ::Game::Tutorial::IgnoreTouchesOfNothing(*hint);
}

// ---- a level begins ----

void GameLogic::CreateLevel() {
    level = levelGenerator->GenerateLevel();
    while (flasks.size() < level.size()) {
        const auto flask = flasks.emplace_back(gameFactory->CreateFlask());
        flask->SetColorsData(colorsData);
        flask->onClick.Add(this, &GameLogic::OnFlaskClick);
        flask->onDragged.Add(this, &GameLogic::OnFlaskDragged);
    }
    FillFlasks();
    if (tutorial->IsTutorialCompleted()) {
        roundsPlate->SetActive(true);
        ShowRounds();
    } else {
        tutorial->Initialize(flasks);
    }
    CheckGame(); // chance may have left it sorted, and then no flask could be lifted
}

void GameLogic::FillFlasks() {
    const float middle = float(level.size() - 1) / 2;
    for (size_t i = 0; i < level.size(); ++i) {
        Flask& flask = *flasks[i];
        flask.transform->SetPosition({(float(i) - middle) * distanceBetweenFlasks, 0, 0});
        flask.SavePositions();
        flask.Initialize(level[i]);
        flask.view->UpdateView();
        flask.flaskAnimator->UpdateState();
        flask.SetInteractable(true);
    }
    hint->Insist(false);
    onFilled.Raise();
}

void GameLogic::ShowRounds() { roundsText->text = Text(roundsCounter, "/", maxRounds); }

// ---- lifting and pouring ----

void GameLogic::OnFlaskClick(Flask& flask) {
    if (inProcess || !flask.wish.Take()) return;
    if (!tutorial->IsTutorialCompleted()) tutorial->HandleFlaskClick(flasks);
    const Ref<Flask> before = selected;
    HandleSelection(flask);
    if (selected && !before) return;
    if (selected && CanPour(selected->model->liquids, flask.model->liquids)) return PourInto(flask);
    hint->CountVainTry();
    if (selected == before) (selected ? *selected : flask).flaskAnimator->Refuse(); // else it is put down
}

/// Flasks are tapped; this one stays where it is.
void GameLogic::OnFlaskDragged() {
    const bool showsLesson = !tutorial->IsTutorialCompleted(); // with a hand of its own
    if (!inProcess && !showsLesson) hint->CountVainTry();
}

void GameLogic::HandleSelection(Flask& flask) {
    if (!selected && CanLift(flask.model->liquids)) {
        selected = &flask;
        flask.MarkAsSelected();
        ShowWhoTakesIt();
    } else if (selected == &flask) {
        selected = nullptr;
        flask.MarkAsNotSelected();
    }
}

/// They nod.
void GameLogic::ShowWhoTakesIt() {
    for (const auto& flask : flasks)
        if (flask != selected && CanPour(selected->model->liquids, flask->model->liquids))
            flask->Get<::Game::MainMenu::Toy>()->Hop();
}

void GameLogic::PourInto(Flask& target) {
    inProcess = true;
    hint->Insist(false);
    const int count = Pour(selected->model->liquids, target.model->liquids);
    target.view->UpdateView();

    // By their places: either may still be on its way back from the last pour.
    const bool toLeft = selected->Place().x > target.Place().x;
    Vec3 beside = flaskPlacementDifference;
    if (!toLeft) beside.x = -beside.x;
    selected->GlideTo(target.Place() + beside);
    selected->flaskAnimator->PourOut(toLeft, count, target.flaskAnimator, {this, &GameLogic::EndPour});
}

void GameLogic::EndPour() {
    inProcess = false;
    selected->view->UpdateView();
    selected->MarkAsNotSelected();
    selected = nullptr;
    CheckGame();
}

IdleHint::Move GameLogic::ChooseTap() {
    // A small child taps where a flask was when the hand came to it.
    if (inProcess || std::ranges::any_of(flasks, &Flask::IsGliding)) return {};
    if (std::exchange(hintedWith, selected) == selected && hint->Shown().point) return hint->Shown();
    std::optional<size_t> lifted;
    if (selected) lifted = size_t(std::ranges::find(flasks, selected) - flasks.begin());
    const auto pour = NextPour(Now(), lifted);
    if (!pour) return {selected ? selected->transform : nullptr}; // it is better put down again
    return {flasks[lifted ? pour->to : pour->from]->transform};
}

// ---- a level ends ----

Filling GameLogic::Now() const {
    Filling now;
    for (const auto& flask : flasks) now.push_back(flask->model->liquids);
    return now;
}

void GameLogic::CheckGame() {
    const Filling now = Now();
    if (IsSolved(now))
        Start(FinishLevel());
    else if (IsDeadEnd(now))
        Start(RestartLevel());
}

Steps GameLogic::FinishLevel() {
    const bool isLast = ++roundsCounter == maxRounds;
    if (isLast) PayReward(reward);
    ShowRounds();
    onSolved.Raise();
    co_await Seconds(levelPause);
    if (isLast)
        WinPanelFactory::CreateWinPanel(ColorMixWinPanel, Scenes::DrawClubLocation, reward);
    else
        CreateLevel();
}

Steps GameLogic::RestartLevel() {
    inProcess = true;
    VoicePlayer::PlayVoiceAsSolo("try_again");
    onDeadEnd.Raise();
    co_await Seconds(levelPause);
    FillFlasks();
    inProcess = false;
}

} // namespace Game::DrawClub::WaterColorSort
