/*
 * Asks whether a doll shall go, and takes her out of two saved lists after a yes. `AskToKill`
 * shows her and hands the panel a callback that holds her id. The callback runs `Forget` before it
 * tells the caller, who therefore already reads lists without her.
 */
#include "characters/creator/CharacterKiller.h"

#include "engine/device/Preferences.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/localization/LocalizationManager.h"

namespace Game::Characters_UI::Scripts {

COMPONENT(CharacterKiller, Component)

using Game::Scripts::SaveModule::CharactersSkinsSave;
using Dolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;
using Present = Game::Scripts::SaveModule::SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;

constexpr float secondTap = 1; // s in which a child who taps twice has tapped again

/// From both lists: else the next doll with that id would stand in the club, too.
static void Forget(int id) {
    // Held to the end of the function, so that it spans the changes to both lists.
    const Engine::Preferences::Group together;
    Dolls::RemoveBySkinID(id);
    CharactersSkinsSave present = Present::LoadAvatars();
    present.RemoveSkinByID(id);
    Present::SaveAvatars(present);
}

void CharacterKiller::AskToKill(int characterSkinID, Callback<> killed) {
    // Leaves before portrait and voice are touched, so an open question keeps showing the doll
    // that it is about.
    if (IsAsking()) return;
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("remove_question");
    portrait->SetParams(Game::Scripts::CharactersModule::Character::Avatar,
                        Dolls::Load().GetSkinByID(characterSkinID));
    askPanel->Show(KOZ::LocalizationManager::GetString("remove_doll"), {this, [characterSkinID, killed] {
                                                                            Forget(characterSkinID);
                                                                            killed();
                                                                        }});
    Start(waiting, LetBinWait());
}

Steps CharacterKiller::LetBinWait() {
    // Locked from the start: a tap 0.3 s after the question opened does nothing, one after a full
    // second counts.
    bin->SetInteractable(false);
    co_await Seconds(secondTap);
    bin->SetInteractable(true);
}

} // namespace Game::Characters_UI::Scripts
