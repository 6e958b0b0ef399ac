#pragma once

#include "location/life/things/switches/Switches.h"

namespace Location {

/// Shows its pictures in turn. After a pause it goes on with the next one.
class TVController : public Component {
public:
    void TVOn() { Start(ShowSlides()); }
    void TVOff();
    void AllPicturesOff() { TVPicture->SetEnabled(false); }

private:
    Steps ShowSlides();

    Ref<Engine::SpriteRenderer> TVPicture;
    std::vector<Ref<Engine::Sprite>> pictures;
    size_t pictureIndex = 0; ///< the next one
    FIELDS(TVPicture, pictures)
};

/// A television.
class TVActivity : public SwitchActivity {
public:
    void OnAction() override { tvController->TVOn(); }
    void OnBreakAction() override { tvController->TVOff(); }

private:
    Ref<TVController> tvController;
    FIELDS(tvController)
};

} // namespace Location
