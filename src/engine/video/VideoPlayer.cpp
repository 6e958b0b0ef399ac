/*
 * Opens a video, advances it by the frame's time and paints its present picture when it is drawn.
 * Play only notes the wish and starts the opening; OnFrame then goes from GoOnOpening to Begin to
 * MoveOn. These steps run their work on the video inside Try, where an exception ends in Stop and
 * onError. Stop drops the video, so whatever follows a failed Try or an event must not count on
 * it.
 */
#include "engine/video/VideoPlayer.h"

#include "engine/device/Files.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/home/VideoFile.h"

#include <unistd.h>

namespace Engine {

COMPONENT(VideoPlayer, Renderer, Prepare, Play, Pause, Stop)

namespace {

/// Sounds are played from files; a video's lies in the cache for as long as its clip lives.
class SoundOfVideo : public SoundClip {
public:
    explicit SoundOfVideo(const std::filesystem::path& file) : SoundClip(file), own(file) {}
    ~SoundOfVideo() override {
        // With an error code, remove reports a failure without throwing, which a destructor must
        // not do.
        std::error_code ignored;
        std::filesystem::remove(own, ignored);
    }

    /// None for a silent video, and when the cache can't be written: the pictures play all the same.
    static Ref<SoundClip> Of(VideoFile& video, const std::string& name) try {
        static int made = 0;
        const std::string wav = video.TakeSound();
        if (wav.empty()) return nullptr;
        // The process number keeps running copies of the game apart, the counter the videos within
        // one.
        const auto file = Folders::Cache() / Text("video-", getpid(), "-", ++made, ".wav");
        Files::Write(file, wav);
        auto* sound = new SoundOfVideo(file);
        sound->path = name;
        Resources::Adopt(*sound);
        return sound;
    } catch (const std::exception& fault) {
        Log::Warning(Text(name, " plays without its sound: ", fault.what()));
        return nullptr;
    }

private:
    std::filesystem::path own;
};

} // namespace

// Defined here, where VideoFile is complete: the unique_ptr members can't delete a type that is
// only declared.
VideoPlayer::VideoPlayer() = default;
VideoPlayer::~VideoPlayer() = default;

float VideoPlayer::Length() const { return video ? float(video->Length()) : 0; }

// ---- what it is told ----

void VideoPlayer::Prepare() {
    // A clip or url changed after this takes effect only after Stop.
    if (video || opening) return;
    source = clip ? clip->file : url;
    opening = std::make_unique<VideoFile>(source);
}

void VideoPlayer::Play() {
    shallPlay = true;
    Prepare();
}

void VideoPlayer::Pause() {
    shallPlay = isPlaying = false;
    if (speaker) speaker->Pause();
}

void VideoPlayer::Stop() {
    // The wish goes too, or the next Prepare would start playing by itself.
    shallPlay = isPlaying = false;
    position = 0;
    opening = nullptr;
    video = nullptr;
    if (speaker) speaker->Stop();
    if (picture) picture->GetTexture()->Release();
    if (picture) Resources::Free(*picture);
    if (soundTrack) Resources::Free(*soundTrack);
}

void VideoPlayer::OnHidden() {
    Renderer::OnHidden();
    Stop();
}

// ---- frame by frame; whoever hears an event may stop the player, or give it another video ----

void VideoPlayer::OnFrame() {
    if (opening) GoOnOpening();
    if (isPlaying)
        MoveOn();
    else if (video && shallPlay)
        Begin();
    else if (video)
        FollowPosition();
}

bool VideoPlayer::Try(const std::function<void()>& work) {
    std::string reason;
    try {
        work();
        return true;
    } catch (const std::exception& fault) { reason = Text(source, ": ", fault.what()); }
    // Stops before it tells, so that a listener may prepare another video at once without losing
    // it again.
    Stop();
    Log::Warning(Text("this video can't be played: ", reason));
    onError.Raise(reason);
    return false;
}

void VideoPlayer::GoOnOpening() {
    Try([this] {
        // Not open yet counts as success; `video` stays empty and the next frame asks again.
        if (!opening->IsOpen()) return;
        video = std::move(opening);
        picture = Sprite::New(video->NewTexture());
        video->Paint(*picture->GetTexture());
    });
    if (!video) return;
    soundTrack = SoundOfVideo::Of(*video, clip ? clip->path : url);
    onPrepared.Raise();
}

void VideoPlayer::Begin() {
    // After the end the position still equals the length, so playing again starts from the first
    // picture.
    if (position >= video->Length() && !Try([this] { Rewind(); })) return;
    isPlaying = true;
    if (speaker) {
        speaker->clip = soundTrack;
        speaker->SetPosition(Position());
        speaker->Play();
    }
    onStarted.Raise();
}

void VideoPlayer::MoveOn() {
    // Held at the length: from 9.99 s of 10, a frame of 0.02 s leads to 10, not 10.01.
    position = std::min(position + Time::RealDelta(), video->Length());
    // The order matters: after a failure Stop has emptied `video`, and its length can't be asked.
    if (FollowPosition() && position >= video->Length()) ReachEnd();
}

bool VideoPlayer::FollowPosition() {
    return Try([this] {
        // Only marks the picture as stale; however many go by unseen, the next drawing paints
        // once.
        if (video->MoveTo(position)) isPainted = false;
    });
}

void VideoPlayer::ReachEnd() {
    if (speaker) speaker->Stop();
    // Without a loop the video and its position are kept, so the last picture stays visible.
    shallPlay = isPlaying = loop;
    if (loop && !Try([this] { Rewind(); })) return;
    if (loop && speaker) speaker->Play();
    // Raised last, since a listener may stop the player.
    onLoopPoint.Raise();
}

void VideoPlayer::Rewind() {
    video->Rewind();
    position = 0;
    isPainted = false;
}

// ---- how it is seen ----

Rect VideoPlayer::Bounds() const { return BoundsOf(Box(), transform->World()); }

Vec2 VideoPlayer::ShownSize(Vec2 room) const {
    const Vec2 own = picture->PixelSize();
    // A picture of 400 by 300 in a room of 16 by 9 gives 0.04 and 0.03: Inside shows it as 12 by
    // 9, Outside as 16 by 12.
    const float across = room.x / own.x, upwards = room.y / own.y;
    switch (fit) {
    case Fit::Inside:
        return own * std::min(across, upwards);
    case Fit::Outside:
        return own * std::max(across, upwards);
    case Fit::Width:
        return own * across;
    case Fit::Height:
        return own * upwards;
    case Fit::Stretch:
        break;
    }
    return room;
}

/// Pictures that nobody sees are decoded, since the next ones build on them, but not painted.
void VideoPlayer::Draw(DrawList& list) {
    if (size != Vec2() && list.Sees(Bounds())) DrawInto(list, DrawnPlace(*transform), Box());
}

void VideoPlayer::DrawInto(DrawList& list, const Matrix& place, const Rect& box, Color tint) {
    if (!picture) return;
    if (!std::exchange(isPainted, true)) video->Paint(*picture->GetTexture());
    const Vec2 half = ShownSize(box.Size()) / 2;
    // Outside, Width and Height can give a picture larger than the box; this cuts it at the edges.
    list.Clip(place, box);
    list.AddStretched(*picture, place, Rect::Between(box.Center() - half, box.Center() + half), tint);
    list.Unclip();
}

} // namespace Engine
