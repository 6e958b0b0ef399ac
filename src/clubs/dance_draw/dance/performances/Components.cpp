#include "clubs/dance_draw/dance/performances/States.h"
#include "engine/objects/Class.h"

namespace Location::RurerEdar {

COMPONENT_LIST(RegisterPerformanceParts, DJTableGameController, DJTableTaker, InterviewGameController,
               GameCameraViewActivity, GameCameraViewController, HeadphonesActivity, MicrophoneActivity)

void RegisterPerformances() {
    RegisterPerformanceParts();
    AddPerformanceStates();
}

} // namespace Location::RurerEdar
