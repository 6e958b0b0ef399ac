#include "engine/home/Parcels.h"

namespace Engine {

void Parcels::Expect(const std::string&) {}
std::optional<float> Parcels::PartFor(const std::string&) { return 1; }
bool Parcels::IsOutOfReach(const std::string&) { return false; }
bool Parcels::WasAnyMissed() { return false; }
bool Parcels::HasMissedCome() { return false; }
std::optional<float> Parcels::LengthOfLateSound(const std::string&) { return std::nullopt; }

} // namespace Engine
