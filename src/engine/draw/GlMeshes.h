#pragma once

#include "engine/draw/Mesh.h"

/// What only meshes need of OpenGL. Nothing of it is made until one is drawn.
namespace Engine::GlMeshes {

/// Until `End`, all goes to a clear picture of this size that has a depth buffer and smooth edges.
void Begin(int width, int height);
/// Lays that picture over what the frame buffer holds.
void End(unsigned frame);
/// With the program that is in use. Leaves its own buffers bound.
void Draw(const std::shared_ptr<const Mesh>& mesh);
/// Frees the buffers of meshes that are gone, and the picture once there are none.
void Tidy();
/// The context is gone, and all that was made in it.
void Forget();

/// A program's two halves for meshes; between `fragmentHead` and `fragmentMain` stands a material's `Shade`.
extern const char *const vertexText, *const fragmentHead, *const fragmentMain;
/// Tells the program in use how a mesh looks. `toEye` takes the world to the camera's space.
void SetLook(unsigned program, const MeshLook& look, const Matrix& toEye);

} // namespace Engine::GlMeshes
