#pragma once

#include "engine/Engine.h"

namespace Location {

/// An upright part of the world in which things stay. Unless said otherwise it has no ends.
struct Area {
    float xMIN = -1e5f, xMAX = 1e5f, yMIN = -1e5f, yMAX = 1e5f;

    /// The nearest point inside; z stays.
    Vec3 Clamp(Vec3 point) const;
    /// Anywhere inside, at depth 0.
    Vec3 RandomPoint() const;
};

/// How far a club reaches, in world units. Ask each time anew: lessons narrow it while dolls walk in it.
/// In a scene without one, nothing ends anywhere.
class LocationController : public Component {
public:
    /// For the middle of the main camera's view: what it shows then lies within the club's picture.
    static Area CameraArea();
    /// For things.
    static Area ActivityArea();
    /// For the feet of dolls.
    static Area PersonageArea();

    void ChangeXMaxCamera(float x) { xCameraMAX = x; }
    void ChangeXMaxTutorial(float x) { xActivityMAX = x; }
    void ChangeYMinTutorial(float y) { yActivityMIN = y; }

protected:
    void OnCreated() override { current = this; }

private:
    static inline Ref<LocationController> current;

    float xCameraMAX = 1e5f, xCameraMIN = -1e5f; ///< edges of the club's picture
    float yCameraMAX = 0, yCameraMIN = 0;        ///< for the middle of the view
    float xActivityMAX = 1e5f, xActivityMIN = -1e5f;
    float yActivityMAX = 1e5f, yActivityMIN = -1e5f;
    float yPersonageMAX = 1e5f, yPersonageMIN = -1e5f;
    FIELDS(xCameraMAX, xCameraMIN, yCameraMAX, yCameraMIN, xActivityMAX, xActivityMIN, yActivityMAX,
           yActivityMIN, yPersonageMAX, yPersonageMIN)
};

} // namespace Location
