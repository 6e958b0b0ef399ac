#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location::RurerEdar {

/// Keeps a picture in sight: the cloud of a doll who passes before it is see-through meanwhile.
class ClearView : public Component {
protected:
    void OnStarted() override { factory = Engine::World::Find<ModifiedCharactersFactory>(); }
    void OnLateFrame() override;

private:
    Ref<Engine::SpriteRenderer> picture;
    Ref<ModifiedCharactersFactory> factory; ///< knows the dolls
    FIELDS(picture)
};

} // namespace Location::RurerEdar
