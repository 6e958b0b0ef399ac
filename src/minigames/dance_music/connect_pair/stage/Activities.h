#pragma once

#include "foundation/patterns/CommandPattern.h"
#include "minigames/dance_music/connect_pair/remote/RemoteControl.h"
#include "minigames/dance_music/connect_pair/stage/Presentation.h"

namespace Game::RurerEdar::ConnectPair {

class DiscoBallCommand : public Component, public Scripts::CommandPattern::IUndoableCommand {
public:
    void Execute() override { discoBall->Activate(); }
    void Undo() override { discoBall->Deactivate(); }

private:
    Ref<DiscoBall> discoBall;
    FIELDS(discoBall)
};

class SpriteChangeLightCommand : public Component, public Scripts::CommandPattern::IUndoableCommand {
public:
    void Execute() override { spriteChangeLight->Activate(); }
    void Undo() override { spriteChangeLight->Disable(); }

private:
    Ref<SpriteChangeLight> spriteChangeLight;
    FIELDS(spriteChangeLight)
};

class BrokenLightCommand : public Component, public Scripts::CommandPattern::ICommand {
public:
    void Execute() override { light->ActivateBrokenLight(); }

private:
    Ref<Light> light;
    FIELDS(light)
};

/// The stage's effects by number. One that is not in the list throws.
class ActivitiesInvoker : public Component {
public:
    void ExecuteCommand(int index) { commandComponents.at(size_t(index))->Execute(); }
    /// Nothing for one that can't be taken back.
    void UndoCommand(int index);

private:
    std::vector<Ref<Scripts::CommandPattern::ICommand>> commandComponents;
    FIELDS(commandComponents)
};

/// Lets each of the remote's activity buttons switch its effect on and off.
class ActivityButtonsHandler : public Component {
public:
    void Initialize(const std::vector<Ref<ActivityButton>>& buttons);

private:
    void ActivityButton_OnClicked(ActivityButton& button);

    Ref<ActivitiesInvoker> activitiesInvoker;
    std::vector<Ref<ActivityButton>> selectedButtons;
    FIELDS(activitiesInvoker)
};

} // namespace Game::RurerEdar::ConnectPair
