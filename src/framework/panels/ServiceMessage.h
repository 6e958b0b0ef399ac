#pragma once

#include "engine/ui/Label.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// A small box with a text above all scenes, such as how much has been downloaded. It is made at first use
/// from the template "ServiceMessage"; without that nothing is seen, but all calls work.
class ServiceMessage : public AgentObject<ServiceMessage> {
public:
    /// For so many seconds of game time; 0: until it is hidden.
    static Ref<ServiceMessage> Show(const std::string& text, float duration = 0);
    static void Hide(float delay = 0);

    ServiceMessage& SetMessage(const std::string& text);
    /// Where on the screen it is.
    ServiceMessage& SetPosition(Engine::TextAlign anchor);
    /// Where in the box the text is.
    ServiceMessage& SetAlligment(Engine::TextAlign anchor);
    void HideMessage();

    Ref<Engine::Label> message;

    FIELDS(message)
};

} // namespace KOZ
