/*
 * Keeps the number of boosters in the device's preferences and decides whether one may be used
 * now. Counts are read afresh on each question, so nothing has to be kept in step with the stored
 * value.
 */
#include "minigames/drawing_art/numbers_painting/boosters/Booster.h"

#include "engine/device/Preferences.h"

namespace Game::DrawClub::NumbersPainting {

namespace Preferences = Engine::Preferences;

namespace {

constexpr int firstCount = 3;

// `Booster::Bomb` gives "NumbersPainting_Booster_Count_Bomb". Renaming an enumerator therefore
// loses its stored count.
std::string KeyOf(Booster booster) {
    return Text("NumbersPainting_Booster_Count_", Engine::EnumName(booster));
}

} // namespace

int BoostersInfoService::GetBoostersCount(Booster booster) {
    // Only a count that is absent or not accepted becomes 3; a stored 0 stays 0.
    return Preferences::GetIntWithin(KeyOf(booster), 0).value_or(firstCount);
}

void BoostersInfoService::SetNewBoostersCount(Booster booster, int count) {
    Preferences::SetInt(KeyOf(booster), count);
    Preferences::Flush();
}

// Expects at least one to be left, which `IsCanBeUsed` has checked for the button.
void BoostersInfoService::DecreaseByOneBoostersCount(Booster booster) {
    SetNewBoostersCount(booster, GetBoostersCount(booster) - 1);
}

bool BoosterUsageCondition::IsCanBeUsed() const {
    const bool needsNumber = booster == Booster::Lamp || booster == Booster::Bucket;
    if (needsNumber && currentColor->ID() == noNumber) return false;
    if (booster == Booster::Lamp && camera->IsAtTarget() && puzzle->GetLabelInReach()) return false;
    return flag.IsCanBeUsed && BoostersInfoService::GetBoostersCount(booster) > 0;
}

} // namespace Game::DrawClub::NumbersPainting
