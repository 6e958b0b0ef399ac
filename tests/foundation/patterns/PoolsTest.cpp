#include "Play.h"
#include "foundation/spare/patterns/EntityHolder.h"
#include "foundation/spare/patterns/GenericPool.h"
#include "foundation/spare/patterns/Pool.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Additions::Pool;
using CustomComponents::PoolObjectState;
using testing::ElementsAre;

namespace {

struct Bubble : ComponentPoolObject {
    void Push() override;
};
struct Bubbles : TransformPool<Bubbles, Bubble> {};
void Bubble::Push() { Bubbles::Instance().Push(*this); }
struct Rack : EntityHolder<Transform> {};

COMPONENT(Bubble, ComponentPoolObject)
COMPONENT(Rack, EntityHolder<Transform>)

struct Pools : testing::Test {
    Play game{(RegisterBubble(), RegisterRack(), R"({
        "Red": { "Bubble": { "preloadCount": 3 } }, "Blue": { "Bubble": {} }, "Tub": { "at": [5, 0] },
        "Rack": { "Rack": { "entities": ["A", "B"] }, "children": { "A": {}, "B": {} } } })")};
    Ref<Bubble> red = &game.Get<Bubble>("Red"), blue = &game.Get<Bubble>("Blue");
    Bubbles& bubbles = Bubbles::Instance();

    size_t Idle() const { return bubbles.object->Children().size(); }
    static void Hide(Bubble& it) { it.object->SetActive(false); }
    static std::vector<int> Kinds(auto&& copies) {
        std::vector<int> kinds;
        for (const Ref<Bubble>& it : copies) kinds.push_back(it->PreloadCount());
        return kinds;
    }
};

} // namespace

TEST_F(Pools, CopiesAreMadeInAdvanceAndMoreOnlyIfAllowed) {
    CustomComponents::Pool<Bubble> pool;
    EXPECT_FALSE(pool.GetObject(PoolObjectState::All));
    pool.InstantiateObjects({red, blue}, 1, Hide);
    auto free = pool.GetObjects(PoolObjectState::NotActive);
    EXPECT_THAT(Kinds(free), ElementsAre(3, 10));
    EXPECT_FALSE(pool.GetObject(PoolObjectState::Active));

    while (Ref<Bubble> it = pool.GetObject(PoolObjectState::NotActive)) it->OnPop();
    EXPECT_THAT(Kinds(free), ElementsAre());
    pool.SetAutoCreation(true).GetObject(PoolObjectState::NotActive)->OnPop();
    EXPECT_THAT(Kinds(pool.GetObjects(PoolObjectState::Active)), ElementsAre(3, 10, 10));
    EXPECT_THAT(Kinds(pool.GetObjects(PoolObjectState::NotActive)), ElementsAre(3, 10));

    DestroyNow(pool.GetObject(PoolObjectState::All)->object);
    EXPECT_THAT(Kinds(pool.GetObjects(PoolObjectState::All)), ElementsAre(10, 10, 3, 10));
}

TEST_F(Pools, ANewCopyThatIsInUseIsNotGiven) {
    CustomComponents::Pool<Bubble> pool(red, 0);
    EXPECT_FALSE(pool.SetAutoCreation(true).GetObject(PoolObjectState::NotActive));
    pool.SetActiveObjectCondition([](const Bubble& it) { return it.object->tag == "Taken"; });
    pool.GetObject(PoolObjectState::NotActive)->object->tag = "Taken";
    EXPECT_THAT(Kinds(pool.GetObjects(PoolObjectState::NotActive)), ElementsAre(3)); // there was no list
    EXPECT_THAT(Kinds(pool.GetObjects(PoolObjectState::All)), ElementsAre(3, 3));
}

TEST_F(Pools, PreloadFillsUpToItsTarget) {
    for (const auto& [target, idle] : {std::pair{0, 3u}, {0, 3u}, {2, 3u}, {5, 5u}}) {
        bubbles.Preload(red, target);
        EXPECT_EQ(Idle(), idle);
    }
    EXPECT_FALSE(bubbles.object->Children()[0]->IsActive());
    EXPECT_TRUE(red->object->IsActive());
    const int warnings = Log::Counted().warnings;
    bubbles.Preload(nullptr);
    EXPECT_EQ(Log::Counted().warnings, warnings + 1);
}

TEST_F(Pools, ACopyComesBackToItsOwnTemplateOnce) {
    const Ref<Bubble> first = bubbles.Pop(red, &game["Tub"]), second = bubbles.Pop(red);
    EXPECT_TRUE(first->object->IsShown() && first->object->IsBelow(game["Tub"]));
    EXPECT_EQ(first->transform->Position(), Vec3());
    second->Push();
    first->Push();
    first->Push();
    EXPECT_FALSE(first->object->IsActive());
    EXPECT_EQ(bubbles.Pop(blue)->PreloadCount(), 10);
    EXPECT_EQ(bubbles.Pop(red), second);
    EXPECT_EQ(bubbles.Pop(red), first);
    EXPECT_EQ(Idle(), 0u);
    EXPECT_NE(bubbles.Pop(red), first);

    first->Push();
    DestroyNow(first->object);
    EXPECT_TRUE(bubbles.Pop(red));
}

TEST(PushOverLifetime, EachOutingHasItsWholeTime) {
    RegisterBubble();
    Play game(R"({ "Red": { "active": false, "Bubble": {}, "PushOverLifetimeComponent": { "lifeTime": 1 } },
                   "Stone": { "active": false, "PushOverLifetimeComponent": {} } })");
    const Ref<Bubble> red = &game.Get<Bubble>("Red"), bubble = Bubbles::Instance().Pop(red);
    game.Run(0.6);
    bubble->Push();
    ASSERT_EQ(Bubbles::Instance().Pop(red), bubble);
    game.Run(0.9);
    EXPECT_TRUE(bubble->object->IsActive());
    game.Run(0.2);
    EXPECT_FALSE(bubble->object->IsActive());

    Bubbles::Instance().Pop(red)->Get<PushOverLifetimeComponent>()->SetEnabled(false);
    game.Run(2);
    EXPECT_TRUE(bubble->object->IsActive());

    EXPECT_EQ(Log::Counted().errors, 0);
    game["Stone"].SetActive(true);
    EXPECT_EQ(Log::Counted().errors, 1);
}

TEST_F(Pools, AHolderGoesRoundWhateverComesBack) {
    Rack& rack = game.Get<Rack>("Rack");
    const Ref<Transform> a = rack.Pop();
    EXPECT_FALSE(a->object->Parent());
    rack.Push(*a);
    EXPECT_TRUE(!a->object->IsActive() && a->object->IsBelow(*rack.object));
    EXPECT_EQ(rack.Pop()->object->name, "B");
    EXPECT_EQ(rack.Pop(), a);
    EXPECT_TRUE(a->object->IsShown());
    EXPECT_THROW(Object::New<Rack>("Empty")->Pop(), std::logic_error);
}
