#pragma once

#include "engine/Engine.h"

namespace KOZ::Utility {

/// What a part of the game adds to the developer menu, and what it is given for that.
enum class HiddenMenuExtension {
    BuildInfo, ///< lines of the text at the top: the object of its label
    Utility,   ///< one control: the row to add it to
    GUILine,   ///< a line of its own: the column of all lines
    GUIBlock,  ///< anything larger: the column of the whole menu
    OnClosed,  ///< hears that the menu closes: the menu's object
};

/// Lets parts of the game add themselves to the developer menu, which need not know them.
///
///     HiddenMenuExtensions::Add(HiddenMenuExtension::Utility, "Music", &AddMusicToggle);
class HiddenMenuExtensions {
public:
    using Attach = void (*)(Object& to);

    /// `name` is for messages. Higher priorities come first.
    static void Add(HiddenMenuExtension kind, std::string name, Attach attach, int priority = 0);
    /// Adds all of a kind to what `place` gives, which is asked anew for each. One that fails stops no other.
    static void AttachAll(HiddenMenuExtension kind, const std::function<Object&()>& place);
};

} // namespace KOZ::Utility

namespace KOZ {
using Utility::HiddenMenuExtension;
using Utility::HiddenMenuExtensions;
} // namespace KOZ
