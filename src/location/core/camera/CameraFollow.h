#pragma once

#include "engine/draw/Camera.h"
#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// Brings things into view: a new doll, the one that the arrows chose, what a finger drags to the edge, an
/// entrance. It stands on the main camera. The object above it is the stand, which goes down while the panel
/// of dolls is open.
class CameraFollow : public Component {
public:
    static constexpr float travelTime = 0.5f; ///< s
    static inline Event<> movementStart,
        movementStop; ///< of a travel; the end comes also when it is cut short

    /// Looks after nothing any more, and stays as near as it is.
    void Stop();
    /// Keeps its target in the middle from now on.
    void StartFix();
    /// The same if that is a doll; else it lets its target go.
    void StartFix(const Activity& target);
    /// Follows it when it gets near an edge; while a finger is on it, only once that pulls.
    void MoveCamera(Object& target);
    /// What it keeps in the middle.
    Ref<Object> Followed() const { return fix ? moveTo : nullptr; }
    /// Goes there in half a second.
    void StartMove(Object& target, bool frezeYposition, bool needToFixOnTheEnd);
    void SetOnPos(Vec3 target, bool frezeYposition, bool useTween);

    /// Goes nearer or further, in half a second or at once; `size` is half the height that is seen.
    void SetSize(float size, bool useTween = true);
    void BackSize(bool useTween) { SetSize(startSize, useTween); }
    /// Makes room below for the panel of dolls, and back; lessons that move the panel themselves call these.
    void ShowPanelInTutorial();
    void HidePanelInTutorial();

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void OnLateFrame() override;

private:
    void DropTarget();
    /// Where the camera has to stand to show it well.
    Vec3 PlaceFor(Vec3 target, bool frezeYposition) const;
    void Travel(Vec3 to, Callback<> then);
    Vec2 BeyondEdge(Vec3 target) const;
    void GlideTo(Vec3 to);
    void Lower(float by);

    float X_OFFSET_TOLERANCE = 3, Y_OFFSET_TOLERANCE = 1.5f; ///< how near an edge a thing may get
    float OFFSET_Y_FOR_FIXING = 2;                           ///< the middle of the view over a thing's foot
    float speed = 2;
    float yOffset = 2;   ///< the room for the panel
    float startSize = 0; ///< for `BackSize`; not said: as the camera begins
    FIELDS(X_OFFSET_TOLERANCE, Y_OFFSET_TOLERANCE, OFFSET_Y_FOR_FIXING, speed, yOffset, startSize)

    Ref<Engine::Camera> cam;
    Ref<Object> moveTo, memoriedObjectMoveTo;
    bool fix = false; ///< `moveTo` stays in the middle, not just off the edges
    Vec2 velocity;    ///< units/s
    Engine::Tween travel, lowering, zooming;
    bool panelShowed = false;
    Connections links;
};

} // namespace Location
