#pragma once

namespace Engine {

/// For the step that follows a wait for another machine: true when that one ran to its end, false when it was
/// stopped, failed or lost its owner.
bool AwaitedRanToItsEnd();

} // namespace Engine
