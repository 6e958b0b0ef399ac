#include "engine/input/SystemEvents.h"

#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/home/Window.h"
#include "engine/input/Fingers.h"

#include <SDL.h>

namespace Engine {

namespace {

constexpr int mirrored = -2;       // the id of the finger that Shift adds
constexpr Uint32 wheelPause = 300; // ms; after it another push begins
constexpr int fieldPart = 8;       // so many text fields, one above the other, fill a screen

/// Of 0,0 in the upper left corner to 1,1 in the lower right one.
Vec2 PlaceOf(float x, float y) { return {x * float(Screen::width), (1 - y) * float(Screen::height)}; }

/// The system has units of its own for mice, which need not be pixels.
Vec2 PlaceInWindow(Uint32 window, Sint32 x, Sint32 y) {
    int width = 1, height = 1;
    if (SDL_Window* found = SDL_GetWindowFromID(window)) SDL_GetWindowSize(found, &width, &height);
    return PlaceOf(float(x) / float(width), float(y) / float(height));
}

Uint8 heldButton = 0; // of the mouse
bool mirrorIsDown = false;
Vec2 mirrorCenter;

void ShowMirrored(Vec2 mouse) {
    bool wanted = heldButton && (SDL_GetModState() & KMOD_SHIFT);
    Vec2 place = mirrorCenter * 2 - mouse;
    if (wanted && !mirrorIsDown)
        Fingers::Press(mirrored, place);
    else if (!wanted && mirrorIsDown)
        Fingers::Release(mirrored, place);
    else if (wanted)
        Fingers::Move(mirrored, place);
    mirrorIsDown = wanted;
}

/// Any button counts: who presses a touchpad while another finger rests on it presses the right one.
void TakeButton(const SDL_MouseButtonEvent& event, Vec2 place) {
    const bool isDown = event.type == SDL_MOUSEBUTTONDOWN;
    if (isDown ? heldButton && event.button != SDL_BUTTON_LEFT : event.button != heldButton)
        return; // a second one
    heldButton = isDown ? event.button : 0;
    isDown ? Fingers::Press(Fingers::mouse, place) : Fingers::Release(Fingers::mouse, place);
}

void TakeMouse(const SDL_Event& event) {
    bool isMotion = event.type == SDL_MOUSEMOTION;
    if ((isMotion ? event.motion.which : event.button.which) == SDL_TOUCH_MOUSEID) return;
    Vec2 place = isMotion ? PlaceInWindow(event.motion.windowID, event.motion.x, event.motion.y)
                          : PlaceInWindow(event.button.windowID, event.button.x, event.button.y);
    Fingers::SetMousePosition(place);
    if (isMotion) {
        if (heldButton) Fingers::Move(Fingers::mouse, place);
    } else
        TakeButton(event.button, place);
    ShowMirrored(place);
}

/// A touchpad also drifts across the way in which it is pushed. Lists know one way only, so the longer one
/// counts.
void TakeWheel(const SDL_MouseWheelEvent& event) {
    static Uint32 last = 0;
    static Vec2 way;
    if (event.timestamp - std::exchange(last, event.timestamp) > wheelPause) way = {};
    way += {std::abs(event.preciseX), std::abs(event.preciseY)};
    Fingers::TurnWheel(way.x >= way.y ? -event.preciseX : event.preciseY);
}

void TakeFinger(const SDL_TouchFingerEvent& finger) {
    Vec2 place = PlaceOf(finger.x, finger.y);
    int id = int(finger.fingerId & 0xFFFFFF);
    if (finger.type == SDL_FINGERDOWN)
        Fingers::Press(id, place);
    else if (finger.type == SDL_FINGERUP)
        Fingers::Release(id, place);
    else
        Fingers::Move(id, place);
}

int KeyOf(const SDL_Keysym& key) {
    switch (key.sym) {
    case SDLK_AC_BACK:
    case SDLK_ESCAPE:
        return Keys::back;
    case SDLK_LEFT:
        return Keys::left;
    case SDLK_RIGHT:
        return Keys::right;
    case SDLK_UP:
        return Keys::up;
    case SDLK_DOWN:
        return Keys::down;
    default:
        break;
    }
    // Keyboards without Latin letters steer with the same keys as English ones.
    const bool isLetter = key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z;
    const bool isLatin = key.sym >= 'a' && key.sym <= 'z';
    return isLetter && !isLatin ? 'a' + key.scancode - SDL_SCANCODE_A : int(key.sym);
}

void TakeKey(const SDL_KeyboardEvent& event) {
    if (event.type == SDL_KEYDOWN && Keys::IsTextWanted()) {
        if (event.keysym.sym == SDLK_BACKSPACE) Keys::Type("\b");
        if (event.keysym.sym == SDLK_RETURN || event.keysym.sym == SDLK_KP_ENTER) Keys::Type("\n");
    }
    if (event.repeat) return;
    if (event.keysym.sym == SDLK_LSHIFT || event.keysym.sym == SDLK_RSHIFT) {
        if (event.type == SDL_KEYDOWN) mirrorCenter = Fingers::MousePosition() - Vec2{80, 0};
        return ShowMirrored(Fingers::MousePosition());
    }
    if (event.type == SDL_KEYDOWN)
        Keys::Press(KeyOf(event.keysym));
    else
        Keys::Release(KeyOf(event.keysym));
}

/// Phones move the picture so that their keyboard doesn't cover this place.
void TellTextPlace() {
    int width = 0, height = 0; // in the system's units
    if (SDL_Window* window = SDL_GetKeyboardFocus()) SDL_GetWindowSize(window, &width, &height);
    const int line = height / fieldPart;
    const float down = 1 - Keys::TextPlace().y / float(Screen::height);
    const SDL_Rect field{0, int(down * float(height)) - line / 2, width, line};
    SDL_SetTextInputRect(&field);
}

void AskForText() {
    static bool isAsked = false;
    const bool isWanted = Keys::IsTextWanted(), isActive = SDL_IsTextInputActive();
    if (isAsked && isWanted && !isActive) { // the player has put the phone's keyboard away
        isAsked = false;
        return Keys::Type("\n");
    }
    isAsked = isWanted;
    if (isWanted == isActive) return;
    if (isWanted) TellTextPlace();
    isWanted ? SDL_StartTextInput() : SDL_StopTextInput();
}

bool isInBackground = false; // as phones say
bool isHidden = false;       // the window: minimised, or on another workspace
bool rests = false;

/// Phones and some window managers tell the same in several ways.
void RestUnseen() {
    const bool isUnseen = isInBackground || isHidden;
    if (std::exchange(rests, isUnseen) == isUnseen) return;
    if (rests) Fingers::ReleaseAll();
    World::Pause(rests);
    // Behind the game's back, so that it finds the screen as it wants it.
    if (const auto& sleepAfter = Device::Replace().sleepTimeout)
        sleepAfter(rests ? 0 : Device::SleepTimeout());
}

void TakeWindow(const SDL_WindowEvent& event, bool playsUnseen) {
    SDL_Window* window = SDL_GetWindowFromID(event.windowID);
    const bool goesAway = event.event == SDL_WINDOWEVENT_HIDDEN || event.event == SDL_WINDOWEVENT_MINIMIZED;
    isHidden = (isHidden || (goesAway && !playsUnseen)) && // one that was never shown is not waited for
               SDL_GetWindowFlags(window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED);
    RestUnseen();
    if (event.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
        int width, height; // in pixels, unlike the event's
        SDL_GL_GetDrawableSize(window, &width, &height);
        Display::Resize(width, height);
    } else if (event.event == SDL_WINDOWEVENT_FOCUS_GAINED) {
        World::Focus(true);
    } else if (event.event == SDL_WINDOWEVENT_FOCUS_LOST) {
        Fingers::ReleaseAll();
        World::Focus(false);
    }
}

/// False once the player has closed the window.
bool TakeAll(bool playsUnseen) {
    SDL_Event event;
    bool goesOn = true;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
        case SDL_QUIT:
            goesOn = false;
            break;
        case SDL_MOUSEMOTION:
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            TakeMouse(event);
            break;
        case SDL_MOUSEWHEEL:
            TakeWheel(event.wheel);
            break;
        case SDL_FINGERDOWN:
        case SDL_FINGERUP:
        case SDL_FINGERMOTION:
            TakeFinger(event.tfinger);
            break;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            TakeKey(event.key);
            break;
        case SDL_TEXTINPUT:
            Keys::Type(event.text.text);
            break;
        case SDL_APP_WILLENTERBACKGROUND:
            isInBackground = true;
            RestUnseen();
            break;
        case SDL_APP_DIDENTERFOREGROUND:
            isInBackground = false;
            RestUnseen();
            break;
        case SDL_WINDOWEVENT:
            TakeWindow(event.window, playsUnseen);
            break;
        default:
            break;
        }
    }
    return goesOn;
}

} // namespace

Loop::Next SystemEvents::Take(bool playsUnseen) {
    AskForText();
    if (!TakeAll(playsUnseen)) return Loop::Next::End;
    Screen::safeArea = Window::SafeArea();
    return rests ? Loop::Next::Rest : Loop::Next::Frame;
}

} // namespace Engine
