#include "engine/steps/Machine.h"

#include "engine/events/Callback.h"
#include "engine/objects/Component.h"
#include "engine/steps/Ending.h"
#include "engine/steps/Time.h"

namespace Engine {

/// A `Steps` operation at work.
class Coroutine final : public Sequence {
public:
    using Handle = std::coroutine_handle<Steps::promise_type>;
    explicit Coroutine(Handle handle) : handle(handle) {}
    ~Coroutine() override { handle.destroy(); }

    bool Advance() override {
        auto& promise = handle.promise();
        if (handle.done() || (promise.owned && !promise.owner)) return false;
        promise.wait = {};
        handle.resume();
        if (promise.failure) std::rethrow_exception(std::exchange(promise.failure, nullptr));
        return !handle.done();
    }
    Wait Current() const override { return handle.promise().wait; }

private:
    Handle handle;
};

Steps Steps::promise_type::get_return_object() {
    return std::make_shared<Coroutine>(Coroutine::Handle::from_promise(*this));
}

namespace {

std::vector<std::unique_ptr<Machine>> machines;
unsigned rounds = 0; // in which waits are looked at; none ends in the round that began it
int walking = 0;
bool awaitedRanOut = false;

double ClockOf(Wait::For what) {
    switch (what) {
    case Wait::For::RealTime:
        return Time::Real();
    case Wait::For::PhysicsTime:
        return Time::Physics();
    default:
        return Time::Now();
    }
}

void Sweep() {
    if (walking) return;
    std::erase_if(machines, [](const std::unique_ptr<Machine>& machine) { return !machine; });
}

} // namespace

bool AwaitedRanToItsEnd() { return awaitedRanOut; }

std::string Machine::Describe() const { return owner ? owner->Describe() : "a step machine"; }

bool Machine::Step() {
    stepping = true;
    bool goesOn = false;
    Guarded(this, "a step", [&] {
        while (!stopped && !stack.empty()) {
            std::shared_ptr<Sequence> inner = stack.back().Get(); // its last step may drop the stack
            if (!inner || !inner->Advance()) {
                if (!stopped) stack.pop_back();
                continue;
            }
            wait = inner->Current();
            if (wait.what == Wait::For::Sequence) {
                stack.push_back(std::move(wait.sequence)); // its first step comes at once
                continue;
            }
            if (wait.what == Wait::For::Machine) {
                if (!wait.machine) continue;
                wait.machine->awaited = true;
            }
            since = ClockOf(wait.what);
            frame = Time::Frame();
            round = rounds;
            goesOn = true;
            return;
        }
    });
    stepping = false;
    return goesOn && !stopped;
}

bool Machine::IsOver() const {
    if (wait.what >= Wait::For::NextFrame && wait.what != Wait::For::Machine && frame == Time::Frame())
        return false;
    switch (wait.what) {
    case Wait::For::GameTime:
    case Wait::For::RealTime:
    case Wait::For::PhysicsTime:
        return ClockOf(wait.what) - since >= double(wait.seconds) - 1e-7;
    case Wait::For::Condition:
        return !wait.condition || wait.condition();
    case Wait::For::Machine:
        return !wait.machine;
    default:
        return true;
    }
}

void Machines::Start(Running& field, Component& owner, Steps steps) {
    Stop(field);
    field = nullptr;
    if (!owner.object->IsShown()) return;
    auto made = std::make_unique<Machine>();
    Machine& machine = *made;
    machine.owner = &owner;
    machine.stack.push_back(std::move(steps));
    machines.push_back(std::move(made));
    owner.hasMachines = true;
    field = &machine;
    if (machine.Step()) return;
    for (size_t i = machines.size(); i-- > 0;)
        if (machines[i].get() == &machine) return End(i);
}

/// Frees a machine that has ended, and lets those that waited for it go on at once.
void Machines::End(size_t index) {
    std::unique_ptr<Machine> ended = std::move(machines[index]);
    bool awaited = ended->awaited;
    std::vector<Running> toldOfEnd; // others may wait for machines that were stopped meanwhile
    if (awaited && !ended->stopped && ended->stack.empty())
        for (const auto& other : machines)
            if (other && other->wait.machine == ended.get()) toldOfEnd.push_back(other.get());
    const bool outer = awaitedRanOut;
    ended.reset();
    ++walking;
    for (size_t i = 0; awaited && i < machines.size(); ++i) {
        Machine* waiting = machines[i].get();
        if (!waiting || waiting->stepping || waiting->stopped || waiting->wait.what != Wait::For::Machine)
            continue;
        awaitedRanOut = std::find(toldOfEnd.begin(), toldOfEnd.end(), waiting) != toldOfEnd.end();
        if (!waiting->wait.machine && !waiting->Step()) End(i);
    }
    awaitedRanOut = outer;
    --walking;
    Sweep();
}

void Machines::GoOn(Wait::For from, Wait::For to) {
    ++rounds;
    ++walking;
    for (size_t i = 0, count = machines.size(); i < count; ++i) {
        Machine* machine = machines[i].get();
        if (!machine || machine->stepping) continue;
        if (!machine->stopped && machine->owner) {
            if (machine->wait.what < from || machine->wait.what > to || machine->round == rounds) continue;
            bool over = true;
            Guarded(machine, "a wait", [&] { over = machine->IsOver(); });
            if (!over || machine->Step()) continue;
        }
        End(i);
    }
    --walking;
    Sweep();
}

void Machines::GoOnFrame() { GoOn(Wait::For::NextFrame, Wait::For::Machine); }
void Machines::GoOnPhysicsStep() { GoOn(Wait::For::PhysicsStep, Wait::For::PhysicsStep); }
void Machines::GoOnFrameEnd() { GoOn(Wait::For::FrameEnd, Wait::For::FrameEnd); }

void Machines::StopOf(const Component& owner) {
    for (auto& machine : machines)
        if (machine && machine->owner == &owner) machine->Stop();
}

void Machines::StopAll() {
    for (auto& machine : machines)
        if (machine) machine->Stop();
}

int Machines::Count() {
    return int(std::count_if(machines.begin(), machines.end(),
                             [](auto& machine) { return machine && !machine->stopped; }));
}

} // namespace Engine
