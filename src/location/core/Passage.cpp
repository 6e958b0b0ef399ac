#include "location/core/Passage.h"

namespace Location {

COMPONENT(Passage, Component)

bool Passage::IsAt(float x) {
    return std::ranges::any_of(
        all, [=](const Passage* one) { return std::abs(x - one->transform->Position().x) < one->width / 2; });
}

} // namespace Location
