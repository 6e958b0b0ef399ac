#include "minigames/sport/bowling/score/UIClickTable.h"

namespace Game::Bowling {

COMPONENT(UIClickTable, Component, Click)

constexpr Color white{1, 1, 1, 1};
constexpr Color green{0.14f, 0.6f, 0.45f, 1};
constexpr int leastRewritten = 2; // points; frames with fewer keep their text, so those to come stay empty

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
    for (int index = 0; index < int(setsText.size()); ++index) {
        const bool isActive = turnOf == bowler && index == set - 1;
        setsText[index].Colum->sprite = isActive ? activeSetSprite : inactiveSetSprite;
        setsText[index].Total->color = isActive ? green : white;
    }
    ShowScore(turnOf == bowler);
}

void UIClickTable::WriteToTable(int set, bool firstThrow, const std::string& mark, int totalInSet,
                                int total) {
    const SetSettings& column = setsText.at(set);
    (firstThrow ? column.FirstThrowText : column.SecondThrowText)->text = mark;
    column.Total->text = std::to_string(totalInSet);
    allScore->text = std::to_string(total);
}

void UIClickTable::ResetTable(const Bowler& of) {
    for (const Set& frame : of.Sets)
        if (frame.Total() >= leastRewritten)
            setsText.at(frame.SetIndex).Total->text = std::to_string(of.CalculateTotal(frame.SetIndex));
}

} // namespace Game::Bowling
