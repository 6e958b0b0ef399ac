#include "minigames/drawing_art/colour_mix/flow/MixGuide.h"

#include "clubs/dance_draw/color_picker/AverageColor.h"

namespace ColorMix {

using ::Game::Tutorial::IdleHint;
using Location::DrawClub::ColorPicker::GetAverageColor;

COMPONENT(MixGuide, Component, TapInVain)

constexpr float alike = 0.3f; // of all channels together: a match of 90 per cent, for which there is a party

static float Difference(Color a, Color b) {
    return std::abs(a.r - b.r) + std::abs(a.g - b.g) + std::abs(a.b - b.b);
}

void MixGuide::OnShown() {
    colorVariantsGenerator->colorVariantsGenerated.Add(&links, [this](const Bottles& bottles, Color color) {
        FindWay(bottles, color);
        TeachWay(bottles);
    });
    ColorsItem::setColorVariant.Add(&links, [this](Color paint) {
        onBrush = paint;
        if (paint != first->GetColor() && paint != second->GetColor()) hint->StopFollowing();
    });
    hint->Choose = [this] { return NextMove(); };
}

void MixGuide::TapInVain() {
    if (!lesson->IsTutorialActive()) hint->CountVainTry(); // else its own hand is there, or about to come
}

void MixGuide::OnFrame() {
    if (brush->InMove) hint->Insist(false);
}

void MixGuide::FindWay(const Bottles& bottles, Color toTarget) {
    target = toTarget;
    float least = std::numeric_limits<float>::max();
    for (const auto& one : bottles)
        for (const auto& other : bottles) {
            const float off = Difference(GetAverageColor(one->GetColor(), other->GetColor()), target);
            if (off >= least) continue;
            least = off;
            first = one;
            second = other;
        }
}

void MixGuide::TeachWay(const Bottles& bottles) {
    for (const auto& bottle : bottles)
        bottle->SetTutorialIndex(bottle == first ? 0 : bottle == second ? 1 : ColorMixTutorial::noStep);
    lesson->steps.at(0).MoveToPoint = first->transform;
    lesson->steps.at(1).MoveToPoint = second->transform;
}

IdleHint::Move MixGuide::NextMove() const {
    const bool leadsOn = hint->IsFollowed() && Difference(colorMixer->GetColorMix(), target) > alike;
    if (doneButton->IsShown() && !hint->Insists() && !leadsOn) return {};
    if (Engine::NearlyEqual(colorMixer->GetColorResult(), target)) return {brush->transform, paper};
    return {brush->transform, (onBrush == first->GetColor() ? second : first)->transform};
}

} // namespace ColorMix
