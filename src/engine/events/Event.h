#pragma once

#include "engine/events/BoundCall.h"
#include "engine/events/Callback.h"

#include <vector>

namespace Engine {

/// Holds subscriptions that end together: at `Drop`, or with this object.
///
///     Connections links;
///     doll->onPlaced.Add(&links, [this] { Cheer(); });
///     links.Drop();
class Connections : public Tracked {
public:
    void Drop() { RenewLife(); }
};

/// Something that others can be told of, at once and in the order in which they asked.
/// A raise calls those who were subscribed when it began; it may be raised again from inside.
/// Scene files can bind operations to it; those run first and stay when the code's listeners are removed.
/// All of it belongs to the main thread; other threads come there by `MainThread::Post`.
template <class... Args> class Event {
public:
    using Handler = Callback<Args...>;

    Event() = default;
    Event(const Event&) = delete;
    Event(Event&& other) noexcept : list(std::exchange(other.list, nullptr)), bound(std::move(other.bound)) {}
    Event& operator=(Event&& other) noexcept {
        std::swap(list, other.list);
        std::swap(bound, other.bound);
        return *this;
    }
    ~Event() { Release(list); }

    void Add(Handler handler) {
        List& own = Writable();
        std::erase_if(own.handlers, [](const Handler& h) { return !h.IsWanted(); });
        own.handlers.push_back(std::move(handler));
    }
    template <class Owner, class Call> void Add(Owner* owner, Call call) {
        Add(Handler(owner, std::move(call)));
    }
    /// Adds it unless an equal one is there.
    void AddOnce(Handler handler) {
        if (!Has(handler)) Add(std::move(handler));
    }
    template <class Owner, class Call> void AddOnce(Owner* owner, Call call) {
        AddOnce(Handler(owner, call));
    }
    /// Takes one equal handler away, the latest.
    void Remove(const Handler& handler) {
        if (!Has(handler)) return;
        auto& handlers = Writable().handlers;
        auto last = std::find(handlers.rbegin(), handlers.rend(), handler);
        handlers.erase(std::next(last).base());
    }
    template <class Owner, class Call> void Remove(Owner* owner, Call call) { Remove(Handler(owner, call)); }
    /// Takes all listeners of the code away; what a scene file bound stays.
    void RemoveAll() {
        Release(list);
        list = nullptr;
    }

    bool Has(const Handler& handler) const {
        return list &&
               std::find(list->handlers.begin(), list->handlers.end(), handler) != list->handlers.end();
    }
    bool IsEmpty() const {
        return bound.empty() && (!list || std::none_of(list->handlers.begin(), list->handlers.end(),
                                                       [](const Handler& h) { return h.IsWanted(); }));
    }

    void Raise(Args... args) const {
        if (!bound.empty()) {
            const std::type_info* types[] = {&typeid(std::decay_t<Args>)..., nullptr};
            const void* values[] = {std::addressof(args)..., nullptr};
            for (auto calls = bound; const BoundCall& call : calls) call.Run(types, values);
        }
        if (!list) return;
        List* held = list;
        ++held->holders;
        for (const Handler& handler : held->handlers) handler(args...);
        Release(held);
    }

    /// What a scene file bound to this event.
    std::vector<BoundCall>& Bound() { return bound; }
    const std::vector<BoundCall>& Bound() const { return bound; }

private:
    struct List {
        int holders = 1;
        std::vector<Handler> handlers;
    };

    static void Release(List* list) {
        if (list && --list->holders == 0) delete list;
    }
    /// A list that a raise is walking stays as it is; the change goes into a copy.
    List& Writable() {
        if (!list)
            list = new List;
        else if (list->holders > 1) {
            List* copy = new List{1, list->handlers};
            Release(list);
            list = copy;
        }
        return *list;
    }

    List* list = nullptr;
    std::vector<BoundCall> bound;
};

template <class... Args> struct FieldTraits<Event<Args...>> {
    static void Read(Event<Args...>& field, const Value& from, Reading& reading) {
        ReadCalls(field.Bound(), from, reading);
    }
    static void Write(const Event<Args...>&, std::string& to) { to += "null"; }
    static void Copy(Event<Args...>& to, const Event<Args...>& from, Copying& copying) {
        CopyCalls(to.Bound(), from.Bound(), copying);
    }
};

} // namespace Engine
