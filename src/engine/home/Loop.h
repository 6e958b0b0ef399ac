#pragma once

#include <memory>

namespace Engine {

/// What goes on frame by frame until it ends. On a desktop the program itself calls the frames; in a browser
/// the page does, while it is seen.
class Loop {
public:
    virtual ~Loop() = default;

    enum class Next { Frame, Rest, End };
    /// One frame. `Rest` says that nothing happened and nothing will for a while.
    virtual Next Turn() = 0;
    /// After the last turn; gives the program's exit status.
    virtual int End() = 0;

    /// Takes turns until the end. In a browser it returns at once, and the loop lives on.
    static int Run(std::unique_ptr<Loop> loop);
    /// Lets so many seconds pass, where nobody else sets the pace.
    static void Wait(double seconds);

    /// Whether long work is spread over several frames while a scene comes: a page stands still meanwhile.
    static bool sharesWork;
    /// Then: this frame has taken as long as one should.
    static bool IsFrameFull();
};

} // namespace Engine
