#pragma once

#include "engine/input/Pointer.h"

namespace Engine {

enum class PointerMoment { Enter, Exit, Down, Up, Click, BeginDrag, Drag, EndDrag, Drop, Scroll };

/// Lets others hear of what the pointer does to its object. Moments for which nobody asked go on upwards.
///
///     button->Add<PointerTrigger>()->On(PointerMoment::Down).Add(this, &Soccer::RunLeft);
class PointerTrigger : public Component {
public:
    using Told = Event<PointerEvent&>;

    Told& On(PointerMoment moment) { return events[size_t(moment)]; }

    FIELDS(As(events[0], "onEnter"), As(events[1], "onExit"), As(events[2], "onDown"), As(events[3], "onUp"),
           As(events[4], "onClick"), As(events[5], "onBeginDrag"), As(events[6], "onDrag"),
           As(events[7], "onEndDrag"), As(events[8], "onDrop"), As(events[9], "onScroll"))

private:
    std::array<Told, 10> events; ///< by moment
};

} // namespace Engine
