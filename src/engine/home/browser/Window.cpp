#include "engine/home/Window.h"

#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "engine/draw/Font.h"
#include "engine/home/browser/Android.h"
#include "engine/home/browser/PageText.h"
#include "engine/input/Fingers.h"
#include "engine/input/PointerHits.h"
#include "engine/ui/InputField.h"

#include <SDL_version.h>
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
    Device::Replace().sleepTimeout = [](int seconds) {
        EM_ASM({ Phone.keepLit($0); }, seconds == Device::neverSleep);
    };
    Java::Use(std::make_shared<Android>());
    // Else a lost context takes all listeners of the canvas with it, and no finger is felt any more.
    EM_ASM({ JSEvents.removeAllHandlersOnTarget = function(){}; });
    // Debian 12's SDL takes each pixel sideways for a whole turn of the wheel.
    if (!SDL_VERSION_ATLEAST(2, 32, 0))
        EM_ASM({
            const lessen = function(event) {
                Object.defineProperty(event, 'deltaX', ({value : event.deltaX / 100}));
            };
            addEventListener('wheel', lessen, true);
        });
    // Unless somebody says so, it never comes back.
    emscripten_set_webglcontextlost_callback("#canvas", nullptr, false,
                                             [](int, const void*, void*) -> EM_BOOL { return EM_TRUE; });
    emscripten_set_webglcontextrestored_callback(
        "#canvas", nullptr, false, [](int, const void*, void*) -> EM_BOOL { return isChipBack = true; });
}

void Window::Leave() {}

/// A page's own pixels are smaller on phones and tablets.
float Window::PixelsPerInch(SDL_Window&) {
    return float(emscripten_get_device_pixel_ratio()) * (Device::IsMobile() ? 160 : 96);
}

Rect Window::SafeArea() {
    float parts[4]; // left, top, right and bottom, of the picture's size
    EM_ASM({ HEAPF32.set(Phone.safeArea(), $0 >> 2); }, parts);
    const Vec2 size{float(Screen::width), float(Screen::height)};
    return Rect::Between({parts[0] * size.x, (1 - parts[1]) * size.y},
                         {parts[2] * size.x, (1 - parts[3]) * size.y});
}

/// The page is told; to ask OpenGL would take as long as a frame.
bool Window::HasLostChip() { return std::exchange(isChipBack, false); }

bool Window::IsChipAway() {
    return EM_ASM_INT({ return GLctx && GLctx.isContextLost(); });
}

void Window::KeepDrivers() {}

// ---- what the page tells ----

extern "C" {

EMSCRIPTEN_KEEPALIVE void PressBack() {
    Keys::Press(Keys::back);
    Keys::Release(Keys::back);
}

/// For SDL it is only lifted.
EMSCRIPTEN_KEEPALIVE void LoseFinger(int id) { Fingers::Lose(id & 0xFFFFFF); } // as SystemEvents names it

/// A finger leaves there, in parts of the picture from its upper left corner. If that taps a text, the page
/// opens the keyboard at once: some phones show none for whoever asks after the touch.
EMSCRIPTEN_KEEPALIVE void LookForText(float x, float y) {
    const Vec2 place{x * float(Screen::width), (1 - y) * float(Screen::height)};
    const std::vector<PointerHit> hits = HitsAt(place, Reach::Raycasters);
    const Ref<InputField> field = hits.empty() ? nullptr : hits.front().object->GetAbove<InputField>();
    if (field && field->IsInteractable())
        EM_ASM({ Keyboard.open(UTF8ToString($0), $1); }, field->GetText().c_str(), field->longest);
}
EMSCRIPTEN_KEEPALIVE bool HasLetter(uint32_t code) { return Font::Has(code); }
EMSCRIPTEN_KEEPALIVE bool IsTextWanted() { return Keys::IsTextWanted(); }
EMSCRIPTEN_KEEPALIVE void TypeText(char* text) { Keys::Type(TakeText(text)); }

} // extern "C"

} // namespace Engine
