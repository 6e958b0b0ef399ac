#include "location/life/things/switches/TVActivity.h"

namespace Location {

COMPONENT(TVController, Component, TVOn, TVOff, AllPicturesOff)
COMPONENT(TVActivity, SwitchActivity)

constexpr float slideTime = 2; // s

void TVController::TVOff() {
    StopSteps();
    AllPicturesOff();
}

Steps TVController::ShowSlides() {
    if (pictures.empty()) {
        Log::Warning(Text(Describe(), " has no pictures"));
        co_return;
    }
    for (;;) {
        TVPicture->SetEnabled(true);
        if (pictureIndex >= pictures.size()) pictureIndex = 0;
        TVPicture->sprite = pictures[pictureIndex++];
        co_await Seconds(slideTime);
    }
}

} // namespace Location
