#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "minigames/sport/bowling/show/BowlingAudioController.h"

namespace Game::Bowling {

/// Names what a ball has done, with a word that slides in, a voice and sparks.
class TextEffects : public Component {
public:
    /// Some pins fell.
    void ShowSplit(bool isPlayer);
    void ShowStrike(bool isPlayer);
    void ShowSpare(bool isPlayer);
    void ShowFalse(bool isPlayer);
    void StopRoutine() { Engine::Stop(sliding); }
    void PlayAnimation() { animator->SetBool("Show", true); }

protected:
    void OnStarted() override;

private:
    void Cheer(bool isPlayer, std::string_view praise, std::string_view opponentsCry);
    void Show(const std::string& word, const Ref<Engine::Particles>& particles);
    Steps Slide(std::string word, Ref<Engine::Particles> particles);

    Ref<Engine::Canvas> canvas;
    Ref<Engine::Label> text;
    Ref<Engine::Animator> animator; ///< with the switch "Show"
    Ref<BowlingAudioController> sounds;
    Ref<Engine::Particles> strikeParticle, spareParticle;
    std::string split = "Split", strike = "Strike", miss = "Miss", spare = "Spare";
    Running sliding;
    FIELDS(canvas, text, animator, sounds, strikeParticle, spareParticle, split, strike, miss, spare)
};

} // namespace Game::Bowling
