#include "engine/home/Parcels.h"

#include <emscripten.h>

namespace Engine {

void Parcels::Expect(const std::string& scene) {
    EM_ASM({ Parcels.expect(UTF8ToString($0)); }, scene.c_str());
}

std::optional<float> Parcels::PartFor(const std::string& scene) {
    const double part = EM_ASM_DOUBLE({ return Parcels.partFor(UTF8ToString($0)); }, scene.c_str());
    return part < 0 ? std::nullopt : std::optional(float(part));
}

bool Parcels::IsOutOfReach(const std::string& scene) {
    return EM_ASM_INT({ return Parcels.outOfReach == UTF8ToString($0); }, scene.c_str());
}

bool Parcels::WasAnyMissed() {
    return EM_ASM_INT({ return Parcels.tell('wasAnyMissed'); });
}
bool Parcels::HasMissedCome() {
    return EM_ASM_INT({ return Parcels.tell('hasMissedCome'); });
}

std::optional<float> Parcels::LengthOfLateSound(const std::string& file) {
    const double length = EM_ASM_DOUBLE({ return Parcels.lengthOfLate(UTF8ToString($0)); }, file.c_str());
    return length <= 0 ? std::nullopt : std::optional(float(length));
}

} // namespace Engine
