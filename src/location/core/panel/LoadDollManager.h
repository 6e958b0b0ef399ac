#pragma once

#include "characters/creator/CharacterKiller.h"
#include "characters/dolls/MasterDolls.h"
#include "location/core/panel/CharacterContainer.h"
#include "location/core/scene/LoadDollOnSceneManager.h"

namespace Game::BottomPanel {

namespace CharactersModule = Game::Scripts::CharactersModule;

using Characters_UI::Scripts::CharacterContainer;

/// The icons in the panel: the club's masters, then the player's dolls. An icon is away while its doll is in
/// the club.
class LoadDollManager : public Component {
public:
    std::vector<Ref<CharacterContainer>> characters; ///< in the order of the list

    void Initialize(LocationType club);
    CharacterContainer& CreateNewCharacter(CharactersModule::Character character,
                                           const CharactersModule::CharacterSkin& skin);
    /// Of the player's dolls who are not in the club, and rather one that she made than one that was bought
    /// or won; none if all are there.
    Ref<CharacterContainer> NewestOwnCard() const;

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void ShowIcon(const Location::PersonageController& doll, bool show);
    void OnMasterWon(CharactersModule::Character master);
    void Reveal(const CharacterContainer& icon);
    void BringIntoClub(CharacterContainer& icon, Vec2 screen);
    void Remove(Ref<CharacterContainer> icon);
    void UpdateMastersBackground();

    Ref<Location::ModifiedCharactersFactory> modifiedCharactersFactory;
    Ref<Location::DollsCreationPositionHolder> dollsCreationPositionHolder;
    Ref<CharacterContainer> avatarContainerPrefab, masterContainerPrefab;
    Ref<Engine::ScrollView> scrollRect;
    Ref<Object> parent;
    Ref<Engine::Rectangle> dragParent;
    Ref<CharactersModule::MastersBackground> mastersBackground;
    Ref<Characters_UI::Scripts::CharacterKiller> characterKiller;
    float scaleFactor = 0;
    Connections links;
    FIELDS(modifiedCharactersFactory, dollsCreationPositionHolder, avatarContainerPrefab,
           masterContainerPrefab, scrollRect, parent, dragParent, mastersBackground, characterKiller)
};

} // namespace Game::BottomPanel
