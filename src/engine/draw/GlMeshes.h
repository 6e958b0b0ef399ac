#pragma once

#include "engine/draw/Mesh.h"

/// What only meshes need of OpenGL. Nothing of it is made until one is drawn.
namespace Engine::GlMeshes {

/// Makes the program that `End` needs, if it isn't there yet.
void Prepare();
/// Until `End`, all goes to a clear picture of this size that has a depth buffer and smooth edges.
void Begin(int width, int height);
/// Lays that picture over what the frame buffer holds.
void End(unsigned frame);
/// So many times, with the program that is in use. Leaves its own buffers bound.
void Draw(const std::shared_ptr<const Mesh>& mesh, int copies);
/// Frees the buffers of meshes that are gone, and the picture once there are none.
void Tidy();
/// The context is gone, and all that was made in it.
void Forget();

/// A program's two halves for meshes; between `fragmentHead` and `fragmentMain` stands a material's `Shade`.
extern const char *const vertexText, *const fragmentHead, *const fragmentMain;
/// Of one mesh in one call; `vertexText` has room for so many.
constexpr size_t mostCopies = 16;
/// They differ in their places only.
bool LookAlike(const MeshLook& a, const MeshLook& b);
/// Tells the program in use how a mesh looks, and where its copies stand. `toEye` takes the world to the
/// camera's space.
void SetLook(unsigned program, const MeshLook& look, std::span<const Matrix> places, const Matrix& toEye);

} // namespace Engine::GlMeshes
