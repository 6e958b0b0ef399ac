#include "engine/input/SystemEvents.h"
#include "Play.h"
#include "engine/device/Device.h"

#include <SDL.h>

namespace Engine {

namespace {

struct Window {
    Window() {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
        EXPECT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0) << SDL_GetError();
        window = SDL_CreateWindow("", 0, 0, 64, 64, 0);
        neverShown = SDL_CreateWindow("", 0, 0, 64, 64, SDL_WINDOW_HIDDEN);
    }
    ~Window() {
        SDL_DestroyWindow(window);
        SDL_DestroyWindow(neverShown);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    static void Tell(SDL_Window* about, Uint8 what) {
        SDL_Event event{
            .window = {.type = SDL_WINDOWEVENT, .windowID = SDL_GetWindowID(about), .event = what}};
        SDL_PushEvent(&event);
    }

    SDL_Window *window, *neverShown;
};

} // namespace

TEST(SystemEvents, AHiddenWindowPausesTheGameOnceUntilItIsSeenOrClosed) {
    using enum Loop::Next;
    Play game;
    const Window screen;
    Connections links;
    std::string story;
    World::onPaused.Add(&links, [&](bool paused) { story += paused ? "pauses " : "goes on "; });
    Device::Replace().sleepTimeout = [&](int seconds) {
        story += seconds == Device::neverSleep ? "keeps the screen awake " : "lets it sleep ";
    };
    const auto hide = [&] {
        SDL_HideWindow(screen.window);
        Window::Tell(screen.window, SDL_WINDOWEVENT_MINIMIZED); // as some window managers say as well
    };
    Window::Tell(screen.window, SDL_WINDOWEVENT_FOCUS_LOST);
    Window::Tell(screen.neverShown, SDL_WINDOWEVENT_MOVED);
    EXPECT_EQ(SystemEvents::Take(), Frame);
    EXPECT_EQ(story, "");

    for (int time = 0; time < 2; ++time) {
        game.Press({10, 10});
        hide();
        EXPECT_EQ(SystemEvents::Take(), Rest);
        EXPECT_EQ(SystemEvents::Take(), Rest);
        EXPECT_EQ(std::exchange(story, ""), "pauses lets it sleep ");
        SDL_ShowWindow(screen.window);
        EXPECT_EQ(SystemEvents::Take(), Frame);
        EXPECT_EQ(std::exchange(story, ""), "goes on keeps the screen awake ");
        game.Frame();
        EXPECT_FALSE(FirstFinger::IsHeld());
    }

    hide();
    EXPECT_EQ(SystemEvents::Take(true), Frame) << "whoever plays unseen";
    EXPECT_EQ(story, "");
    SDL_ShowWindow(screen.window);
    SystemEvents::Take();

    hide();
    EXPECT_EQ(SystemEvents::Take(), Rest);
    SDL_Event close{.type = SDL_QUIT};
    SDL_PushEvent(&close);
    EXPECT_EQ(SystemEvents::Take(), End);
    EXPECT_EQ(story, "pauses lets it sleep ");
    SDL_ShowWindow(screen.window);
    EXPECT_EQ(SystemEvents::Take(), Frame);
    Device::Replace().sleepTimeout = nullptr;
}

TEST(SystemEvents, AGameIsSteeredWithTheSameKeysOnKeyboardsWithoutLatinLetters) {
    const struct {
        const char* keyboard;
        SDL_Scancode place; // as on an English keyboard
        SDL_Keycode letter;
        int key;
    } cases[] = {{"English", SDL_SCANCODE_A, 'a', 'a'},
                 {"Russian", SDL_SCANCODE_A, 0x444, 'a'},
                 {"Greek", SDL_SCANCODE_Q, ';', 'q'},
                 {"French", SDL_SCANCODE_A, 'q', 'q'},
                 {"French", SDL_SCANCODE_Q, 'a', 'a'}};
    const Window screen;
    for (const auto& one : cases) {
        Play game;
        SDL_Event event{.key = {.type = SDL_KEYDOWN, .keysym = {.scancode = one.place, .sym = one.letter}}};
        SDL_PushEvent(&event);
        SystemEvents::Take();
        game.Frame();
        EXPECT_TRUE(Keys::IsHeld(one.key)) << one.keyboard << " " << char(one.key);
    }
}

TEST(SystemEvents, AnyButtonPressesAndASecondOneChangesNothing) {
    const struct {
        Uint8 button;
        bool isDown, holds;
    } steps[] = {
        {SDL_BUTTON_RIGHT, true, true},    {SDL_BUTTON_RIGHT, false, false}, {SDL_BUTTON_MIDDLE, true, true},
        {SDL_BUTTON_MIDDLE, false, false}, {SDL_BUTTON_LEFT, true, true},    {SDL_BUTTON_RIGHT, true, true},
        {SDL_BUTTON_RIGHT, false, true},   {SDL_BUTTON_LEFT, false, false},  {SDL_BUTTON_RIGHT, true, true},
        {SDL_BUTTON_LEFT, true, true}, // the desktop has kept the right one's end to itself
        {SDL_BUTTON_LEFT, false, false}};
    const Window screen;
    Play game;
    for (const auto& step : steps) {
        SDL_Event event{.button = {.type = Uint32(step.isDown ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP),
                                   .button = step.button}};
        SDL_PushEvent(&event);
        SystemEvents::Take();
        game.Frame();
        EXPECT_EQ(FirstFinger::IsHeld(), step.holds) << &step - steps;
    }
}

TEST(SystemEvents, ASlantingPushOnATouchpadCountsSideways) {
    const Window screen;
    Play game;
    float turned = 0;
    for (const Vec2 push :
         {Vec2{1, 0}, Vec2{0, 1}, Vec2{1, 0}, Vec2{1, 0.5f}}) { // the first ones as X11 tells them
        SDL_Event event{.wheel = {.type = SDL_MOUSEWHEEL, .preciseX = push.x, .preciseY = push.y}};
        SDL_PushEvent(&event);
        SystemEvents::Take();
        game.Frame();
        turned += Fingers::Wheel();
    }
    EXPECT_EQ(turned, -3);
}

} // namespace Engine
