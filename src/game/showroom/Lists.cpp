#include "game/showroom/Lists.h"

using Engine::Tween;

namespace Showroom {

COMPONENT(ToyPicker, Additions::RetractableUI::Checks::CheckPanel)
COMPONENT(Snapshot, Component, Take)
COMPONENT(BarKeys, Component, Gain, Pour, ShowDrawer)

constexpr float moveTime = 0.4f; // s
constexpr float helping = 0.25f; // of the bar

static void Hop(Transform* thing) {
    if (!Tween::Has(thing)) Tween::Wobble(thing, {0.1f, 0.1f}, moveTime);
}

void ToyPicker::SpawnBox() {
    CheckPanel::SpawnBox();
    scrollContent->Init();
    infiniteScroll->Init();
}

void ToyPicker::GetItemFromIndex(int index) {
    shown->SetSprite(toys[size_t(index)]);
    Hop(shown->transform);
}

void Snapshot::Take() {
    Get<Engine::RawImage>()->SetTexture(photographer->DoPhoto());
    Hop(transform->Parent());
}

void BarKeys::OnStarted() {
    drawer->OnFillingBar.Add(this, [this] { drawer->SetProgress(0, moveTime); });
    Gain();
}

void BarKeys::Pour() { drawer->AddProgress(helping, moveTime); }
void BarKeys::ShowDrawer(bool show) { show ? drawer->Show(moveTime, 1) : drawer->Hide(moveTime, 0); }

} // namespace Showroom
