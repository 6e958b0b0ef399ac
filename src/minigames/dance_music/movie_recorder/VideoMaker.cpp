/*
 * Gathers the reports of all movie elements into one pending set of changes and turns that set
 * into a clip frame at each pause. The static event of the elements feeds it between OnShown and
 * OnHidden, and its own static event tells them of each toggle.
 */
#include "minigames/dance_music/movie_recorder/VideoMaker.h"

#include "minigames/dance_music/movie_recorder/MovieElementBase.h"

namespace Game::MusicVideo {

using Base::ElementActionType;
using Base::MovieElementBase;

COMPONENT(VideoMaker, Component, RcordAndPause, CaptureFrame, Stop)

Event<> VideoMaker::PreviousAction;

namespace {

// Values are not compared for these types: a second report removes the first, and a third is added
// anew at the end.
bool IsSwitch(ElementActionType type) {
    using enum ElementActionType;
    return type == SpriteFlip || type == SkeletonFlip || type == EnableElement;
}

} // namespace

void VideoMaker::OnShown() { MovieElementBase::ActionPerformed.Add(this, &VideoMaker::OnActionPerformed); }

void VideoMaker::OnHidden() {
    MovieElementBase::ActionPerformed.Remove(this, &VideoMaker::OnActionPerformed);
}

void VideoMaker::OnActionPerformed(int id, const Base::ElementAction& action) {
    const auto earlier = std::ranges::find_if(currentFrameData, [&](const Change& change) {
        return change.id == id && change.action.Type == action.Type;
    });
    if (earlier == currentFrameData.end())
        currentFrameData.push_back({id, action});
    else if (IsSwitch(action.Type))
        currentFrameData.erase(earlier);
    else
        earlier->action = action;
}

void VideoMaker::RcordAndPause(bool record) {
    if (!record) CaptureFrame();
    // Elements replay their changes without reporting them, so the preview adds nothing to the
    // next frame.
    PreviousAction.Raise();
    isRecording = record;
}

void VideoMaker::CaptureFrame() {
    // With a `deltaTime` of 1 the frames last 0, 1, 2 and 3 s. A pause without changes still adds
    // a frame, an empty one.
    Base::Frame frame(currentClip->FrameCount() == 0 ? 0 : currentClip->LastFrame().Duration + deltaTime);
    for (const auto& [id, action] : currentFrameData) frame.AddElement(id, action);
    currentClip->AddFrame(std::move(frame));
    currentFrameData.clear();
}

void VideoMaker::Stop() {
    isRecording = false;
    isFinished = true;
}

} // namespace Game::MusicVideo
