#pragma once

#include <optional>
#include <string>

/// To a page the pictures' pixels and the sounds come over the network, in parcels: first what a scene begins
/// with. A desktop has everything from the start.
namespace Engine::Parcels {

/// What this scene begins with is fetched before all else from now on.
void Expect(const std::string& scene);
/// How much of that is here, 0 to 1. None when it can't come, as without a network.
std::optional<float> PartFor(const std::string& scene);
/// It was given up, and no scene has been expected since.
bool IsOutOfReach(const std::string& scene);

/// Whether a `PackFile::Part` has stayed empty since the last call, because it is on its way.
bool WasAnyMissed();
/// Whether something has come since the last call that was missed before.
bool HasMissedCome();

/// In seconds; none when the sound is here.
std::optional<float> LengthOfLateSound(const std::string& file);

} // namespace Engine::Parcels
