#pragma once

#include "metagame/finger_hints/Finger.h"

namespace KOZ_Tutorials {

class FingerTutorial;

/// The pool of hands. They are made in the active scene and end with it.
class FingerManager {
public:
    static constexpr std::string_view TEMPLATE_PATH = "Tutorials/Finger";

    /// Loads the template and measures its moves. Runs before the first scene; more calls do nothing.
    static void Init();
    /// A hidden hand, as the template has it, which is the caller's until its `Release`.
    static Ref<Finger> GetAvaliableFinger();
    /// Whether a child sees one at this moment, another one than that.
    static bool IsAnyShown(const Ref<Finger>& but = nullptr);
    /// All hands that there are now; see `Finger::Fit`.
    static void Fit(float times);
    static void ClearFingersList() { fingerList.clear(); }

    /// Stops and forgets the hints that were entered with `Add`.
    static void KillAll();
    static void Add(FingerTutorial& tutorial);

private:
    static Ref<Finger> CreateNewFinger();
    static void MakeLikeNew(Finger& finger);

    static inline Ref<Finger> fingerTemplate;
    static inline std::vector<Ref<Finger>> fingerList;
    static inline std::vector<Ref<FingerTutorial>> allTutorials;
};

} // namespace KOZ_Tutorials
