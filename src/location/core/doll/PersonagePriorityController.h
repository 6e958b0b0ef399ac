#pragma once

#include "engine/Engine.h"

namespace Location {

/// Counts how often the player has had to do with a doll. Who counts most is called into view first.
class PersonagePriorityController {
public:
    static inline Event<int> priorityInitialized; ///< some doll begins anew, with this count

    void Initialize() {
        priorityIndex = 0;
        priorityInitialized.Raise(priorityIndex);
    }
    void UpPriorityIndex() { ++priorityIndex; }
    /// Adds to the count.
    void SetPriorityIndex(int more) { priorityIndex += more; }
    int GetPriorityIndex() const { return priorityIndex; }

private:
    int priorityIndex = 0;
};

} // namespace Location
