#include "game/showroom/GlitterDoll.h"

namespace Showroom {

COMPONENT(GlitterDoll, Component, Shine, Fade)

void GlitterDoll::Shine() {
    for (const std::string& name : wears) setter->SetSkin(name);
    setter->ApplySkin();
}

} // namespace Showroom
