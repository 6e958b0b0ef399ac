#pragma once

#include "minigames/drawing_art/numbers_painting/Core.h"

namespace Game::DrawClub::NumbersPainting {

/// Leads back to the whole picture, and is seen only while the camera is closer.
class ScaleButton : public Component {
public:
    void Construct(Ref<ICameraScaler> cameraScaler) { this->cameraScaler = std::move(cameraScaler); }

    /// What a child sees of it, if anything.
    Ref<Transform> Face() const { return face->transform; }

    void OnCreated() override;
    void OnFrame() override;

private:
    Ref<ICameraScaler> cameraScaler;

    Ref<Object> face; ///< all that is seen and touched of it
    FIELDS(face)
};

} // namespace Game::DrawClub::NumbersPainting
