#include "engine/events/BoundCall.h"

#include "engine/device/Log.h"
#include "engine/events/Callback.h"

namespace Engine {

void ReportCurrentException(const Tracked* owner, const char* during) {
    std::string who = owner ? owner->Describe() : "";
    Log::Exception(std::current_exception(), who.empty() ? during : Text(who, " during ", during));
}

void BoundCall::Run(const std::type_info* const* types, const void* const* values) const {
    Tracked* on = target.Get();
    if (!on || !operation) return;
    Guarded(on, "a bound call", [&] {
        if (withConstants) return withConstants(*on);
        for (size_t i = 0; i < operation->takes.size(); ++i)
            if (!types[i] || *types[i] != *operation->takes[i])
                throw std::logic_error(Text(operation->name, " needs other arguments than this event gives"));
        operation->call(*on, values);
    });
}

void ReadCalls(std::vector<BoundCall>& calls, const Value& from, Reading& reading) {
    calls.clear();
    auto read = [&](const Value& item) {
        const Value* name = item.Is(Value::Kind::Record) ? item.Find("call") : &item;
        const Value* constants = item.Is(Value::Kind::Record) ? item.Find("with") : nullptr;
        if (!name || !name->Is(Value::Kind::Text))
            return reading.Problem(
                item, "expected a call such as \"Bell.Play\" or { \"call\": \"Bell.Play\", \"with\": 3 }");
        BoundCall call;
        call.target = reading.FindForCall(*name, call.operation);
        if (!call.target) return;
        if (constants) call.withConstants = call.operation->bind(*constants, reading);
        calls.push_back(std::move(call));
    };
    if (!from.Is(Value::Kind::List)) return read(from);
    for (const Value& item : from.items) read(item);
}

void CopyCalls(std::vector<BoundCall>& to, const std::vector<BoundCall>& from, Copying& copying) {
    to = from;
    for (BoundCall& call : to) call.target = copying.CopyOf(call.target.Get());
}

} // namespace Engine
