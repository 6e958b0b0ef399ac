#pragma once

#include "clubs/dance_draw/APerformancePlace.h"
#include "location/core/StationaryActivity.h"

namespace Location::RurerEdar {

/// The picture that the camera shows while it runs.
class GameCameraViewController : public Component {
public:
    void CameraOn(bool on) { cameraView->SetActive(on); }

private:
    Ref<Object> cameraView;
    FIELDS(cameraView)
};

/// The camera before the interview chair. A tap switches it too.
class GameCameraViewActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

private:
    Ref<GameCameraViewController> controller;
    FIELDS(controller)
};

/// A doll with a microphone speaks before the camera, seated: her slot is the seat. It stands on one object
/// with a GamePlaceTaker.
class InterviewGameController : public APerformancePlace {
public:
    InterviewGameController() : APerformancePlace(ActivityType::MICROPHONE) {}

protected:
    void Perform(PersonageController& player) override;
    void ResetGame() override;

private:
    Ref<GameCameraViewActivity> cameraActivity;
    FIELDS(cameraActivity)
};

} // namespace Location::RurerEdar
