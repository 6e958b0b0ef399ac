/*
 * Makes each activity button a toggle for the effect with its number. The list selectedButtons is
 * the record of what is on: a click on a button in it undoes the effect, any other click executes
 * it.
 */
#include "minigames/dance_music/connect_pair/stage/Activities.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(DiscoBallCommand, Component)
COMPONENT(SpriteChangeLightCommand, Component)
COMPONENT(BrokenLightCommand, Component)
COMPONENT(ActivitiesInvoker, Component)
COMPONENT(ActivityButtonsHandler, Component)

void ActivitiesInvoker::UndoCommand(int index) {
    auto* command = commandComponents.at(size_t(index)).Get();
    // The cast gives null for a command that has only Execute, such as BrokenLightCommand; its
    // button still goes off, and the next click runs it again.
    if (auto* undoable = dynamic_cast<Scripts::CommandPattern::IUndoableCommand*>(command)) undoable->Undo();
}

void ActivityButtonsHandler::Initialize(const std::vector<Ref<ActivityButton>>& buttons) {
    for (const auto& button : buttons)
        button->OnClicked.Add(this, &ActivityButtonsHandler::ActivityButton_OnClicked);
}

void ActivityButtonsHandler::ActivityButton_OnClicked(ActivityButton& button) {
    const auto selected = std::ranges::find(selectedButtons, &button, &Ref<ActivityButton>::Get);
    if (selected != selectedButtons.end()) {
        button.Deselect();
        activitiesInvoker->UndoCommand(button.ActivityID);
        selectedButtons.erase(selected);
    } else {
        // Comes first, so that a number outside the list throws before the button is lit or
        // recorded.
        activitiesInvoker->ExecuteCommand(button.ActivityID);
        button.Select();
        selectedButtons.emplace_back(&button);
    }
}

} // namespace Game::RurerEdar::ConnectPair
