#include "engine/objects/Component.h"

#include "engine/objects/Object.h"
#include "engine/steps/Calls.h"

namespace Engine {

void Component::SetEnabled(bool on) {
    if (enabled == on) return;
    enabled = on;
    if (!on)
        Object::Sleep(*this);
    else if (object->IsShown())
        Object::Wake(*this);
}

void Component::CallAfter(float seconds, Callback<> call) {
    hasCalls = true;
    Calls::Add(*this, std::move(call), seconds, 0);
}

void Component::CallAfter(float seconds, std::string_view name) {
    const Operation* operation = type->FindOperation(name);
    if (!operation || !operation->takes.empty())
        throw std::invalid_argument(Text(Describe(), " has no operation \"", name, "\" without arguments"));
    CallAfter(seconds, Callback<>(this, [this, operation] { operation->call(*this, nullptr); }));
}

void Component::CallEvery(float first, float every, Callback<> call) {
    if (!(every > 0))
        throw std::invalid_argument(Text(Describe(), ": the interval of a repeating call must be above 0"));
    hasCalls = true;
    Calls::Add(*this, std::move(call), first, every);
}

void Component::CancelCalls() {
    if (hasCalls) Calls::CancelOf(*this);
    hasCalls = false;
}

std::string Component::Describe() const {
    return Text(object ? object->Path() : "", " (", type ? type->shortName : "", ")");
}

} // namespace Engine
