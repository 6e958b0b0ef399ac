#pragma once

#include <string>
#include <vector>

/// How much the game may ask of the device for its looks. Levels go from 0, the fastest, to the most
/// beautiful.
namespace Engine::Quality {

/// At least two.
const std::vector<std::string>& Names();
int Current();

/// Held within the levels there are. Without `costlyChanges`, what would stop the picture for a moment (such
/// as other texture sizes) waits until a later call allows it.
void Set(int level, bool costlyChanges = true);

/// How often each pixel is sampled to smooth the edges of meshes; 0: they are not smoothed.
int EdgeSamples();
/// Whether all pictures are half as sharp, in a quarter of the memory. This is a costly change.
bool HalvesPictures();

} // namespace Engine::Quality
