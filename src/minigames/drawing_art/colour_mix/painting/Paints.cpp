#include "minigames/drawing_art/colour_mix/painting/Paints.h"

#include "engine/draw/SpriteRenderer.h"

namespace ColorMix::Painting {

constexpr int maxCount = 100;      // dabs from which the end of a stroke saves the paper
constexpr float widestStep = 0.6f; // units between dabs, which are twice as wide

void Paints::Init(Ref<Transform> parent, Ref<IInstrumentController> instrument) {
    instrumentController = instrument;
    drawHolderParent = parent;
    sprayTemplate = Resources::Load<Object>("Brushes/MixColors/brush0");
    if (instrument) paintingPoint = instrument->GetPaintingPoint();
}

void Paints::StartProcess() {
    if (!instrumentController) return Log::Error("Instrument is null!!!");
    if (instrumentController->IsMovementStarted()) startActionOn = true;
    stroke.Lift();
}

void Paints::Process() {
    if (!startActionOn || !sprayTemplate || !paintingPoint) return;
    if (!instrumentController->IsMovementStarted() || !sprayTemplate->Get<Engine::SpriteRenderer>()) return;

    if (!drawHolder) drawHolder = Object::New("Holder", drawHolderParent->object);
    for (const Vec2 place : stroke.MoveTo(paintingPoint->Position(), widestStep)) {
        const auto dab =
            Engine::CopyAt(*sprayTemplate, place, drawHolder.Get())->Get<Engine::SpriteRenderer>();
        dab->transform->SetAngles({0, 0, float(Random::Int(0, 360))});
        dab->color = color;
        dab->SetOrder(++order);
        ++counter;
    }
}

void Paints::FinishProcess(const Callback<>& save) {
    startActionOn = false;
    if (counter < maxCount) return;
    counter = 0;
    save();
}

} // namespace ColorMix::Painting
