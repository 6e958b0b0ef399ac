#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"
#include "engine/sound/SoundSource.h"

namespace Engine {

class VideoFile;

/// A film of content/videos, by its name. Nothing of it is read before a player prepares it.
class VideoClip : public Asset {
public:
    std::string file;
};

/// Shows a video in a box around its object. It runs on real time, as sounds do.
///
///     "Screen": { "VideoPlayer": { "clip": "bunny", "size": [4, 3], "speaker": "." }, "SoundSource": {} }
class VideoPlayer : public Renderer {
public:
    /// How the picture meets a box of another shape. What reaches beyond the box is cut off.
    enum class Fit { Inside, Outside, Width, Height, Stretch };

    Ref<VideoClip> clip;
    std::string url;  ///< without a clip: a path, or an address with "file://", "http://" or "https://"
    Vec2 size{16, 9}; ///< 0: it is seen only where somebody else draws it
    Fit fit = Fit::Inside;
    bool loop = false;
    Ref<SoundSource> speaker; ///< plays the video's own sound; may be none

    Event<> onPrepared;
    Event<> onStarted;                 ///< it runs, also again after a pause
    Event<> onLoopPoint;               ///< at its end; it starts anew, or its last picture stays
    Event<const std::string&> onError; ///< with the reason; the player has stopped

    VideoPlayer();
    ~VideoPlayer() override;

    /// Opens the video beside the game; a later frame raises `onPrepared` or `onError`.
    void Prepare();
    /// As soon as it is prepared, which it sees to. After the end it starts over.
    void Play();
    void Pause();
    /// Shows nothing, and forgets the video: the next one may be another.
    void Stop();

    bool IsPrepared() const { return bool(video); }
    bool IsPlaying() const { return isPlaying; }
    float Position() const { return float(position); } ///< s
    float Length() const;                              ///< s; 0 unless it is prepared
    /// For who plays the sound in a way of their own. None unless it is prepared and has one.
    Ref<SoundClip> SoundTrack() const { return soundTrack; }

    Rect Bounds() const override;
    void Draw(DrawList& list) override;
    /// The present picture in another box, such as one of the UI.
    void DrawInto(DrawList& list, const Matrix& place, const Rect& box, Color tint = {});

    FIELDS(clip, url, size, fit, loop, speaker, onPrepared, onStarted, onLoopPoint, onError)

protected:
    void OnFrame() override;
    void OnHidden() override;

private:
    void GoOnOpening();
    void Begin();
    void MoveOn();
    bool FollowPosition();
    void ReachEnd();
    void Rewind();
    /// False when the work has thrown: then the player has stopped and told of it.
    bool Try(const std::function<void()>& work);
    Rect Box() const { return {-size.x / 2, -size.y / 2, size.x, size.y}; }
    Vec2 ShownSize(Vec2 room) const;

    std::string source;
    std::unique_ptr<VideoFile> opening, video;
    Ref<SoundClip> soundTrack;
    Ref<Sprite> picture;
    double position = 0;
    bool shallPlay = false, isPlaying = false;
    bool isPainted = false; ///< `picture` is the video's present one
};

} // namespace Engine
