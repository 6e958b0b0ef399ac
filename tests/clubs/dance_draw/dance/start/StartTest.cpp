#include "clubs/dance_draw/dance/StageZone.h"
#include "framework/audio/AudioController.h"

namespace Location::RurerEdar {

TEST(DanceClub, GreetsAtEveryVisit) {
    for (const bool isBack : {false, true}) {
        Engine::Play game({.scene = "RurerEdarLocation", .keepsStore = isBack});
        EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("variduv_41", KOZ::StreamGroup::VOICE));
    }
}

} // namespace Location::RurerEdar
