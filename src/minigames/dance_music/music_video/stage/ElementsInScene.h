#pragma once

#include "minigames/dance_music/music_video/catalogue/Slots.h"
#include "minigames/dance_music/music_video/clips/Clip.h"

namespace RurerEdar::MusicVideo {

class ElementPanel;
class MusicVideoTutorial;

/// An element that stands on the stage.
struct ClipElement {
    int Id = 0;
    Ref<ElementAction> action;

    void BlockAction(bool value) const { action->BlockedAction(value); }
    /// Without a change of its looks.
    void BlockTap(bool value) const { action->BlockClick(value); }
};

/// A doll who does.
struct ClipDoll {
    MusicVideo::Character Character = MusicVideo::Character::NONE;
    Ref<DollAction> action;

    void BlockAction(bool value) const { action->BlockedAction(value); }
    /// True lets her move.
    void BlockMoving(bool value) const { action->GetElementMoving()->IsCanMove(value); }
};

/// Knows all that stands on the stage, and where it stood when the recording began.
class ElementsInScene : public Component {
public:
    const std::vector<Ref<TimeScale>>& TimeScales() const { return timeScales; }

    // ---- the places that take what is held ----
    void ShowDollPositions(Ref<UIDoll> cell, bool inTutorial);
    void HideDollPositions() { ShowDollPositions(nullptr, false); }
    void ShowElementPosition(Ref<UIElement> cell, bool inTutorial);
    void HideElementPosition() { ShowElementPosition(nullptr, false); }
    /// Over the stage: the nearest place that takes it gets it, so that a hurried hand misses none.
    void TakeWhatIsLetGo(const UIBase& cell);
    /// False while each place that would take this element is taken.
    bool HasPlaceFor(int element) const;
    /// What stands on those places hops.
    void ShowInTheWayOf(int element) const;
    /// Where the hand leads a tapped card: to the nearest place that waits, last to one behind the tabs. None
    /// when all are taken, except for a doll, who may replace another one.
    Ref<Transform> PlaceFor(Vec2 picture) const;
    Ref<Transform> FirstDollPlace() const { return dollSlots.front()->Middle(); }

    // ---- who is there ----
    /// Where it is to stand: what is nearer is drawn over the rest, and gets the touch.
    void SetNewElementAction(Ref<ElementAction> element);
    void SetNewDollAction(Ref<DollAction> doll) { SetClipDoll({doll->GetCharacter(), doll}); }
    /// Nothing for one that is listed.
    void SetClipElement(const ClipElement& element);
    void SetClipDoll(const ClipDoll& doll);
    /// None for what is not on the stage.
    Ref<ElementAction> GetClipElement(int id) const;
    Ref<DollAction> GetDollElement(Character character) const;
    /// The first who came and plays no instrument; none when there is no such one.
    Ref<DollAction> AnyDoll() const;
    void RemoveDoll(Character character);
    /// Also gives her cell back to the catalogue.
    void RemoveDollInSetState(Character character);
    void ClearAll();

    // ---- start entries; the first call takes them ----
    const std::vector<DataElementActions>& GetElementActions();
    const std::vector<DataDollActions>& GetDollActions();
    void AddStartElementAction(const DataElementActions& entry) { startActions.push_back(entry); }
    void AddStartDollAction(const DataDollActions& entry) { startDollActions.push_back(entry); }
    void SetElementsToStartPosition();
    void SetDollsToStartPosition();

    /// The dolls alone.
    void BlockedMoving(bool value);
    /// Dolls and elements.
    void BlockedAction(bool value);

    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<ElementPanel> elementPanel;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    std::vector<Ref<Slot>> slots;
    std::vector<Ref<DollSlot>> dollSlots;
    FIELDS(elementPanel, musicVideoTutorial, slots, dollSlots)

    std::vector<ClipElement> elements; ///< both in the order in which they were placed
    std::vector<ClipDoll> dolls;
    std::vector<DataElementActions> startActions;
    std::vector<DataDollActions> startDollActions;
    std::vector<Ref<TimeScale>> timeScales;
    Connections links;
};

} // namespace RurerEdar::MusicVideo
