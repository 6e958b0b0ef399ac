#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "engine/ui/Veil.h"

namespace FreePainting {

/// When the scene opens, the paper gets all the height that this screen leaves between the controls, which
/// move apart. It keeps it, since what is painted does: a window that becomes flatter shows all from further
/// away.
class PaperSize : public Component {
public:
    /// The camera comes closer, until little but the picture is seen.
    void Admire();
    /// None where nothing can be drawn.
    Ref<Engine::Texture> TakePicture();

protected:
    void OnCreated() override;

private:
    void ShowAll();

    Ref<Engine::Camera> camera;
    std::vector<Ref<Engine::SpriteRenderer>> looks; ///< sliced pictures of the paper and its frame
    Ref<Engine::BoxCollider> area;
    std::vector<Ref<Transform>> above, below;
    Ref<Engine::Group> controls;              ///< all of them
    std::vector<Ref<Engine::Group>> inTheWay; ///< those that hide the room while she admires her picture
    Ref<Engine::Camera> lens;                 ///< takes the picture
    float height = 0;                         ///< units that the camera showed at first
    FIELDS(camera, looks, area, above, below, controls, inTheWay, lens)
};

} // namespace FreePainting
