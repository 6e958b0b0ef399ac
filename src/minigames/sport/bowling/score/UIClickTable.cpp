/*
 * Keeps one bowler's score sheet up to date and folds or unfolds it. ActiveSet marks the frame in
 * play, while WriteToTable and ResetTable fill the labels held in setsText. A tap and a change of
 * turn both end in ShowScore, which keeps the small score, the animator and the listeners of
 * InShow in step.
 */
#include "minigames/sport/bowling/score/UIClickTable.h"

namespace Game::Bowling {

COMPONENT(UIClickTable, Component, Click)

constexpr Color white{1, 1, 1, 1};
constexpr Color green{0.14f, 0.6f, 0.45f, 1};
constexpr int leastRewritten = 2; // points; frames with fewer keep their text, so those to come stay empty

void SetSettings::SetCoulumSprite(Ref<Engine::Sprite> sprite) const {
    Colum->sprite = std::move(sprite);
    ApplySetColor(green);
}

void UIClickTable::Click() {
    isTappedOpen = !isTappedOpen;
    ShowScore(isTappedOpen);
    audioController->UIButton();
}

void UIClickTable::ShowScore(bool unfolded) {
    score->SetActive(!unfolded);
    animator->SetBool("Show", unfolded);
    InShow.Raise(unfolded);
}

void UIClickTable::ActiveSet(BowlerType turnOf, int set) {
    for (const SetSettings& column : setsText) {
        column.Colum->sprite = inactiveSetSprite;
        column.ApplySetColor(white);
    }
    // Frames count from 1 here and the vector from 0, so set 1 marks setsText[0].
    if (turnOf == bowler) setsText.at(set - 1).SetCoulumSprite(activeSetSprite);
    ShowScore(turnOf == bowler);
}

// Unlike in ActiveSet, set is the index itself: 0 is the first frame.
void UIClickTable::WriteToTable(int set, bool firstThrow, const std::string& mark, int totalInSet,
                                int total) {
    const SetSettings& column = setsText.at(set);
    if (firstThrow)
        column.SetFirstThrow(mark);
    else
        column.SetSecondThrow(mark);
    column.Total->text = std::to_string(totalInSet);
    allScore->text = std::to_string(total);
}

void UIClickTable::ResetTable(const Bowler& of) {
    for (const Set& frame : of.Sets)
        if (frame.Total() >= leastRewritten)
            setsText.at(frame.SetIndex).Total->text = std::to_string(of.CalculateTotal(frame.SetIndex));
}

} // namespace Game::Bowling
