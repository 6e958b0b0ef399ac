#pragma once

namespace Engine {

/// Makes the engine's components, resources and scene words known. Calls after the first do nothing.
void RegisterModules();

} // namespace Engine
