#pragma once

#include "engine/input/Pointer.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Veil.h"
#include "minigames/dance_music/music_video/stage/ElementsData.h"

namespace RurerEdar::MusicVideo {

/// The picture of a cell, which leaves the list while it is held.
class UIItem : public Component {
public:
    void SetSprite(Ref<Engine::Sprite> sprite) { Get<Engine::Image>()->SetSprite(sprite); }
    /// The list cuts it off again.
    void EnabledMask() { Get<Engine::Image>()->isClipped = true; }
    void SetDefaultTransform(Ref<Transform> cell) { home = cell; }
    /// Back into its cell.
    void DefaultTransform();

private:
    Ref<Transform> home;
};

/// A cell of the catalogue. A drag sideways scrolls the list; one upwards takes its picture out, and so does
/// any that leaves the list over its upper edge. While the list stands still every drag does. At a touch the
/// picture hops that way, and after a tap the places are shown to which it may go.
class UIBase : public Engine::Veil,
               public Engine::IPointerDown,
               public Engine::IPointerClick,
               public Engine::IBeginDrag,
               public Engine::IDrag,
               public Engine::IEndDrag {
public:
    Event<> OnTapped;
    Event<> OnLetGo; ///< whoever takes the picture then keeps it from gliding home

    /// Its thing is on the stage, or the lesson has locked it: it lies in shadow, and every drag scrolls.
    void SetOnScene(bool to) { isOnScene = to; }
    /// While each place for it is taken it lies in shadow, too, but can still be tried.
    void SetHasPlace(bool to) { hasPlace = to; }

    Engine::Color Shade() const override;
    Ref<Transform> MovableObject() const { return moveElement->transform; }
    Ref<UIItem> GetUIItem() const { return moveElement->Get<UIItem>(); }
    /// The finger that holds the picture has come to rest: what lies there is no longer only passed.
    bool IsHeldStill() const;

    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerClick(Engine::PointerEvent& event) override;
    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;
    /// A place has taken the picture.
    virtual void InPosition(Vec3) { ElementOnScene(); }
    /// Back in the list, and free to be taken.
    virtual void ResetState();
    /// A picture that is held glides home.
    void MoveBack();

protected:
    /// The picture is taken out, and let go.
    virtual void IsSelected() {}
    virtual void OutSelect() {}
    void ElementOnScene();
    void SetPicture(Ref<Engine::Sprite> sprite);
    void SetFlip(bool flipX);
    /// To a tap, and when the picture is let go.
    void Sound() const;

private:
    Engine::ScrollView& List() const { return *GetAbove<Engine::ScrollView>(true); }
    bool IsFree(const Engine::ScrollView& list) const { return !isOnScene && list.horizontal; }
    void TakeOut(const Engine::PointerEvent& event);
    void Follow(const Engine::PointerEvent& event);
    void LetGo();

    Ref<Engine::Image> moveElement;
    FIELDS(moveElement)

    std::optional<int> holdingFinger;
    Vec2 restPoint; ///< of that finger, on the screen
    double restsSince = 0;
    bool isOnScene = false, hasPlace = true, isScrollDrag = false;
};

class UIElement : public UIBase {
public:
    Event<const Element&, Vec3> SpawnPosition;
    Event<UIElement&> OnElementSelect;
    Event<> OnElementOutSelect;

    /// Only the first call acts.
    void SetElement(const Element& record);
    const Element& GetElement() const { return element.value(); }
    int ID() const { return GetElement().id; }
    void InPosition(Vec3 position) override;

protected:
    void IsSelected() override;
    void OutSelect() override;

private:
    std::optional<Element> element;
};

/// It shows her portrait, where its template has one.
class UIDoll : public UIBase {
public:
    Event<const Doll&, Vec3, int> SpawnPosition; ///< with her order
    Event<UIDoll&> OnDollSelect, OnDollChange;
    Event<> OnDollOutSelect;

    /// Only the first call acts.
    void SetElement(const Doll& record);
    const Doll& GetDoll() const { return doll.value(); }
    void SetOrder(int to) { order = to; }
    void RemoveDoll() { OnDollChange.Raise(*this); }
    void InPosition(Vec3 position) override;

protected:
    void IsSelected() override;
    void OutSelect() override;

private:
    std::optional<Doll> doll;
    int order = 0;
};

} // namespace RurerEdar::MusicVideo
