#include "foundation/spare/pictures/PhotoCamera.h"

COMPONENT(PhotoCamera, Component)

Ref<Engine::Texture> PhotoCamera::DoPhoto() const { return camera->TakePicture(int(size.x), int(size.y)); }
