/*
 * Slides a panel with language toggles in and out and turns Rotator along with it. ShowMenu flips
 * sliderShown, starts both movements and, on showing, has the list scrolled to the toggle of the
 * spoken language.
 */
#include "framework/localization/SlidingPanel.h"

#include "framework/DoSmoothInstruction.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LangToggle.h"
#include "framework/services/NextFrameCall.h"

namespace KOZ {

using Localization::LangToggle;
using Localization::SlidingPanel;
COMPONENT(SlidingPanel, Component, ShowMenu)

constexpr float halfTurn = 180;

void SlidingPanel::OnCreated() {
    if (!scroller) scroller = GetBelow<Engine::ScrollView>();
    if (!scroller) Debug::Warning(KOZDebug::Localization, "SlidingPanel have no ScrollRect in childrens");
}

void SlidingPanel::OnStarted() {
    if (Rotator) Rotator->SetLocalAngles({});
    // ShowMenu only flips this, so it has to agree with the position at the start.
    sliderShown = !default_hidden;
    if (default_hidden) Slider().SetAnchoredPosition({});
}

void SlidingPanel::ShowMenu() {
    // Movements still under way would pull against the new ones, which start from wherever those
    // had got to.
    StopSteps();
    sliderShown = !sliderShown;
    if (sliderShown && scroller) NextFrameCall::Add({this, &SlidingPanel::ScrollToActive});

    if (Rotator)
        Start(DoSmoothInstruction(
            Rotator->LocalAngles().z, sliderShown ? halfTurn : 0, sliderDeuration,
            {Rotator.Get(), [this](float angle) { Rotator->SetLocalAngles({0, 0, angle}); }}));
    // Hidden is the zero position; shown lies the panel's own size away along slide_direction.
    const Vec2 target = sliderShown ? Slider().Size() * slide_direction : Vec2();
    Start(DoSmoothInstruction(Vec3(Slider().AnchoredPosition()), Vec3(target), sliderDeuration,
                              {this, [this](Vec3 place) { Slider().SetAnchoredPosition(place); }}));
}

/// Shows the language that the game speaks. Positions count from the left, and from below.
void SlidingPanel::ScrollToActive() {
    const auto toggles = scroller->content->object->GetAllBelow<LangToggle>();
    const auto active = std::find_if(toggles.begin(), toggles.end(), [](const Ref<LangToggle>& toggle) {
        return toggle->lang == Languages::GetLanguage();
    });
    if (active == toggles.end()) return;
    // One toggle alone would divide by zero. The third of five gives 2 / 4 = 0.5.
    const float position =
        toggles.size() < 2 ? 0 : float(active - toggles.begin()) / float(toggles.size() - 1);
    // The first toggle gives 1 here, which is the top.
    if (scroller->vertical) scroller->SetVerticalPosition(1 - position);
    if (scroller->horizontal) scroller->SetHorizontalPosition(position);
}

} // namespace KOZ
