#include "framework/spare/services/DestroyWithDelay.h"

namespace KOZ {
using Utility::DestroyWithDelay;
COMPONENT(DestroyWithDelay, Component)
} // namespace KOZ
