#pragma once

#include "engine/tween/ScaleShake.h"
#include "minigames/dance_music/music_video/stage/TimeScale.h"

namespace RurerEdar::MusicVideo {

/// A lamp, an instrument or another thing on the stage that is on or off. It is blocked until a recording
/// begins. A touch that can't switch it makes it hop and sound.
class ElementAction : public Component {
public:
    /// One was switched by the player.
    static Event<ElementAction&> Touch;

    int Id() const { return id; }
    bool IsOn() const { return isOn; }
    /// A place for dolls, which no tap switches.
    bool IsAnimateElement() const { return isAnimateElements; }
    Ref<TimeScale> GetTimeScale() const { return timeScale; }
    /// Where it touches the floor; none for what hangs.
    Ref<Transform> Foot() const { return foot; }

    void BlockedAction(bool block);
    /// Without a change of its looks.
    void BlockClick(bool value) { isBlocked = value; }
    void SetState(bool state);
    void SaveClick() { Touch.Raise(*this); }
    /// Shows it at rest.
    void SetDefaultSate() { blockAction.Raise(); }
    void Hop() { hop.Play(transform); }
    void Play() { timeScale->Play(); }
    void Stop() { timeScale->Stop(); }

    void OnStarted() override { BlockedAction(true); }
    void OnPointerPressed() override;

private:
    int id = 0;
    bool isOn = false, isBlocked = true, isAnimateElements = false;
    Event<> actionOn, actionOf, blockAction;
    Ref<TimeScale> timeScale;
    Ref<Transform> foot;
    std::string hopSound = "SFX_take_item"; ///< an instrument has a stroke or a note of its own
    FIELDS(id, isOn, isAnimateElements, actionOn, actionOf, blockAction, timeScale, foot, hopSound)

    Engine::ScaleShake hop{{0.08f, 0.14f, 0}, 0.45f, 5};
};

/// Makes an element a place where a doll plays. It stands beside a collider with the tag
/// "MusicVideo/Element".
class ElementAnimation : public Component {
public:
    const std::string& AnimationName() const { return animation; }
    const std::string& Props() const { return props; }
    /// Of her feet.
    Vec3 Position() const { return position->Position(); }
    /// Of the instrument itself; she stands at its side.
    Vec3 Middle() const;
    /// A doll plays here.
    bool IsActive() const { return isActive; }
    void OnElement() { Switch(true); }
    void OffElement() { Switch(false); }

private:
    void Switch(bool on);

    Ref<ElementAction> elementAction;
    std::string props, animation;
    Ref<Transform> position;
    bool isActive = false;
    FIELDS(elementAction, props, animation, position)
};

} // namespace RurerEdar::MusicVideo
