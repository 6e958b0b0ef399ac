#include "minigames/sport/gymnastics/elements/DragItem.h"

#include <numbers>

namespace SportClub::Gymnastics {

COMPONENT(ArrowHandler, Component)
COMPONENT(DragItem, Component)

constexpr int fewestHearts = 2, mostHearts = 3;

void ArrowHandler::OnShown() {
    for (const auto& arrow : arrows) arrow->object->SetActive(false);
}

void ArrowHandler::Initialize(Vec3 finish) {
    delta = transform->Position() - finish;
    transform->SetAngles({0, 0, std::atan2(-delta.y, -delta.x) * 180 / std::numbers::pi_v<float>});
    for (int index = 0; const auto& arrow : arrows) {
        arrow->object->SetActive(true);
        arrow->transform->SetPosition(GetArrowPosition(index++));
    }
}

Vec3 ArrowHandler::GetArrowPosition(int index) const {
    return transform->Position() - delta * (float(index) / float(arrows.size() - 1));
}

void DragItem::OnShown() {
    startDragPoint->Complete.Add(&links, [this] { OnComplete(); });
    startDragPoint->Fail.Add(&links, [this] { OnFail(); });
}

void DragItem::SetFinalPosition(Vec3 finalPosition) {
    finalItem->transform->SetPosition(finalPosition);
    startDragPoint->ApplyPathOnLineRenderer(*finalItem->transform);
    arrowHandler->Initialize(finalPosition);
    CanClick.Raise(startDragPoint->transform->Position());
    startDragPoint->Init();
}

void DragItem::OnComplete() {
    SuccessfulClick.Raise(transform->Position(), Random::IntIncluding(fewestHearts, mostHearts));
    object->SetActive(false);
}

void DragItem::OnFail() {
    object->SetActive(false);
    FailClick.Raise(transform->Position());
}

} // namespace SportClub::Gymnastics
