#pragma once

#include "characters/closet/BackgroundHandler.h"
#include "characters/closet/FittingAniamtions.h"
#include "characters/closet/GlassPane.h"
#include "characters/closet/ItemData.h"
#include "characters/closet/SkinsDataForClub.h"
#include "characters/creator/AvatarName.h"

namespace Location {

/// Makes new dolls for a club: the template "Characters/AvatarCreator". Show its object and call `Init`; when
/// its button "Done" is tapped, call `Finish`, and hide it once she has been looked at.
///
///     creator->object->SetActive(true);
///     creator->Init(*clubs->GetSkinsDataForClubByLocation(club));
///
/// When a call interrupts her, or the game ends, the doll is kept as she is then.
class CreatePersonController : public Component {
public:
    using CharacterSkin = Game::Scripts::CharactersModule::CharacterSkin;

    /// A new doll, in the club's first clothes and without a name.
    void Init(const Game::Scripts::CharactersModule::SkinsDataForClub& club);
    /// Names her if the player did not, and keeps her among the club's dolls. She leaps for joy, and nothing
    /// can be touched any more. Gives her record.
    std::shared_ptr<CharacterSkin> Finish();

    const std::shared_ptr<CharacterSkin>& GetSkin() const { return skinsController->Skin(); }
    /// The button of the first thing of that kind, for a finger that points at it; none without such a thing.
    Ref<Transform> GetFreeItemFromList(ItemType itemType) const;

protected:
    void OnAppPaused(bool paused) override;
    void OnAppQuit() override;

private:
    void Keep();

    Ref<Game::Scripts::CharactersModule::SkinController> skinsController; ///< the doll's
    Ref<AvatarName> avatarName;
    Ref<ItemData> itemData;
    Ref<FittingScene::BackgroundHandler> backgroundHandler;
    Ref<FittingScene::GlassPane> pane;
    bool isActive = false; ///< the buttons have been made
    FIELDS(skinsController, avatarName, itemData, backgroundHandler, pane)
};

} // namespace Location
