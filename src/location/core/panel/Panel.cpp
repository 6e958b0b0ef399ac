#include "location/core/panel/Panel.h"

#include "engine/tween/LookTween.h"
#include "foundation/widgets/PanelMover.h"
#include "location/core/MovableActivity.h"
#include "location/core/camera/CameraMoving.h"
#include "location/core/doll/CabinetsPositionChecker.h"

namespace Game::Characters_UI::Scripts {

using Engine::LookTween;
using Location::CabinetsPositionChecker, Location::CameraMoving, Location::MovableActivity;

COMPONENT(Panel, Component, ShowPanel, HidePanel, Button_OnCreateAvatar)

constexpr float slideTime = 0.5f, scrollTime = 0.5f; // s

void Panel::OnShown() {
    showHideButton->OnPressed.Add(&links, [this] {
        if (wish.Take()) Turn(!isHidden);
    });
    const auto show = [this] {
        if (!IsLocked) ShowPanel();
    };
    const auto hide = [this] {
        if (!IsLocked) HidePanel();
    };
    CabinetsPositionChecker::onEnterDownPosition.Add(&links, show);
    CabinetsPositionChecker::onExitDownPosition.Add(&links, hide);
    const auto giveWay = [this, hide] {
        if (!sliding.IsActive()) hide(); // a second tap on what has called it is not meant for the club
    };
    CameraMoving::movementStart.Add(&links, giveWay);
    MovableActivity::startDrag.Add(&links, [this, giveWay](Location::Activity& taken) {
        if (const auto doll = taken.Get<CabinetsPositionChecker>()) doll->isForCards = !isHidden;
        giveWay();
    });
}

void Panel::OnStarted() {
    Hide();
    onHidden.Raise();
}

void Panel::Turn(bool hide) {
    if (hide == isHidden) return;
    isHidden = hide;
    if (hide) {
        Hide();
        charactersIconsPanel->ShowPanel();
        onHidden.Raise();
    } else {
        Show();
        charactersIconsPanel->HidePanel();
        onShowed.Raise();
    }
}

void Panel::Show() {
    canvas->SetEnabled(true);
    showHideButton->SetHidden(false);
    isAtCard = false;
    Slide(yShowedPosition, {this, [this] {
                                if (!isAtCard) scrolling = LookTween::ScrollX(scrollRect, 1, scrollTime);
                            }});
}

void Panel::Reveal(const Object& card) {
    isAtCard = true;
    scrolling.Kill();
    Engine::Canvas::UpdateAll();
    scrollRect->Reveal(*Engine::Rectangle::Of(card));
}

void Panel::Hide() {
    showHideButton->SetHidden(true);
    const float homeBar = panel->GetAnchors().min.y * panel->Parent()->Size().y;
    Slide(yHiddenPosition - homeBar, {this, [this] { canvas->SetEnabled(false); }});
}

void Panel::Slide(float to, Callback<> then) {
    sliding.Kill();
    sliding = LookTween::MoveAnchoredY(panel, to, slideTime).Then(std::move(then));
}

void Panel::Button_OnCreateAvatar() {
    if (!characterKiller->IsAsking()) OnCreateAvatarCall.Raise();
}

} // namespace Game::Characters_UI::Scripts
