/*
 * Keeps a single message box that is made on the first Show and reused afterwards: hiding only
 * deactivates it. Methods that touch the label check `message` first, since it is empty when the
 * template wasn't found.
 */
#include "framework/panels/ServiceMessage.h"

namespace KOZ {

constexpr auto templatePath = "ServiceMessage";

COMPONENT(ServiceMessage, Component)

static Vec2 PlaceOf(Engine::TextAlign anchor) {
    // The value is read as rows of three: 5 gives column 2 and row 1, hence {1, 0.5}. Row 0 gets y
    // = 1.
    const int column = int(anchor) % 3, row = int(anchor) / 3;
    return {float(column) / 2, 1 - float(row) / 2};
}

Ref<ServiceMessage> ServiceMessage::Show(const std::string& text, float duration) {
    if (!CheckUIAgent(templatePath)) ServiceContainer::AddComponent<ServiceMessage>();
    ServiceMessage& box = *Instance();
    box.SetMessage(text);
    // Otherwise a hide still pending from an earlier Show would take the new text away too soon.
    box.CancelCalls();
    if (box.message) box.object->SetActive(true);
    if (duration > 0) box.CallAfter(duration, &ServiceMessage::HideMessage);
    return &box;
}

void ServiceMessage::Hide(float delay) {
    if (!Instance()) return;
    if (delay > 0)
        Instance()->CallAfter(delay, &ServiceMessage::HideMessage);
    else
        Instance()->HideMessage();
}

void ServiceMessage::HideMessage() {
    if (message) object->SetActive(false);
}

ServiceMessage& ServiceMessage::SetMessage(const std::string& text) {
    if (message) message->SetText(text);
    return *this;
}

ServiceMessage& ServiceMessage::SetPosition(Engine::TextAlign anchor) {
    if (!message) return *this;
    Engine::Rectangle& box = *Get<Engine::Rectangle>();
    // Pivot and anchor get the same point, so the box lies inside the chosen edge or corner
    // instead of reaching over it.
    box.SetPivot(PlaceOf(anchor));
    box.SetAnchors(Engine::Anchors::At(PlaceOf(anchor)));
    return *this;
}

ServiceMessage& ServiceMessage::SetAlligment(Engine::TextAlign anchor) {
    if (message) message->style.align = anchor;
    return *this;
}

} // namespace KOZ
