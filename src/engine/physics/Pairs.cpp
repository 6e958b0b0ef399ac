/*
 * Turns Box2D's contacts between shapes into enter, stay and exit calls for pairs of colliders.
 * During a step ContactWatch counts the touching shapes and collects points in the pair; Tell then
 * walks the table, calls the components of both sides and recycles ended pairs. Pairs live behind
 * unique_ptr because presences hold plain pointers to them, which have to survive when the table
 * grows or closes up. The rules about layers and colliders that never meet are kept here too, and
 * ContactWatch applies them for Box2D.
 */
#include "engine/physics/Box2D.h"

#include <unordered_set>

namespace Engine {

constexpr int mostPoints = 4; // that a contact tells of

struct Pair {
    Presence* a = nullptr; ///< none once the contact has ended
    Presence* b = nullptr;
    int parts = 0;         ///< of the shapes, that touch now
    bool hasBegun = false; ///< in this step; it may be over already
    bool told[2] = {};     ///< `a`, `b` have heard of the beginning
    int step = 0;          ///< to which the points belong
    int count = 0;
    std::array<Contact::Point, mostPoints> points; ///< normals lead from `a` to `b`
};

namespace {

// Indexes `moments`, so both have to keep the same order.
enum Moment { Begins, Stays, Ends };
struct {
    void (Component::*call)(const Contact&);
    const char* name;
} const moments[] = {{&Component::OnContactEnter, "OnContactEnter"},
                     {&Component::OnContactStay, "OnContactStay"},
                     {&Component::OnContactExit, "OnContactExit"}};

std::vector<std::unique_ptr<Pair>> pairs; ///< in the order of their beginnings
std::vector<std::unique_ptr<Pair>> spare;
int step = 0;

std::array<uint32_t, Layers::most> apart{}; ///< for each layer those that it does not meet
std::unordered_set<uint64_t> ignored;       ///< two colliders' numbers, the lower one in the upper half

uint64_t KeyOf(unsigned a, unsigned b) { return uint64_t(std::min(a, b)) << 32 | std::max(a, b); }

} // namespace

/// Hears Box2D during a step. The game hears of it afterwards, when it may change everything.
class ContactWatch : public b2ContactListener, public b2ContactFilter {
    // Box2D asks when a contact is made and later only for contacts flagged for filtering, hence
    // the Refilter calls after a change of the rules.
    bool ShouldCollide(b2Fixture* one, b2Fixture* other) override {
        const Presence &a = PresenceOf(*one), &b = PresenceOf(*other);
        if (a.collider->object == b.collider->object || !Pairs::DoLayersMeet(a.layer, b.layer)) return false;
        return ignored.empty() ||
               !ignored.contains(KeyOf(Simulation::NumberOf(*a.collider), Simulation::NumberOf(*b.collider)));
    }
    void BeginContact(b2Contact* contact) override {
        Pair& pair =
            Pairs::FindOrMake(PresenceOf(*contact->GetFixtureA()), PresenceOf(*contact->GetFixtureB()));
        ++pair.parts;
        // Lets a touch that begins and ends within one step still be told: `parts` is back at 0,
        // but Tell sends the beginning now and the end the next time.
        pair.hasBegun = true;
    }
    void EndContact(b2Contact* contact) override {
        if (Pair* pair =
                Pairs::Find(PresenceOf(*contact->GetFixtureA()), PresenceOf(*contact->GetFixtureB())))
            --pair->parts;
    }
    void PreSolve(b2Contact* contact, const b2Manifold*) override {
        if (!contact->IsTouching()) return;
        const Presence &a = PresenceOf(*contact->GetFixtureA()), &b = PresenceOf(*contact->GetFixtureB());
        // Holds for this step only, since Box2D enables a contact again at each update.
        if (a.thing->kind != Thing::Free && b.thing->kind != Thing::Free)
            contact->SetEnabled(false); // nobody can give way
        Pair* pair = Pairs::Find(a, b);
        if (!pair) return;
        // The first contact in a step clears the old points; further shapes of the same pair add
        // theirs until the array is full.
        if (std::exchange(pair->step, step) != step) pair->count = 0;
        b2WorldManifold manifold;
        contact->GetWorldManifold(&manifold);
        float sign = pair->a == &a ? 1.f : -1.f;
        for (int i = 0; i < contact->GetManifold()->pointCount && pair->count < mostPoints; ++i)
            pair->points[size_t(pair->count++)] = {{manifold.points[i].x, manifold.points[i].y},
                                                   Vec2{manifold.normal.x, manifold.normal.y} * sign};
    }
};

void Pairs::Listen(b2World& world) {
    static ContactWatch watch;
    world.SetContactListener(&watch);
    world.SetContactFilter(&watch);
}

// ---- the table ----

Pair* Pairs::Find(const Presence& a, const Presence& b) {
    // Both lists hold the pair, so searching the shorter one is enough.
    const Presence &fewer = a.pairs.size() < b.pairs.size() ? a : b, &more = &fewer == &a ? b : a;
    for (Pair* pair : fewer.pairs)
        if (pair->a == &more || pair->b == &more) return pair;
    return nullptr;
}

Pair& Pairs::FindOrMake(Presence& a, Presence& b) {
    if (Pair* pair = Find(a, b)) return *pair;
    if (spare.empty()) spare.push_back(std::make_unique<Pair>());
    pairs.push_back(std::move(spare.back()));
    spare.pop_back();
    Pair& pair = *pairs.back();
    // Resets every field of a recycled pair, `told` and `parts` included.
    pair = {&a, &b};
    a.pairs.push_back(&pair);
    b.pairs.push_back(&pair);
    return pair;
}

void Pairs::Unlink(Pair& pair) {
    std::erase(pair.a->pairs, &pair);
    std::erase(pair.b->pairs, &pair);
    pair.a = pair.b = nullptr;
}

bool Pairs::DoTouch(const Collider& a, const Collider& b) {
    const Presence *one = Simulation::PresenceOf(a), *other = Simulation::PresenceOf(b);
    const Pair* pair = one && other ? Find(*one, *other) : nullptr;
    return pair && pair->parts > 0;
}

// ---- telling ----

/// Outlives the contact, which any call may end.
struct Pairs::Side {
    Collider* collider;
    Ref<Body> body;
    bool isTold;
};

void Pairs::TellSide(const Side& own, const Side& other, const Pair& pair, bool isFirst, int moment) {
    Object& object = *own.collider->object;
    if (!object.IsShown()) return;
    std::array<Contact::Point, mostPoints> points = pair.points;
    // Each side gets normals that point towards itself. The stored ones lead from `a` to `b`, so
    // they are turned for `a`.
    if (isFirst)
        for (Contact::Point& point : points) point.normal = -point.normal;
    bool isTrigger = own.collider->IsTrigger() || other.collider->IsTrigger();
    // Sleeping bodies get no PreSolve, so their points stem from an older step and are left out.
    int count = isTrigger || moment == Ends || pair.step != step ? 0 : pair.count;
    Contact contact{
        *other.collider, *other.collider->object, *own.collider, isTrigger, {points.data(), size_t(count)}};
    auto tell = [&](Object& to) {
        const auto& components = to.Components();
        for (size_t i = 0; i < components.size(); ++i) // a call may add some or take some away
            if (Component* one = components[i]; one->IsShown() && one->HasStarted())
                Guarded(one, moments[moment].name, [&] { (one->*moments[moment].call)(contact); });
    };
    tell(object);
    if (own.body && own.body->object != &object) tell(*own.body->object);
}

void Pairs::Tell(Pair& pair, int moment) {
    Side a{pair.a->collider, pair.a->owner, pair.told[0]}, b{pair.b->collider, pair.b->owner, pair.told[1]};
    if (moment == Ends) {
        // Unlinked before the calls, so that a call which ends the contacts of the same collider
        // does not tell this end twice.
        Unlink(pair);
        if (a.isTold) TellSide(a, b, pair, true, Ends);
        if (b.isTold) TellSide(b, a, pair, false, Ends);
        return;
    }
    // Set before the call: should that call end the pair, `a` still hears the exit, while `b`, not
    // told yet, hears neither.
    pair.told[0] = true;
    TellSide(a, b, pair, true, moment);
    if (!pair.a) return; // that call ended it
    pair.told[1] = true;
    TellSide(b, a, pair, false, moment);
}

void Pairs::Tell() {
    for (size_t i = 0; i < pairs.size(); ++i) {
        Pair& pair = *pairs[i];
        if (!pair.a) continue;
        bool touches = std::exchange(pair.hasBegun, false) || pair.parts > 0;
        Tell(pair, !touches ? Ends : pair.told[0] ? Stays : Begins);
    }
    size_t kept = 0;
    // Moves the living pairs forward in their order: of A, B and C with B ended, C takes the
    // second place and B goes to `spare`. This waits until the loop is over, so that no pair is
    // recycled while its calls still run.
    for (auto& pair : pairs) {
        if (!pair->a)
            spare.push_back(std::move(pair));
        else if (&pairs[kept++] != &pair)
            pairs[kept - 1] = std::move(pair);
    }
    pairs.resize(kept);
    // Comes last, because TellSide compares it with the step of the points.
    ++step;
}

void Pairs::End(Presence& presence) {
    // Walks a copy, since Unlink shortens the list. A call may also have ended a later pair, whose
    // `a` is then none.
    for (Pair* pair : std::vector<Pair*>(presence.pairs))
        if (pair->a) Tell(*pair, Ends);
}

// ---- who never meets ----

void Pairs::Ignore(const Collider& a, const Collider& b, bool on) {
    uint64_t key = KeyOf(Simulation::NumberOf(a), Simulation::NumberOf(b));
    if (on)
        ignored.insert(key);
    else
        ignored.erase(key);
    Simulation::Refilter(
        [&](const Presence& presence) { return presence.collider == &a || presence.collider == &b; });
}

void Pairs::ForgetIgnored(const Collider& collider) {
    uint64_t number = Simulation::NumberOf(collider);
    std::erase_if(ignored, [&](uint64_t key) { return key >> 32 == number || uint32_t(key) == number; });
}

bool Pairs::DoLayersMeet(int a, int b) { return !(apart[size_t(a) % Layers::most] >> b & 1); }

void Pairs::SetLayersMeet(int a, int b, bool on) {
    if (a < 0 || b < 0 || a >= Layers::most || b >= Layers::most)
        throw std::out_of_range(Text("no layers ", a, " and ", b));
    if (DoLayersMeet(a, b) == on) return;
    // Flips one bit in each row: for layers 2 and 5, bit 5 of row 2 and bit 2 of row 5. This is
    // right only because the state is known to differ here. A layer with itself has a single bit,
    // and a second flip would undo the first.
    apart[size_t(a)] ^= 1u << b;
    if (a != b) apart[size_t(b)] ^= 1u << a;
    Simulation::Refilter(
        [&](const Presence& presence) { return presence.layer == a || presence.layer == b; });
}

void Pairs::Reset() {
    apart = {};
    ignored.clear();
}

} // namespace Engine
