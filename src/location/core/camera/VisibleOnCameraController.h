#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// Sees to it that there are dolls in view. When the picture has come to rest after a pull, some come
/// walking; those go first with whom the player had most to do. If nobody free is there, and she only waits,
/// the first of them soon goes on from just out of view. The last one in view turns round at its edge.
class VisibleOnCameraController : public Component {
public:
    /// She only stands or walks about, and may be called elsewhere.
    static bool IsFree(const PersonageController& doll);
    /// The same, or she does so with a life buoy.
    static bool MayBeHeld(const PersonageController& doll);
    /// She is free, and not where dolls only pass.
    static bool MayStandStill(const PersonageController& doll);
    /// She stops where she walks. Say when she goes on.
    static void StandStill(PersonageController& doll);
    /// In each frame: she stays where she is, and walks on 4 s later. Busy she does that by herself.
    static void Hold(PersonageController& doll);
    /// If nobody free is in view, the first whom it would call comes from just out of view: from afar she
    /// would take so long that the player looks for her instead.
    void BringOneNear();

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    /// One who walks by stays for a moment.
    void StopOne();
    void CallOthers();
    Steps WaitForOne();
    Steps KeepLast();
    Vec3 PointInView(int half = 0) const; ///< -1: in its left one; 1: in its right one

    int minCountVisibleDolls = 3;
    float yMIN = -5, yMAX = -3; ///< where they walk to
    FIELDS(minCountVisibleDolls, yMIN, yMAX)

    Connections links;
    Running bringing;
};

} // namespace Location
