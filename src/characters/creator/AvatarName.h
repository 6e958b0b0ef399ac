#pragma once

#include "characters/looks/SkinController.h"
#include "engine/ui/InputField.h"

/// The name of a new doll, typed or out of chance.
class AvatarName : public Component {
public:
    /// Only changes the doll's record; for the field's own event.
    void SetName(std::string name);
    /// For the button with the dice.
    void SetRandomName();
    /// Puts the record's name into the field.
    void ShowName();
    /// What stands in the field.
    const std::string& GetName() const { return nameField->GetText(); }
    /// Empties the field; the record keeps its name.
    void ResetState() { nameField->SetTextSilently(""); }

private:
    Ref<Engine::InputField> nameField;
    Ref<Game::Scripts::CharactersModule::SkinController> skinController;
    FIELDS(nameField, skinController)
};
