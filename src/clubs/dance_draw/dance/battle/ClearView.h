#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location::RurerEdar {

/// Keeps a picture in sight: the wish of a doll who passes before it is see-through meanwhile. While the
/// picture is idle only the cloud around it is, and by half.
class ClearView : public Component {
protected:
    void OnStarted() override { factory = Engine::World::Find<ModifiedCharactersFactory>(); }
    void OnLateFrame() override;

private:
    Ref<Engine::SpriteRenderer> picture;
    Ref<Engine::SpriteRenderer> idlePicture; ///< on it, while it shows nothing that matters
    Ref<ModifiedCharactersFactory> factory;  ///< knows the dolls
    FIELDS(picture, idlePicture)
};

} // namespace Location::RurerEdar
