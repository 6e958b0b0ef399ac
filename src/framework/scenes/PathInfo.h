#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Where a kind of resource lies: what stands before and after the part that changes, such as the language.
class PathInfo {
public:
    std::string prefix, postfix;

    bool operator==(const PathInfo&) const = default;
    FIELDS(prefix, postfix)
};

} // namespace KOZ
