#include "engine/home/Window.h"

#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "engine/home/desktop/X11.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <csignal>
#include <dlfcn.h>
#include <link.h>

namespace Engine {

constexpr GLenum contextLost = 0x0507; // an error of newer versions, which older ones report as well

static SDL_Window* served = nullptr;
static void (*tellLoss)() = nullptr;

const char* const Window::unseenDrivers = "offscreen";

/// Whoever closes the terminal ends the game as by SIGTERM, which SDL takes for a wish to quit: all is saved.
static void EndWithTerminal() {
    if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
}

void Window::Serve(SDL_Window& window, void (*whenLost)()) {
    served = &window;
    tellLoss = whenLost;
    X11::OutliveDisplay(window, [] {
        served = nullptr; // nobody is there any more to be told
        tellLoss();
    });
    EndWithTerminal();
    int width, height;
    SDL_GetWindowSize(&window, &width, &height);
    SDL_SetWindowMinimumSize(&window, width / 2, height / 2); // a child finds no way back from a tiny one
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // a click that brings the window forward counts, too
    Device::Replace().copyText = [](const std::string& text) { SDL_SetClipboardText(text.c_str()); };
    Device::Replace().sleepTimeout = [](int seconds) {
        if (seconds == Device::neverSleep) return SDL_DisableScreenSaver();
        SDL_EnableScreenSaver();
        if (served) X11::EnableScreenSaver(*served);
    };
}

void Window::Leave() { served = nullptr; }

float Window::PixelsPerInch(SDL_Window& window) {
    float density = 0;
    SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(&window), &density, nullptr, nullptr);
    return density;
}

Rect Window::SafeArea() { return {0, 0, float(Screen::width), float(Screen::height)}; }

bool Window::HasLostChip() { return glGetError() == contextLost; }
bool Window::IsChipAway() { return false; } // a new context has it at once

/// The leak check at the program's end blames the graphics driver for its own memory once that is unloaded.
void Window::KeepDrivers() {
#if __has_feature(address_sanitizer)
    auto keep = [](dl_phdr_info* library, size_t, void*) {
        if (*library->dlpi_name) dlopen(library->dlpi_name, RTLD_NOW | RTLD_NOLOAD | RTLD_NODELETE);
        return 0;
    };
    dl_iterate_phdr(keep, nullptr);
#endif
}

} // namespace Engine
