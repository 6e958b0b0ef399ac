#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "minigames/drawing_art/find_the_doll/camera/CameraScaler.h"
#include "minigames/drawing_art/find_the_doll/camera/FindTheDollSoundHandler.h"

namespace ArtClub::FindTheDoll {

/// The viewfinder through which the child searches, and its flash.
class UICamaraContent : public Component {
public:
    Event<> DoPhoto; ///< the zoom begins

    void Show() { canvas->SetEnabled(true); }
    void Hide() { canvas->SetEnabled(false); }
    /// Takes the photo of a doll whose feet are there.
    void OnCameraScaleTo(float x, float y) { Start(TakePhoto(x, y)); }
    void Splash() { Start(Flash()); }

protected:
    void OnCreated() override { Hide(); }

private:
    Steps TakePhoto(float x, float y);
    Steps Flash();

    Ref<Engine::Canvas> canvas;
    Ref<CameraScaler> cameraScaler;
    Ref<Engine::Image> splash;
    Ref<FindTheDollSoundHandler> soundHandler;
    FIELDS(canvas, cameraScaler, splash, soundHandler, DoPhoto)
};

} // namespace ArtClub::FindTheDoll
