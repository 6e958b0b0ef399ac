#include "engine/draw/LostDisplay.h"

#include <dlfcn.h>

#define Time X11Time   // which has one, too
#include <SDL_syswm.h> // with X11's many macros, so this file does nothing else
#undef Time

namespace Engine {

namespace {

void (*tell)() = nullptr;

template <class F> F* Find(void* library, const char* name) {
    return reinterpret_cast<F*>(dlsym(library, name));
}

} // namespace

void OutliveDisplay(SDL_Window& window, void (*whenLost)()) {
    SDL_SysWMinfo info;
    SDL_VERSION(&info.version);
    if (!SDL_GetWindowWMInfo(&window, &info) || info.subsystem != SDL_SYSWM_X11) return;
    void* x11 = dlopen("libX11.so.6", RTLD_NOW | RTLD_NOLOAD); // SDL has loaded it
    const auto onError = x11 ? Find<decltype(XSetIOErrorHandler)>(x11, "XSetIOErrorHandler") : nullptr;
    const auto onEnd = x11 ? Find<decltype(XSetIOErrorExitHandler)>(x11, "XSetIOErrorExitHandler") : nullptr;
    if (!onError || !onEnd) return; // an old one
    tell = whenLost;
    // Both end the program unless they are replaced.
    onError([](Display*) { return 0; });
    onEnd(info.info.x11.display, [](Display*, void*) { tell(); }, nullptr);
}

} // namespace Engine
