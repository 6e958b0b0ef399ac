#pragma once

#include "engine/data/Value.h"

#include <set>
#include <string>
#include <vector>

namespace Engine {

/// Loads the templates that a scene's text names, one after the other, before its objects are made: those
/// whose work is shared between frames do most of it here. What a template itself needs comes before it.
class TemplatesAhead {
public:
    explicit TemplatesAhead(const Value& scene) { Collect(scene); }
    /// False once all are there.
    bool LoadNext();

private:
    void Collect(const Value& text);

    std::vector<std::string> wanted; ///< the last one first
    std::set<std::string> opened;    ///< what they need was put behind them
};

} // namespace Engine
