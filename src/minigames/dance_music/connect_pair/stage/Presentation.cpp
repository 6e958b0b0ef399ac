/*
 * Runs the show for a finished round as two separate coroutines, one for the banner and one for
 * the dance. Each raises its event only after its last wait, so a listener can go on from there.
 * The dance uses the disco ball that can also be switched elsewhere, and leaves it on if it was on
 * before.
 */
#include "minigames/dance_music/connect_pair/stage/Presentation.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/audio/AudioController.h"
#include "framework/localization/LocalizationManager.h"

namespace Game::RurerEdar::ConnectPair {

using KOZ::AudioController;

COMPONENT(WinEffect, Component)
COMPONENT(DiscoBall, Component)
COMPONENT(CompleteRoundPresentation, Component)

constexpr float bannerStays = 1.5f, bannerLeaves = 0.5f; // s
constexpr float danceTime = 4;                           // s

Steps WinEffect::Show() {
    text->SetText(
        KOZ::LocalizationManager::GetString(EnumerableExtensions::GetRandomElement(congratulations)));
    AudioController::PlaySound("ex_delight_2");
    AudioController::PlaySound("SFX_well_splash");
    particleSystem->Play();
    co_await NextFrame();
    animator->SetBool("Show", true);
    co_await Seconds(bannerStays);
    animator->SetBool("Show", false);
    // Gives the banner time to leave before listeners are told: 1.5 s shown and 0.5 s leaving.
    co_await Seconds(bannerLeaves);
    OnCompleted.Raise();
}

void DiscoBall::Activate() {
    isActive = true;
    for (const auto& effect : particles) effect->Play();
    AudioController::PlaySound("SFX_dance_light_on");
}

void DiscoBall::Deactivate() {
    isActive = false;
    for (const auto& effect : particles) effect->Stop();
    AudioController::PlaySound("SFX_dance_light_off");
}

Steps CompleteRoundPresentation::Present() {
    // Read before Activate() overwrites the flag; the end of the dance depends on it.
    const bool ballWasOn = discoBall->IsActive();
    if (!ballWasOn) discoBall->Activate();
    // A copy, because the empty podiums are struck from it and the full list is needed for the
    // next round. What is left has a doll, so the loops below use her without a check.
    std::vector<Ref<Podium>> taken = podiums;
    std::erase_if(taken, [](const Ref<Podium>& podium) { return !podium->GetCharacter(); });
    for (const auto& podium : taken) {
        podium->Select();
        podium->GetCharacter()->Enter<DanceState>();
    }

    co_await Seconds(danceTime);

    for (const auto& podium : taken) {
        podium->DeSelect();
        podium->GetCharacter()->Enter<EmptyState>();
    }
    if (!ballWasOn) discoBall->Deactivate();
    OnPresentationCompleted.Raise();
}

} // namespace Game::RurerEdar::ConnectPair
