#pragma once

// The engine's vocabulary in one include; it is precompiled for every source file.

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/device/Log.h"
#include "engine/device/Random.h"
#include "engine/events/Event.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Object.h"
#include "engine/scene/Resources.h"
#include "engine/scene/World.h"
#include "engine/steps/Time.h"

#include "engine/Names.h" // of what stands above
