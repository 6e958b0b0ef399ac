#include "engine/steps/Calls.h"

#include "engine/objects/Component.h"
#include "engine/steps/Time.h"

namespace Engine {

namespace {

struct Call {
    Ref<Component> owner;
    Callback<> call;
    double due;
    float every;
    int asked; // the frame in which it was asked for
};
std::vector<std::shared_ptr<Call>> calls;

} // namespace

void Calls::Add(Component& owner, Callback<> call, float after, float every) {
    double due = Time::Now() + std::max(after, 0.f);
    calls.push_back(std::make_shared<Call>(Call{&owner, std::move(call), due, every, Time::Frame()}));
}

void Calls::CancelOf(const Component& owner) {
    for (auto& call : calls)
        if (call->owner == &owner) call->owner = nullptr;
}

void Calls::Run() {
    if (calls.empty()) return;
    std::erase_if(calls, [](const auto& call) { return !call->owner; });
    double now = Time::Now() + 1e-7;
    if (std::none_of(calls.begin(), calls.end(), [&](const auto& call) { return call->due <= now; })) return;
    std::vector<std::shared_ptr<Call>> due;
    for (const auto& call : calls)
        if (call->due <= now && call->asked < Time::Frame()) due.push_back(call);
    std::stable_sort(due.begin(), due.end(), [](const auto& a, const auto& b) { return a->due < b->due; });
    for (const auto& call : due) {
        if (!call->owner) continue; // an earlier one cancelled it
        if (call->every > 0) call->due = std::max(call->due + call->every, now);
        call->call();
        if (call->every <= 0) call->owner = nullptr;
    }
}

void Calls::Clear() { calls.clear(); }

} // namespace Engine
