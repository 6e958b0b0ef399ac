#include "clubs/sport_water/water/bank/PersonageOnWaterController.h"

#include "location/core/doll/PersonageController.h"

namespace Location::WaterClub {

COMPONENT(PersonageOnWaterController, Component, WaterMaskOn, WaterMaskOff, RingsOn, RingsOff)

static void Begin(Engine::Particles& particles) {
    particles.object->SetActive(true);
    particles.Play();
}

void PersonageOnWaterController::OnWaterState() {
    legOpacity->Init();
    RingsOn();
}

void PersonageOnWaterController::OutOfWaterState() {
    legOpacity->Show();
    RingsOff();
}

void PersonageOnWaterController::OnAerobicState() {
    OnWaterState();
    WaterMaskOn();
    Begin(*waterFoamParticle);
}

void PersonageOnWaterController::OutOfAerobicState() {
    OutOfWaterState();
    WaterMaskOff();
    waterFoamParticle->object->SetActive(false);
}

void PersonageOnWaterController::WaterMaskOn() {
    waterMask->SetActive(true);
    Get<PersonageController>()->SetMaskInteraction(Engine::MaskInteraction::VisibleOutside);
}

void PersonageOnWaterController::WaterMaskOff() {
    if (waterMask->IsActive()) Get<PersonageController>()->SetMaskInteraction(Engine::MaskInteraction::None);
    waterMask->SetActive(false);
}

void PersonageOnWaterController::RingsOn() { Begin(*waterRingsParticle); }
void PersonageOnWaterController::RingsOff() { waterRingsParticle->object->SetActive(false); }

} // namespace Location::WaterClub
