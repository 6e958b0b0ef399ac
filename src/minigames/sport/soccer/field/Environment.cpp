#include "minigames/sport/soccer/field/Environment.h"

#include "framework/audio/AudioController.h"
#include "minigames/sport/soccer/field/AudioMaterials.h"
#include "minigames/sport/soccer/field/GroundChecker.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(SoccerGoal, Component)
COMPONENT(Cushion, Component)
COMPONENT(Environment, Component)
COMPONENT(Shadow, Component)
COMPONENT(GroundChecker, Component)

constexpr Vec3 shakeStrength{0.05f, 0.05f, 0};
constexpr float shakeTime = 0.25f; // s
constexpr float shakeVibrato = 20; // swings a second

SoccerGoal::SoccerGoal() : shake(shakeStrength, shakeTime, shakeVibrato) {}

void SoccerGoal::OnCreated() {
    collision->OnEnter.Add(this, [this](const Engine::Contact& contact) {
        if (EntityOf(contact.object) == Entities::Ball) CollisionReaction();
    });
    goalChecker->OnEnter.Add(this, [this](Engine::Collider& other) {
        if (EntityOf(*other.object) != Entities::Ball) return;
        CollisionReaction();
        OnGoalRegistered.Raise(owner);
        if (!other.object->IsActive()) net->Catch(*other.object);
    });
}

void SoccerGoal::CollisionReaction() {
    KOZ::AudioController::PlaySound(AudioMaterials::BallSounds::crossbarBallHit);
    shake.Play(transform);
}

void Cushion::Initialize(IGameStatusProvider& gameStatusProvider,
                         std::shared_ptr<IDifficultyProvider> difficulty) {
    difficultyProvider = std::move(difficulty);
    Pile();
    gameStatusProvider.OnChanged.Add(this, [this](GameStatus) { Pile(); });
}

void Cushion::Pile() const {
    const size_t missing = size_t(difficultyProvider->Difficulty() * float(rolls.size() + 1));
    for (size_t roll = 0; roll < rolls.size(); ++roll) rolls[roll]->SetActive(roll + missing < rolls.size());
}

void Shadow::OnFrame() {
    shadowSpriteRenderer->SetEnabled(target->object->IsShown());
    const Vec3 above = target->Position();
    const float height = Engine::InverseLerp(0, maxYDistance, std::abs(above.y - floorYPosition));
    transform->SetAngles({});
    transform->SetPosition(Vec3{above.x, floorYPosition, above.z} + offset);
    transform->SetScale(Engine::Mix(maxScale, minScale, height));
    shadowSpriteRenderer->color.a = Engine::Mix(maxAlpha, minAlpha, height);
}

} // namespace Game::SportClub::Soccer::Scripts
