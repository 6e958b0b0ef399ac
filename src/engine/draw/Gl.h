#pragma once

#include "engine/draw/Drawing.h"

struct SDL_Window;

namespace Engine {

class TargetPicture;

/// All calls to OpenGL ES 3.0. Everything here says once what is wrong and then does nothing when there is no
/// OpenGL.
namespace Gl {

/// Uses this window; without one, a hidden one is made when something has to be drawn.
bool Open(SDL_Window* window);
void Close();
/// The processor draws, since there is no graphics chip. Known once it is open.
bool IsSoftware();
/// Behaves like a chip whose textures are at most so many pixels wide, from the next `Open` or `Close` on.
void LimitTextures(int side);

/// Draws into the pass's own target, or else into `screen`, or else into the window.
bool Draw(const Drawing::Pass& pass, TargetPicture* screen = nullptr);
/// Call after the last pass of a frame. When the graphics chip was taken away meanwhile, the next frame
/// starts anew.
void EndFrame();
/// The name of its framebuffer, for others than cameras to draw into; 0 when there is no OpenGL.
unsigned FrameOf(TargetPicture& target);
/// The lowest row first, colours not multiplied with alpha. All clear when it can't be read.
std::vector<Texture::Pixel> ReadPixels(TargetPicture& from);

/// For a material's program: the whole texture by itself, repeated endlessly. 0 when there is none.
unsigned TextureOf(const Ref<Texture>& texture);

/// How many draw calls `Draw` makes of it; known without OpenGL.
int CallsFor(const Drawing::Pass& pass);

} // namespace Gl

} // namespace Engine
