/*
 * Finds the two bottles whose average scores best against the target, and leads both the lesson
 * and the idle hint to them. The search runs when a task is announced; after that each dip updates
 * onBrush, from which NextMove tells which bottle comes next. The pair is set only by that
 * announcement, so it must come before a dip or a request for a move.
 */
#include "minigames/drawing_art/colour_mix/flow/MixGuide.h"

#include "clubs/dance_draw/color_picker/AverageColor.h"
#include "metagame/tutorials/VainTaps.h"

namespace ColorMix {

using ::Game::Tutorial::IdleHint;
using Location::DrawClub::ColorPicker::GetAverageColor;

COMPONENT(MixGuide, Component, TapInVain)

constexpr int alike = 90; // per cent; for that there is a party

void MixGuide::OnShown() {
    colorVariantsGenerator->colorVariantsGenerated.Add(&links, [this](const Bottles& bottles, Color color) {
        FindWay(bottles, color);
        TeachWay(bottles);
    });
    ColorsItem::setColorVariant.Add(&links, [this](Color paint) {
        onBrush = paint;
        // Compared by colour, so another bottle with the same paint is as good as one of the pair.
        if (paint != first->GetColor() && paint != second->GetColor()) hint->StopFollowing();
    });
    hint->Choose = [this] { return NextMove(); };
    ::Game::Tutorial::IgnoreTouchesOfNothing(*hint);
}

void MixGuide::TapInVain() {
    if (!lesson->IsTutorialActive()) hint->CountVainTry(); // else its own hand is there, or about to come
}

void MixGuide::OnFrame() {
    if (brush->InMove && Engine::FirstFinger::HasPulled()) hint->Insist(false);
}

void MixGuide::FindWay(const Bottles& bottles, Color toTarget) {
    target = toTarget;
    // Below any score, so that the first pair is taken even if it gets 0. The loops also try a
    // bottle with itself, and on equal scores the earlier pair stays.
    int best = -1; // per cent
    for (const auto& one : bottles)
        for (const auto& other : bottles) {
            const int match = ColorMixer::Match(GetAverageColor(one->GetColor(), other->GetColor()), target);
            if (match <= best) continue;
            best = match;
            first = one;
            second = other;
        }
}

void MixGuide::TeachWay(const Bottles& bottles) {
    // Each bottle is set, also those outside the pair, so that no number from an earlier task
    // stays behind.
    for (const auto& bottle : bottles)
        bottle->SetTutorialIndex(bottle == first ? 0 : bottle == second ? 1 : ColorMixTutorial::noStep);
    lesson->steps.at(0).MoveToPoint = first->transform;
    lesson->steps.at(1).MoveToPoint = second->transform;
}

IdleHint::Move MixGuide::NextMove() const {
    const bool leadsOn = hint->IsFollowed() && colorMixer->GetResult() < alike;
    // With the button shown, a move is given only if the hint insists, or if it is being followed
    // and the result is still below 90.
    if (doneButton->IsShown() && !hint->Insists() && !leadsOn) return {};
    // Judged by where the blend is heading, not by how far it has come: as soon as the right
    // paints have met on the brush, only painting is left.
    if (ColorMixer::Match(colorMixer->GetColorResult(), target) >= alike) return {brush->transform, paper};
    // After the first bottle comes the second; with another paint on the brush the way begins at
    // the first.
    return {brush->transform, (onBrush == first->GetColor() ? second : first)->transform};
}

} // namespace ColorMix
