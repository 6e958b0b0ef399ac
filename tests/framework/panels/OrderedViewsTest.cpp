#include "framework/spare/panels/OrderedSceneObject.h"

#include "framework/Witness.h"
#include "framework/platform/AdsInterop.h"

namespace KOZ {

namespace {

struct View : Component, IOrderedView {
    std::string told; ///< '+' seen, '-' hidden
    bool fails = false;
    void OnVisibilityChanged(bool visible) override {
        told += visible ? '+' : '-';
        if (fails) throw std::runtime_error("no");
    }
    void OnDestroyed() override { OrderedViewsManager::RemoveView(this); }
};

struct OrderedViews : testing::Test {
    Engine::Play game;
    LogLines log;
    Ref<View> a = Object::New<View>("A"), b = Object::New<View>("B"), c = Object::New<View>("C");

    /// What each was told since the last call.
    std::string Told() {
        return Text(std::exchange(a->told, ""), " ", std::exchange(b->told, ""), " ",
                    std::exchange(c->told, ""));
    }
};

} // namespace

TEST_F(OrderedViews, OnlyTheHighestAreSeen) {
    OrderedViewsManager::AddView(a.Get());
    OrderedViewsManager::AddView(b.Get());
    EXPECT_EQ(Told(), "+- + ");
    OrderedViewsManager::AddView(c.Get(), -100);
    EXPECT_EQ(Told(), "  -");
    OrderedViewsManager::RemoveView(b.Get());
    EXPECT_EQ(Told(), "+  ");
}

TEST_F(OrderedViews, EqualOnesAreSeenTogetherAndOneMayMoveUp) {
    OrderedViewsManager::AddView(a.Get(), 5);
    OrderedViewsManager::AddView(b.Get(), 5);
    OrderedViewsManager::AddView(c.Get(), 3);
    EXPECT_EQ(Told(), "+ + -");
    OrderedViewsManager::AddView(a.Get()); // has the highest order already
    EXPECT_EQ(Told(), "  ");
    OrderedViewsManager::AddView(c.Get());
    EXPECT_EQ(Told(), "- - +");
    EXPECT_EQ(OrderedViewsManager::GetNextOrder(), 7);
}

TEST_F(OrderedViews, AnAdHidesAll) {
    OrderedViewsManager::AddView(a.Get());
    AdsInterop::SetFullscreenAdVisible(true);
    OrderedViewsManager::AddView(b.Get());
    EXPECT_FALSE(OrderedViewsManager::IsVisibilityAny());
    EXPECT_EQ(Told(), "+-  ");
    AdsInterop::SetFullscreenAdVisible(false);
    EXPECT_EQ(Told(), " + ");
}

TEST_F(OrderedViews, OneThatFailsMakesRoom) {
    OrderedViewsManager::AddView(a.Get());
    b->fails = true;
    OrderedViewsManager::AddView(b.Get());
    EXPECT_EQ(Told(), "+ + ");
    EXPECT_TRUE(OrderedViewsManager::IsVisibilityAny());
    OrderedViewsManager::RemoveView(b.Get());
    EXPECT_EQ(OrderedViewsManager::GetNextOrder(), 2);
    EXPECT_TRUE(log.Has(Log::Type::Exception, "Ordered View"));
}

TEST_F(OrderedViews, OneThatForgotToLeaveMakesRoom) {
    struct Forgetful : Component, IOrderedView {
        void OnVisibilityChanged(bool) override {}
    };
    OrderedViewsManager::AddView(a.Get());
    auto lost = Object::New<Forgetful>("Lost");
    OrderedViewsManager::AddView(lost.Get());
    Engine::DestroyNow(lost->object);
    OrderedViewsManager::RemoveView(c.Get());
    EXPECT_EQ(Told(), "+-+  ");
    EXPECT_TRUE(log.Has(Log::Type::Warning, "Ordered Views: The view with order 2 was removed from memory"));
}

TEST_F(OrderedViews, ObjectsOfTheSceneTakeTurns) {
    Ref<Object> low = Object::New("Low"), high = Object::New("High");
    low->Add<OrderedSceneObject>();
    high->Add<OrderedSceneObject>();
    EXPECT_FALSE(low->IsActive());
    high->SetActive(false);
    EXPECT_TRUE(low->IsActive());
    high->SetActive(true);
    EXPECT_FALSE(low->IsActive());
    Engine::DestroyNow(high);
    EXPECT_TRUE(low->IsActive());
}

TEST_F(OrderedViews, CanBeWalkedFromEitherEnd) {
    EXPECT_FALSE(OrderedViewsManager::TopNode());
    OrderedViewsManager::AddView(a.Get(), 5);
    OrderedViewsManager::AddView(b.Get(), 5);
    OrderedViewsManager::AddView(c.Get(), 1);
    std::string down, up;
    for (auto* node = OrderedViewsManager::TopNode(); node; node = node->Down())
        down += Text(node->order, node->visible ? '+' : '-');
    for (auto* node = OrderedViewsManager::LowestNode(); node; node = node->Up())
        up += dynamic_cast<View&>(*node->value).object->name;
    EXPECT_EQ(down, "5+5+1-");
    EXPECT_EQ(up, "CAB");
}

} // namespace KOZ
