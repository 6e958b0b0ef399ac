#include "minigames/water/slide/race/Character.h"

#include "characters/looks/Fliper.h"

namespace Game::WaterSlide {

COMPONENT(EntityIdentifier, Component)
COMPONENT(Character, Component)

void Character::Initialize(const Setup& setup) {
    if (setup.entity == Entity::Player) characterShine->Trigger("Start");
    entityIdentifier->identifier = setup.entity;
    setup.doll.Dress(*doll, {"props/lifebuoy"});
    doll->Get<Scripts::CharactersModule::Fliper>()->Flip(*setup.doll.skin);

    inputController->Initialize(setup.inputSystem);
    movementDirectionSetter->SetMovementDirectionCalculation(setup.movementDirectionCalculation);
    if (!setup.magnet) magnet->object->SetActive(false);
    if (setup.collector) {
        collector = object->Add<Collector>();
        collector->Initialize(animationStateMachine);
    }
    animationStateMachine->Enter<IdleState>();
    for (const auto& part : layerObjects) part->layer = setup.layer;
}

} // namespace Game::WaterSlide
