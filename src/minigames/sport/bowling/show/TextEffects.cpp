/*
 * Announces the result of a ball. Each public Show method picks the sound and the word, then the
 * private Show starts the sparks at once and the Slide routine, which times canvas, animator and
 * label. The player is praised by a voice, while the opponent's success is answered with a cry.
 */
#include "minigames/sport/bowling/show/TextEffects.h"

#include "framework/audio/AudioController.h"
#include "framework/localization/LocalizationManager.h"

namespace Game::Bowling {

using KOZ::AudioController;

COMPONENT(TextEffects, Component)

constexpr float slideIn = 0.2f, stay = 1.3f, slideOut = 0.5f; // s

void TextEffects::OnStarted() {
    text->text.clear();
    canvas->SetEnabled(false);
}

void TextEffects::ShowSplit(bool isPlayer) {
    Cheer(isPlayer, "variduv_28", "ex_pleasure_5");
    Show(split, nullptr);
}

void TextEffects::ShowStrike(bool isPlayer) {
    Cheer(isPlayer, "variduv_30", "ex_delight_2");
    Show(strike, strikeParticle);
}

void TextEffects::ShowSpare(bool isPlayer) {
    Cheer(isPlayer, "variduv_29", "ex_delight_2");
    Show(spare, spareParticle);
}

// A miss sounds the same whoever threw, so the argument is ignored.
void TextEffects::ShowFalse(bool) {
    AudioController::PlaySound("ex_slight_fright_3");
    Show(miss, nullptr);
    sounds->MissHitParticle();
}

void TextEffects::Cheer(bool isPlayer, std::string_view praise, std::string_view opponentsCry) {
    if (isPlayer)
        AudioController::PlayVoice(praise);
    else
        AudioController::PlaySound(opponentsCry);
}

void TextEffects::Show(const std::string& word, const Ref<Engine::Particles>& particles) {
    if (particles) particles->Play();
    Start(sliding, Slide(word, particles));
}

// Word and particles are taken by value, because the coroutine outlives the call and needs its own
// copies after each co_await. The canvas stays on for 0.2 + 1.3 + 0.5 = 2 s.
Steps TextEffects::Slide(std::string word, Ref<Engine::Particles> particles) {
    co_await NextFrame();
    canvas->SetEnabled(true);
    PlayAnimation();
    text->text = KOZ::LocalizationManager::GetString(word, word);
    co_await Seconds(slideIn);
    sounds->SecondContact(1);
    co_await Seconds(stay);
    animator->SetBool("Show", false);
    // The canvas must stay enabled until the word has slid out, or it would vanish at once.
    co_await Seconds(slideOut);
    canvas->SetEnabled(false);
    if (particles) particles->Stop();
}

} // namespace Game::Bowling
