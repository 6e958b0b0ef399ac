#pragma once

#include "engine/ui/Toggle.h"

namespace KOZ {

/// Puts controls into the developer menu. They share their row evenly.
///
///     CanvasConstructor::AddToggle(row, "Debug KOZ", false, &Debug::SetAll);
class CanvasConstructor {
public:
    static Object& AddHorizontal(Object& column);
    static void AddButton(Object& row, const std::string& label, Callback<> click);
    /// `change` hears of changes only.
    static void AddToggle(Object& row, const std::string& label, bool isOn, Callback<bool> change);
};

} // namespace KOZ
