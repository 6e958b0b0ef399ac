#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterGadgets, PhoneController, PhoneActivity, PhoneMovableActivity, JoystickActivity)
}
