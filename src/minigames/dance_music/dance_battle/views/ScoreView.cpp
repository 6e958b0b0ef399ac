#include "minigames/dance_music/dance_battle/views/ScoreView.h"

#include "metagame/Names.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

constexpr Vec3 flightBulge{2, 0, 0}; // world units; pulls at both ends of a point's way

COMPONENT(CharacterInScoreView, Component)
COMPONENT(ScoreView, Component)
COMPONENT(ParticleToScoreEffect, Component)

void CharacterInScoreView::Initialize(const Contestant& who) {
    const Contestant portrait{who.character, who.skin->Clone()};
    std::erase_if(portrait.skin->SkinSlots(),
                  [&](const auto& slot) { return std::ranges::count(availableSlots, slot.Slot()) == 0; });
    portrait.Dress(*skeletonGraphic->object);
}

void ScoreView::Initialize(const Contestant& who) {
    characterInScoreView->Initialize(who);
    characterName->SetText(who.Name());
}

void ScoreView::SetScore(int score) {
    scoreCounter->SetText(std::to_string(score));
    hop.Play(scoreCounter->transform);
}

void ParticleToScoreEffect::Activate(const ActionView& actionView, int score) {
    const Vec3 from = actionView.transform->Position(), to = target->Position();
    const Ref<Engine::Particles> particle = particlesPool->GetObject();
    particle->transform->SetPosition(from);
    particle->Play();

    const Engine::Path way{{from + flightBulge, to + flightBulge, to}, Engine::Path::Bend::Bezier};
    Tween::Follow(particle->transform, way, duration).LinkTo(this).Then(this, [this, particle, score] {
        scoreView->SetScore(score);
        particle->Stop();
        particle->Clear();
    });
    AudioController::PlaySound("SFX_particle_up");
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
