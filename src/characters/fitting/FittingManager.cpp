#include "characters/fitting/FittingManager.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "engine/input/Fingers.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/records/SaveSystem.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/services/KeyListener.h"

namespace FittingScene {

using namespace Game::Scripts::CharactersModule;
using Game::Scripts::Components::ConfirmButton;
using KOZ::KeyListener;
using KOZ::SceneLoader;
using Dolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

COMPONENT(FittingManager, Component)

constexpr float untilFade = 0.6f; // s after the tick; she is still seen while it gets dark

/// These have a price, and four of the first dolls once came in them.
constexpr std::string_view gifts[] = {
    "outfits/green_tracksuit",       "outfits/blue_jersey",  "outfits/gold_disco",
    "shoes/yellow_hightop",          "shoes/violet_hightop", "earrings/gold_stars",
    "front_iris/front_violet_starry"};

/// Who came in from a club; none when the room was opened by itself.
static std::shared_ptr<CharacterSkin> Guest() {
    return CharacterTransferInfo::LocationType == LocationType::NONE ? nullptr
                                                                     : CharacterTransferInfo::SkinVariant;
}

/// Her own: what she came in with may be a wig, and all that she wears here is kept.
static void PutOnOwnHair(SkinController& skins, LocationType club) {
    const auto dolls = Dolls::Load(club);
    const auto stored = dolls.GetSkinByID(skins.SkinIndex());
    if (std::ranges::count(dolls.CharactersSkins, stored))
        skins.Equip(stored->GetSkinNameInSlot(Slot::Hair), ItemType::Hair);
}

void FittingManager::OnCreated() {
    confirmButton->Hide();
    confirmButton->OnClick().Add(confirmButton.Get(), &ConfirmButton::Hide);
    confirmButton->OnClick().Add(this, &FittingManager::ReturnToScene);
    CallAfter(delayForShowConfirmButton, {confirmButton.Get(), &ConfirmButton::Show});
}

void FittingManager::OnStarted() {
    previousScene = SceneLoader::GetPreviousSceneName();
    SkinController& skins = *skinController;
    skins.Get<SkeletonAnimationInitializer>()->Initialize(Character::Avatar);
    skins.CharacterType = Character::Avatar;

    const std::shared_ptr<CharacterSkin> guest = Guest();
    if (guest) locationType = CharacterTransferInfo::LocationType;
    const Ref<SkinsDataForClub> club = fittingClubs->GetSkinsDataForClubByLocation(locationType);
    if (guest) {
        backgroundHandler->SetBackgroundImage(locationType);
        skins.SetSkin(guest);
        PutOnOwnHair(skins, locationType);
    } else {
        skins.SetSkin(std::make_shared<CharacterSkin>(-30, "InEditor"));
        for (const DefaultDollSkin& first : club->DefaultDollSkin) skins.Equip(first.Skin, first.ItemType);
    }
    skins.Reload();
    if (!IsAlone()) OwnGifts(*skins.Skin());

    std::vector<SkinItem> offer = club->Variants();
    std::erase_if(offer, [this](const SkinItem& kind) { return kind.ItemType == itemType; });
    if (guest) offer = unsuitableSkins->Instantiate(std::move(offer), locationType, *guest);
    itemData->Init(offer);
    itemData->OnSucceededClick.Add(this, &FittingManager::SetRandomAnimation);

    fittingAniamtions->Init();
    KOZ::AudioController::PlayVoice("variduv_33");
}

/// The room was opened by itself: she is nobody's doll.
bool FittingManager::IsAlone() const {
    return previousScene == SceneLoader::noneScene || previousScene == SceneLoader::zeroScene;
}

void FittingManager::OwnGifts(const CharacterSkin& doll) {
    for (const std::string& skin : doll.GetAllSkinNames())
        if (std::ranges::count(gifts, skin))
            if (const auto offer = Resources::Load<Common::ContentItem>("Wardrobe/" + skin)) // or retired
                offer->SetBoughtState();
}

void FittingManager::OnShown() { KeyListener::AddKey(Engine::Keys::back, {this, &FittingManager::OnKey}); }
void FittingManager::OnHidden() { KeyListener::Remove({this, &FittingManager::OnKey}); }

void FittingManager::OnKey(int key) {
    if (key == Engine::Keys::back) ReturnToScene();
}

void FittingManager::SetRandomAnimation() {
    if (Random::Int(0, 2))
        fittingAniamtions->SetJoyAnimate();
    else
        fittingAniamtions->SetNopeAnimation();
}

void FittingManager::ReturnToScene() {
    if (!Guest() || isLeaving || SceneLoader::IsLoadingLevel()) return;
    isLeaving = true;
    KeepHerLooks();
    SeeHerOff();
    CallAfter(untilFade,
              {this, [target = IsAlone() ? "Map" : previousScene] { SceneLoader::SwitchViaEmpty(target); }});
}

void FittingManager::OnAppPaused(bool paused) {
    if (paused) KeepHerLooks();
}

void FittingManager::KeepHerLooks() {
    if (IsAlone() || !Guest()) return;
    Game::Scripts::SaveModule::CharactersSkinsSave dolls = Dolls::Load(locationType);
    dolls.ReplaceOrAddSkin(skinController->Skin());
    Dolls::Save(dolls, locationType);
}

void FittingManager::SeeHerOff() {
    pane->Close();
    view->ResetToStart(); // what she has put on may be out of view
    fittingAniamtions->SetFarewellAnimation();
}

} // namespace FittingScene
