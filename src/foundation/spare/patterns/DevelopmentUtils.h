#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Utils {

/// Choices between what an editor should do and what players get. Every build of this game is one for
/// players, so it is always the second.
class DevelopmentUtils {
public:
    template <class T> static T GetVarEditorDevOrRelease(const T&, T releaseValue) { return releaseValue; }
    template <class T> static T GetVarEditorOrElse(const T&, T elseValue) { return elseValue; }
    static void ExecuteEditorDevOrRelease(const Callback<>&, const Callback<>& release) { release(); }
    static void ExecuteEditorOrElse(const Callback<>&, const Callback<>& otherwise) { otherwise(); }
};

} // namespace Game::Scripts::Utils
