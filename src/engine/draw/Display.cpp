#include "engine/draw/Display.h"

#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "engine/draw/Gl.h"
#include "engine/draw/ImageFile.h"
#include "engine/draw/LookAhead.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Pictures.h"
#include "engine/home/Loop.h"
#include "engine/home/Window.h"

#include <SDL.h>
#include <fstream>

namespace Engine {

Event<int, int> Display::onResized;

namespace {

SDL_Window* window = nullptr;
Display::Stats stats;
bool isLost = false;
constexpr double mostGrowth = 1.5; // times the pixels, where the processor draws

/// Without a graphics chip the clubs would stutter on a large screen.
bool MayFillScreen(const Display::Options& options) {
    SDL_Rect screen;
    if (!options.fillsScreen || SDL_GetDisplayBounds(SDL_GetWindowDisplayIndex(window), &screen))
        return false;
    return !Gl::IsSoftware() || screen.w * screen.h <= mostGrowth * options.width * options.height;
}

} // namespace

bool Display::Open(const Options& options) {
    if (options.offscreen) {
        Resize(options.width, options.height);
        return true;
    }
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0); // meshes have a depth buffer of their own
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    if (!SDL_InitSubSystem(SDL_INIT_VIDEO))
        window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                  options.width, options.height, flags);
    if (!window) {
        Log::Error(Text("no window can be opened: ", SDL_GetError()));
        Resize(options.width, options.height);
        return false;
    }
    const std::string driver = SDL_GetCurrentVideoDriver();
    if (driver == "offscreen" && !SDL_getenv("SDL_VIDEODRIVER")) { // taken for want of a better one
        Log::Error("there is no display here");
        SDL_DestroyWindow(std::exchange(window, nullptr));
        Resize(options.width, options.height);
        return false;
    }
    Window::Serve(*window, [] {
        isLost = true;
        Device::Quit(); // who logs out leaves the game, too
    });
    const bool works = Gl::Open(window);
    if (works) LookAhead::Start();
    if (MayFillScreen(options)) SDL_MaximizeWindow(window);
    int width, height;
    SDL_GL_GetDrawableSize(window, &width, &height);
    SDL_GL_SetSwapInterval(1);
    Resize(width, height);
    if (const float density = Window::PixelsPerInch(*window); density > 0)
        Screen::pixelsPerMillimetre = density / 25.4f;
    return works;
}

void Display::Close() {
    if (isLost) Log::Error("the display is gone, so the game ends");
    LookAhead::Stop();
    Gl::Close();
    Window::Leave();
    if (window && !isLost) SDL_DestroyWindow(window);
    window = nullptr;
}

void Display::Resize(int width, int height) {
    if (width <= 0 || height <= 0 || (width == Screen::width && height == Screen::height)) return;
    Screen::Resize(width, height);
    onResized.Raise(width, height);
}

/// The making of a scene has filled the frame: the loading picture stands still for this one.
static bool MayWait() {
    static bool hasWaited = false;
    return hasWaited = Pictures::AreOnTheirWay() && Loop::IsFrameFull() && !hasWaited;
}

void Display::Present() {
    if (!window || isLost || MayWait()) return;
    const Uint64 start = SDL_GetPerformanceCounter();
    for (const auto& pass : Drawing::Passes())
        if (!Gl::Draw(*pass)) return;
    SDL_GL_SwapWindow(window);
    Gl::EndFrame();
    stats.milliseconds =
        double(SDL_GetPerformanceCounter() - start) * 1000 / double(SDL_GetPerformanceFrequency());
}

bool Display::SavePicture(const std::string& path) {
    TargetPicture screen(Screen::width, Screen::height);
    for (const auto& pass : Drawing::Passes())
        if (!Gl::Draw(*pass, &screen)) return false;
    Bitmap image{screen.width, screen.height, Gl::ReadPixels(screen)};
    for (Texture::Pixel& pixel : image.pixels) pixel.a = 255;
    std::ofstream file(path, std::ios::binary);
    file << WritePng(std::move(image));
    file.close();
    if (!file) Log::Error(Text("the picture ", path, " can't be written"));
    return bool(file);
}

const Display::Stats& Display::LastFrame() {
    stats.quads = stats.drawCalls = 0;
    for (const auto& pass : Drawing::Passes()) {
        stats.quads += int(pass->list.Vertices().size() / 4);
        stats.drawCalls += Gl::CallsFor(*pass);
    }
    return stats;
}

} // namespace Engine
