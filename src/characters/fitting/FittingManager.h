#pragma once

#include "characters/closet/BackgroundHandler.h"
#include "characters/closet/FittingAniamtions.h"
#include "characters/closet/GlassPane.h"
#include "characters/closet/ItemData.h"
#include "characters/closet/SkinsDataForClub.h"
#include "characters/fitting/UnsuitableSkins.h"
#include "foundation/cameras/CameraMover.h"
#include "foundation/widgets/ConfirmButton.h"

namespace FittingScene {

/// The fitting room: the doll that came in (see CharacterTransferInfo) is dressed out of what her club has.
/// The confirm button, or the back key, keeps her new looks and leads back to the club; they are also kept
/// when the game ends here or a call interrupts it.
class FittingManager : public Component {
public:
    /// Before she changes: what a doll of an earlier version came in, and has a price, stays the player's.
    static void OwnGifts(const Game::Scripts::CharactersModule::CharacterSkin& doll);

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnStarted() override;
    void OnHidden() override;
    void OnAppPaused(bool paused) override;
    void OnAppQuit() override { KeepHerLooks(); }

private:
    bool IsAlone() const;
    void OnKey(int key);
    void SetRandomAnimation();
    void ReturnToScene();
    void SeeHerOff();
    void KeepHerLooks();

    LocationType locationType = LocationType::SPORT_CLUB; ///< when nobody came in
    Ref<Game::Scripts::CharactersModule::SkinController> skinController;
    Ref<ItemData> itemData;
    Ref<BackgroundHandler> backgroundHandler;
    Ref<FittingAniamtions> fittingAniamtions;
    Ref<GlassPane> pane;
    Ref<CameraMover> view;
    Ref<Game::Scripts::CharactersModule::LocationSkinSetter> fittingClubs;
    Ref<UnsuitableSkinData> unsuitableSkins;
    ItemType itemType = ItemType::Skin; ///< is never offered here
    Ref<Game::Scripts::Components::ConfirmButton> confirmButton;
    float delayForShowConfirmButton = 10; ///< s
    std::string previousScene;
    bool isLeaving = false;
    FIELDS(locationType, skinController, itemData, backgroundHandler, fittingAniamtions, pane, view,
           fittingClubs, unsuitableSkins, itemType, confirmButton, delayForShowConfirmButton)
};

} // namespace FittingScene
