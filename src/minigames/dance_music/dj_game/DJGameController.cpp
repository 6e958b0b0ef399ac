/*
 * Leads the game by linking the events of its parts. Begin waits, then starts the countdown, whose
 * end calls Init. From there the track manager calls for notes, which SetLine sends down the
 * lanes, and tells the slider how long the tune still lasts. The full slider calls Finish, which
 * ends the game.
 */
#include "minigames/dance_music/dj_game/DJGameController.h"

namespace RurerEdar::DJGame {

COMPONENT(DJGameController, Component, Celebrate)

constexpr float countdownDelay = 0.5f;  // s
constexpr float celebrationTime = 1.3f; // s until the next one begins
constexpr int patientMisses = 4;        // in a row, until the hand helps who taps beside the beat
constexpr int reward = 30;              // diamonds, whatever the score

// The links have to stand before Init runs, since the track manager raises TrackTime while it is
// still inside its own Init.
void DJGameController::OnShown() {
    trackManager->SetClip.Add(&links, [this](LineType lane, float time) { SetLine(lane, time); });
    trackManager->TrackTime.Add(&links, [this](float time) { SetTrackTime(time); });
    soundSlider->Finish.Add(&links, [this] { Finish(); });
    countdown->OnComplete.Add(&links, [this] { Init(); });
    hint->Choose = [this] { return ChooseButton(); };
    for (const auto& button : notes) {
        button->Success.Add(&links, [this] { CountMisses(0); });
        button->Failure.Add(&links, [this] { CountMisses(misses + 1); });
    }
}

Steps DJGameController::Begin() {
    SetOffsetTime(offsetTime);
    co_await Seconds(countdownDelay);
    countdown->Activate();
}

// Manager and lanes must share one time: the first derives its head start from it, the others the
// speed of their notes.
void DJGameController::SetOffsetTime(float time) {
    trackManager->OffsetTime = time;
    for (const auto& line : lines) line->SetOffsetTime(time);
}

void DJGameController::Init() {
    panelMover->ShowPanel();
    // Comes before the buttons are tuned, as Key gives 0 until a track is chosen.
    trackIndex = trackManager->Init();
    for (const auto& button : notes) {
        button->Activate(true);
        button->TuneTo(trackManager->Key());
    }
    hint->SetEnabled(true);
    AudioController::PlayVoice("variduv_44");
}

void DJGameController::CountMisses(int inARow) {
    misses = inARow;
    // The fourth miss in a row makes the hint insist; a hit passes 0 and so ends that at once.
    hint->Insist(misses >= patientMisses);
}

IdleHint::Move DJGameController::ChooseButton() const {
    const auto button = std::ranges::find_if(notes, &NoteButton::HasNote, &Ref<NoteButton>::operator*);
    return {button == notes.end() ? nullptr : (*button)->transform};
}

void DJGameController::SetLine(LineType lineType, float time) {
    const int count = int(lines.size());
    // Named lanes count from 1 and the list from 0, so Third gives index 2. An index outside the
    // list sends no note.
    const int lane =
        lineType == LineType::None ? Random::Int(0, count) : int(lineType) - int(LineType::First);
    if (lane >= 0 && lane < count) lines[size_t(lane)]->Init(time);
    // The manager counts a note before it raises SetClip, so HasNotes is already false when the
    // last one arrives here.
    if (!trackManager->HasNotes()) Start(End());
}

Steps DJGameController::End() {
    // The last note has only just set out, and needs this long to reach the end of its lane.
    co_await Seconds(offsetTime);
    for (; !shoeWinPanel; co_await Seconds(celebrationTime)) Celebrate();
}

void DJGameController::Finish() {
    // The old value tells whether the end was handled before, so reward and entry come once.
    // Setting it also ends the loop in End.
    if (std::exchange(shoeWinPanel, true)) return;
    hint->SetEnabled(false);
    const auto entry = LeaderboardEntry::Register(Text("DjGame_Score_Track_", trackIndex),
                                                  Contestant::Player().Name(), scoreController->Score());
    PayReward(reward);
    WinPanelFactory::CreateWinPanel(DjGameWinPanel, Scenes::RurerEdarLocation, reward, entry);
}

} // namespace RurerEdar::DJGame
