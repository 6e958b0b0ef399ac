#pragma once

#include "engine/sound/SoundClip.h"

namespace ArtClub::FindTheDoll {

class FindTheDollSoundHandler : public Component {
public:
    void CameraShot() { PlaySound(cameraShot); }
    void FaceInPanel() { PlaySound(faceInPanel); }
    void FindVUB() { PlaySound(findVUB); }
    void PanelMove() { PlaySound(panelWhoosh); }
    void PlaySound(Ref<Engine::SoundClip> clip);

private:
    Ref<Engine::SoundClip> cameraShot, faceInPanel, findVUB, panelWhoosh;
    FIELDS(cameraShot, faceInPanel, findVUB, panelWhoosh)
};

} // namespace ArtClub::FindTheDoll
