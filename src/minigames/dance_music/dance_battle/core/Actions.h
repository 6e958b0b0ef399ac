#pragma once

#include "engine/Engine.h"
#include "engine/draw/Sprite.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// A kind of dance move: what its sign looks like, and how it is danced.
class ActionData : public SettingsAsset {
public:
    int ID = 0;
    Ref<Engine::Sprite> actionSprite;    ///< the icon
    Ref<Engine::Sprite> actionContainer; ///< the frame behind it
    Color color;
    std::string animationName;

    FIELDS(ID, actionSprite, actionContainer, color, animationName)
};

/// All kinds of moves. Asking for one that it does not have throws.
class ActionInfoProvider : public Component {
public:
    const ActionData& FindActionData(int actionID) const;
    const std::string& GetAnimationName(int actionID) const { return FindActionData(actionID).animationName; }
    Ref<Engine::Sprite> GetActionSprite(int actionID) const { return FindActionData(actionID).actionSprite; }
    Ref<Engine::Sprite> GetActionContainerSprite(int actionID) const {
        return FindActionData(actionID).actionContainer;
    }
    Color GetColor(int actionID) const { return FindActionData(actionID).color; }

private:
    std::vector<Ref<ActionData>> data;
    FIELDS(data)
};

/// One move of the dance: one kind, or two different ones at once.
struct ActionDanceBattle {
    std::vector<int> IDs;
};
/// Moves are told apart by who they are: the same kinds come again and again.
using ActionRef = std::shared_ptr<const ActionDanceBattle>;

/// Draws moves by chance. The first is never a pair, and the highest kind is never part of one.
class ActionsFactory : public Component {
public:
    ActionRef CreateAction();

private:
    int maxActionID = 2; ///< at least 2
    float doubleActionProbability = 0.25f;
    int counter = 0;
    FIELDS(maxActionID, doubleActionProbability)
};

/// The endless dance, the same for both sides.
class ActionsProvider : public Component {
public:
    ActionRef GetAction(int index);

private:
    Ref<ActionsFactory> actionsFactory;
    std::vector<ActionRef> actionDanceBattles;
    FIELDS(actionsFactory)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
