#include "engine/home/desktop/X11.h"

#include <dlfcn.h>

#define Time X11Time   // which has one, too
#include <SDL_syswm.h> // with X11's many macros, so this file does nothing else
#undef Time

namespace Engine {

namespace {

void (*tell)() = nullptr;

/// None where there is no X server.
Display* DisplayOf(SDL_Window& window) {
    SDL_SysWMinfo info;
    SDL_VERSION(&info.version);
    const bool isKnown = SDL_GetWindowWMInfo(&window, &info) && info.subsystem == SDL_SYSWM_X11;
    return isKnown ? info.info.x11.display : nullptr;
}

/// In a library that SDL has loaded.
template <class F> F* Find(const char* library, const char* name) {
    void* loaded = dlopen(library, RTLD_NOW | RTLD_NOLOAD);
    return loaded ? reinterpret_cast<F*>(dlsym(loaded, name)) : nullptr;
}

} // namespace

void X11::OutliveDisplay(SDL_Window& window, void (*whenLost)()) {
    Display* display = DisplayOf(window);
    const auto onError = Find<decltype(XSetIOErrorHandler)>("libX11.so.6", "XSetIOErrorHandler");
    const auto onEnd = Find<decltype(XSetIOErrorExitHandler)>("libX11.so.6", "XSetIOErrorExitHandler");
    const auto onRefusal = Find<decltype(XSetErrorHandler)>("libX11.so.6", "XSetErrorHandler");
    if (!display || !onError || !onEnd || !onRefusal) return; // no X server, or an old library
    tell = whenLost;
    // Each ends the program unless it is replaced.
    onRefusal([](Display*, XErrorEvent*) { return 0; }); // a desktop that closes takes the window away first
    onError([](Display*) { return 0; });
    onEnd(display, [](Display*, void*) { tell(); }, nullptr);
}

void X11::EnableScreenSaver(SDL_Window& window) {
    Display* display = DisplayOf(window);
    const auto suspend = Find<void(Display*, Bool)>("libXss.so.1", "XScreenSaverSuspend");
    if (display && suspend) suspend(display, False);
}

} // namespace Engine
