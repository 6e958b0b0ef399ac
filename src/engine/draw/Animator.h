#pragma once

#include "engine/draw/Clips.h"

namespace Engine {

/// Plays named clips on its object and those below it. A trigger starts the clip of that name. While
/// the component is switched off it stands still, and then goes on; with its object it starts over.
class Animator : public Component {
public:
    Ref<Clips> clips;
    std::string starts; ///< the clip that plays each time its object is shown; may be none
    float speed = 1;
    bool onRealTime = false; ///< goes on while the game is paused

    /// Takes effect in the next frame, also when this is not shown yet. An unknown one is logged.
    void Trigger(const std::string& name);
    void ResetTrigger(const std::string& name);
    /// A switch, off at first. Turned on, "Pressed" triggers the clip "Pressed"; turned off, "NotPressed".
    void SetBool(const std::string& name, bool on);
    bool GetBool(std::string_view name) const { return std::ranges::count(switchedOn, name) > 0; }
    /// Starts a clip now.
    void Play(const std::string& name);
    /// Starts a clip now, and glides into it from the present pose within `seconds`; by the clip's end at the
    /// latest, unless it loops.
    void CrossFade(const std::string& name, float seconds);
    /// In seconds; 0, and an error in the log, for an unknown clip.
    float ClipLength(std::string_view name) const;
    /// The clip that plays or has stopped at its end; empty before the first one.
    const std::string& Current() const { return current; }
    /// Whether the clip has come to its end and nothing follows.
    bool IsDone() const { return !playing; }
    Event<const std::string&> onClipEnded; ///< with the clip's name; a loop ends when another clip begins

    FIELDS(clips, starts, speed, onRealTime, onClipEnded)

protected:
    void OnShown() override;
    void OnHidden() override { isPaused = object->IsShown(); }
    void OnFrame() override;

private:
    void Begin(const Clips::Clip& clip, float fade = 0);

    std::vector<std::string> triggers, switchedOn;
    bool isPaused = false;
    ClipPlayer player;
    Ref<Clips> from; ///< keeps the clip that plays
    const Clips::Clip* playing = nullptr;
    std::string current;
    float time = 0;
    float fadeTime = 0, faded = 0; ///< s that the glide into the clip takes, and has taken
};

/// A longer sequence that is put together in a text: the first clip of its asset.
class AuthoredSequence : public Component {
public:
    Ref<Clips> sequence;
    float time = 0;
    bool playsAtOnce = false;
    bool loops = false;
    Event<AuthoredSequence&> onStopped; ///< at its end, and on Stop

    /// From `time` on.
    void Play();
    void Stop();
    bool IsPlaying() const { return plays; }
    /// Shows the moment `time` now, without playing.
    void Evaluate();
    float Length() const;

    FIELDS(sequence, time, playsAtOnce, loops, onStopped)

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override;

private:
    bool Prepare();
    ClipPlayer player;
    Ref<Clips> prepared;
    bool plays = false;
};

} // namespace Engine
