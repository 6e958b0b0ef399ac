#pragma once

#include "characters/MasterDolls.h"
#include "location/core/panel/CharacterContainer.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Game::BottomPanel {

namespace CharactersModule = Game::Scripts::CharactersModule;

using Characters_UI::Scripts::CharacterContainer;

/// The icons in the panel: the club's masters, then the player's dolls. An icon is away while its doll is in
/// the club.
class LoadDollManager : public Component {
public:
    std::vector<Ref<CharacterContainer>> characters; ///< in the order of the list

    void Initialize(LocationType club);
    void CreateNewCharacter(CharactersModule::Character character,
                            const CharactersModule::CharacterSkin& skin);

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    CharacterContainer* Find(const Location::PersonageController& doll) const;
    void ShowIcon(const Location::PersonageController& doll, bool show);
    void BringIntoClub(CharacterContainer& icon, Vec2 screen);
    void UpdateMastersBackground();

    Ref<CharacterContainer> avatarContainerPrefab, masterContainerPrefab;
    Ref<Engine::ScrollView> scrollRect;
    Ref<Object> parent, dragParent;
    Ref<CharactersModule::MastersBackground> mastersBackground;
    Vec3 scaleFactor;
    FIELDS(Engine::As(avatarContainerPrefab, "_avatarContainerPrefab"),
           Engine::As(masterContainerPrefab, "_masterContainerPrefab"), Engine::As(scrollRect, "_scrollRect"),
           Engine::As(parent, "_parent"), Engine::As(dragParent, "_dragParent"),
           Engine::As(mastersBackground, "_mastersBackground"))
};

} // namespace Game::BottomPanel
