#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "minigames/dance_music/music_video/catalogue/Cells.h"

namespace RurerEdar::MusicVideo {

/// A place for one element. It shows what is held as it would stand there, if it accepts that, and takes it
/// once the picture rests near it.
class Slot : public Component {
public:
    bool Reserved() const { return bool(taken); }
    /// The id of what stands here, once it is reserved.
    int Taken() const { return taken.value(); }
    /// It is free, and would take the picture that is held.
    bool IsWaiting() const { return bool(element); }
    /// It would take the picture that is held, if that is let go there.
    bool Takes(Vec2) const { return IsWaiting(); }
    Ref<Transform> Middle() const { return transform; }
    Rect Outline() const { return spriteRenderer->Bounds(); }
    /// With the cell whose picture is held now, or none.
    void Check(Ref<UIElement> cell, bool inTutorial);
    bool CheckNeedId(int wanted) const { return std::ranges::count(id, wanted) > 0; }
    void Reserve();
    void ResetState() { taken.reset(); }

    void OnCreated() override { HideOutline(); }
    void OnFrame() override;

private:
    void ShowOutline(const Element& thing);
    void HideOutline();

    std::vector<int> id; ///< of the elements that it accepts
    Ref<Engine::SpriteRenderer> spriteRenderer;
    float offset = 1.2f; ///< how near the picture must come
    bool hideInTutorial = false;
    FIELDS(id, spriteRenderer, offset, hideInTutorial)

    std::optional<int> taken;
    Ref<UIElement> element;
    Engine::Tween animationTween;
};

/// A place for one doll. Outside the lesson another one may take it from her.
class DollSlot : public Component {
public:
    Event<Character> RemoveDoll;

    bool Reserved() const { return character != Character::Avatar; }
    /// As for a `Slot`.
    bool IsWaiting() const { return doll && !Reserved(); }
    /// The same: who stands here makes room for one who is let go on her.
    bool Takes(Vec2 picture) const { return doll && (!Reserved() || Outline().Contains(picture)); }
    /// With the cell whose picture is held now, or none.
    void Check(Ref<UIDoll> cell, bool inTutorial);
    void Reserve();
    void ResetState() { character = Character::Avatar; }
    void HideInTutorial(bool value) { hideInTutorial = value; }
    /// To which a picture must come.
    Ref<Transform> Middle() const { return positionPosition; }
    Rect Outline() const { return spriteRenderer->Bounds(); }

    void OnCreated() override { spriteRenderer->SetEnabled(false); }
    void OnFrame() override;

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Transform> positionPosition;
    float offset = 1; ///< how near it must come
    int order = 0;
    bool hideInTutorial = false;
    FIELDS(spriteRenderer, positionPosition, offset, order, hideInTutorial)

    Ref<UIDoll> doll;
    Character character = Character::Avatar; ///< the master who stands here; else nobody does
};

} // namespace RurerEdar::MusicVideo
