#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// An event of the framework's own services: whoever fails is logged and no longer called, the others are.
/// Everyone is in it only once.
///
///     PauseManager::OnPause.Add(this, &Radio::Hush);
template <class... Args> class SafeEvent {
public:
    using Handler = Callback<Args...>;

    /// Unless an equal one is there.
    void Add(Handler handler) {
        std::erase_if(entries, [](const Entry& entry) { return !entry.handler.IsWanted(); });
        if (!handler || Has(handler)) return;
        entries.push_back({++lastNumber, std::move(handler)});
    }
    template <class Owner, class Call> void Add(Owner* owner, Call call) {
        Add(Handler(owner, std::move(call)));
    }
    void Remove(const Handler& handler) {
        std::erase_if(entries, [&](const Entry& entry) { return entry.handler == handler; });
    }
    template <class Owner, class Call> void Remove(Owner* owner, Call call) { Remove(Handler(owner, call)); }
    bool Has(const Handler& handler) const {
        return std::any_of(entries.begin(), entries.end(),
                           [&](const Entry& entry) { return entry.handler == handler; });
    }

    int Count() const {
        return int(std::count_if(entries.begin(), entries.end(),
                                 [](const Entry& entry) { return entry.handler.IsWanted(); }));
    }
    bool IsEmpty() const { return Count() == 0; }
    void Clear() { entries.clear(); }
    /// Who would be called now, in their order.
    std::vector<Handler> CopyToList() const {
        std::vector<Handler> handlers;
        for (const Entry& entry : entries)
            if (entry.handler.IsWanted()) handlers.push_back(entry.handler);
        return handlers;
    }
    std::vector<Handler> GetInvocationList() const { return CopyToList(); }

    /// Calls all in the order in which they came. Who leaves meanwhile is not called any more, who joins
    /// waits for the next time.
    void Invoke(Args... args) {
        for (const Entry& entry : std::vector<Entry>(entries))
            if (IsIn(entry.number) && !Call(entry, args...)) Drop(entry.number);
    }
    /// Calls all a last time; who joins meanwhile stays.
    void InvokeAndClear(Args... args) {
        for (const Entry& entry : std::exchange(entries, {})) Call(entry, args...);
    }

private:
    struct Entry {
        int number;
        Handler handler;
    };

    bool IsIn(int number) const {
        return std::any_of(entries.begin(), entries.end(),
                           [&](const Entry& entry) { return entry.number == number; });
    }
    void Drop(int number) {
        std::erase_if(entries, [&](const Entry& entry) { return entry.number == number; });
    }
    static bool Call(const Entry& entry, Args... args) {
        try {
            entry.handler.CallOpenly(args...);
            return true;
        } catch (...) {
            Log::Exception(std::current_exception(), "SafeEvent");
            return false;
        }
    }

    std::vector<Entry> entries;
    int lastNumber = 0;
};

} // namespace KOZ
