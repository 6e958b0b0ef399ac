/*
 * Draws the moves of the dance by chance and finds the data for each kind. The provider keeps each
 * move that was drawn, so both sides get the same object for the same index.
 */
#include "minigames/dance_music/dance_battle/core/Actions.h"

#include "framework/Utils.h"
#include <numeric>

namespace Game::RurerEdar::DanceBattle::Scripts {

SETTINGS(ActionData, SettingsAsset)
COMPONENT(ActionInfoProvider, Component)
COMPONENT(ActionsFactory, Component)
COMPONENT(ActionsProvider, Component)

const ActionData& ActionInfoProvider::FindActionData(int actionID) const {
    for (const Ref<ActionData>& kind : data)
        if (kind->ID == actionID) return *kind;
    throw std::out_of_range("no dance move has the id " + std::to_string(actionID));
}

ActionRef ActionsFactory::CreateAction() {
    auto action = std::make_shared<ActionDanceBattle>();
    if (Random::Float(0, 1) < doubleActionProbability && counter > 0) {
        // Shuffling the kinds from 0 to maxActionID - 1 and taking two makes them different. With
        // 2 they are 0 and 1 in either order; with 1, at(1) would throw.
        std::vector<int> kinds(maxActionID);
        std::iota(kinds.begin(), kinds.end(), 0);
        KOZ::Utils::ShuffleThis(kinds);
        action->IDs = {kinds.at(0), kinds.at(1)};
    } else {
        action->IDs = {Random::IntIncluding(0, maxActionID)};
    }
    ++counter;
    return action;
}

ActionRef ActionsProvider::GetAction(int index) {
    // Draws whatever is missing up to index, whichever side gets there first.
    while (index >= std::ssize(actionDanceBattles))
        actionDanceBattles.push_back(actionsFactory->CreateAction());
    return actionDanceBattles[index];
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
