#pragma once

#include "characters/dolls/Character.h"
#include "engine/skeleton/UiSkeleton.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScrollView.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::BottomPanel {

/// Lifts the doll out of her icon when a finger pulls upwards. A pull to the side scrolls the list.
class DollDragManager : public Component,
                        public Engine::IBeginDrag,
                        public Engine::IDrag,
                        public Engine::IEndDrag {
public:
    Event<Vec2> OnEndDraging; ///< she was let go over the club, at that point of the screen

    Ref<Engine::ScrollView> scrollRect;
    Ref<Engine::Rectangle> dragParent; ///< at the lower edge of the screen; carries her over everything else
    float scaleFactor = 0.43f;         ///< hers while she is carried: as large as in the club

    /// She leaps up on her icon, the way in which she can be pulled.
    void Hop();
    /// She claps and hops: now she can be pulled at all.
    void Rejoice();
    /// This hand takes her along wherever it is seen, to show how she is pulled. None: no longer.
    void GoWith(Ref<Transform> hand);
    /// Then she can't be pulled out yet.
    bool IsForSale() const;
    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;
    void OnFrame() override;

protected:
    void OnCreated() override;
    void OnHidden() override;

private:
    bool IsHome() const { return doll->object->Parent() == home.Get(); }
    void Lift();
    void Hold(Vec2 screen);
    void LetGo(Vec2 screen);
    void GlideHome();
    void GoHome();
    void StandStill();

    Ref<Engine::UiSkeleton> doll;
    Ref<Object> home;  ///< her icon's inside
    int homeIndex = 0; ///< before the card, behind its buttons
    Vec3 homePosition, homeScale;
    bool canDrag = false; ///< she follows the finger
    Ref<Transform> guide; ///< the hand that shows how she is pulled
    Engine::Tween homing;
    FIELDS(doll)
};

} // namespace Game::BottomPanel

namespace Game::Characters_UI::Scripts {

namespace CharactersModule = Game::Scripts::CharactersModule;

/// A doll's icon in the panel: a still picture of her, who hops at a tap. One on a doll that the player made
/// also offers to remove her. Its first child is the card's image, and only that catches fingers.
class CharacterContainer : public Component, public Engine::IPointerClick {
public:
    CharactersModule::Character Character = CharactersModule::Character::Avatar;
    int CharacterSkinID = -1;
    Event<CharacterContainer&, Vec2> OnDragEnd;        ///< she was dragged out, to that point of the screen
    Event<CharacterContainer&> OnKill;                 ///< her remove button was tapped
    static inline Event<CharacterContainer&> OnWanted; ///< as `Want` says, or just bought

    void Initialize(CharactersModule::Character character, const CharactersModule::CharacterSkin& skin,
                    Ref<Engine::ScrollView> scrollRect, Ref<Engine::Rectangle> dragParent, float dragScale);
    /// She looks like that from now on.
    void EquipSkin(const CharactersModule::CharacterSkin& skin);
    void OnPointerClick(Engine::PointerEvent& event) override;
    void Hop();
    /// A finger has tapped her, or tries to pull her out before she is bought.
    void Want();
    void Rejoice() { dragManager->Rejoice(); }
    /// She has just been bought.
    void Unlock();
    bool IsForSale() const { return dragManager->IsForSale(); }
    void GoWith(Ref<Transform> hand) { dragManager->GoWith(std::move(hand)); }
    void Kill() { OnKill.Raise(*this); }

protected:
    void OnShown() override;

private:
    Ref<Engine::UiSkeleton> skeletonGraphic;
    Ref<BottomPanel::DollDragManager> dragManager;
    Ref<Object> removeButton; ///< none for masters
    FIELDS(skeletonGraphic, dragManager, removeButton)
};

} // namespace Game::Characters_UI::Scripts
