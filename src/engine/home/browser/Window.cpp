#include "engine/home/Window.h"

#include "engine/device/Device.h"

#include <emscripten.h>
#include <emscripten/html5.h>
#include <utility>

namespace Engine {

const char* const Window::unseenDrivers = "emscripten";

static bool isChipBack = false;

void Window::Serve(SDL_Window&, void (*)()) {
    Device::Replace().copyText = [](const std::string& text) {
        EM_ASM({ Page.copyText(UTF8ToString($0)); }, text.c_str());
    };
    // Unless somebody says so, it never comes back.
    emscripten_set_webglcontextlost_callback("#canvas", nullptr, false,
                                             [](int, const void*, void*) -> EM_BOOL { return EM_TRUE; });
    emscripten_set_webglcontextrestored_callback(
        "#canvas", nullptr, false, [](int, const void*, void*) -> EM_BOOL { return isChipBack = true; });
}

void Window::Leave() {}

/// The page is told; to ask OpenGL would take as long as a frame.
bool Window::HasLostChip() { return std::exchange(isChipBack, false); }

void Window::KeepDrivers() {}

} // namespace Engine
