#include "framework/services/AgentObject.h"

#include "OwnContent.h"
#include "engine/ui/Canvas.h"
#include "framework/Witness.h"
#include "framework/spare/services/CanvasBlocker.h"

namespace KOZ {

namespace {

struct Lamp : AgentObject<Lamp> {};

} // namespace

TEST(ServiceContainer, OutlivesScenesWithAllOnIt) {
    Engine::Play game;
    Ref<Object> container = &ServiceContainer::Container(), canvas = ServiceContainer::Canvas().object;
    Lamp::CheckAgent();
    Lamp::CheckAgent();
    Ref<Lamp> lamp = Lamp::Instance();
    Engine::Scene::FromText("Next", "{}");
    game.Frame();
    EXPECT_EQ(container, &ServiceContainer::Container());
    EXPECT_EQ(canvas, ServiceContainer::Canvas().object);
    EXPECT_EQ(lamp, Lamp::Instance());
    EXPECT_EQ(container->GetAll<Lamp>().size(), 1u);
    EXPECT_EQ(canvas->Get<Engine::Canvas>()->Order(), 32766);
}

TEST(ServiceContainer, IsMadeAnewForTheNextGame) {
    {
        Engine::Play game;
        Lamp::CheckAgent();
    }
    Engine::Play game;
    EXPECT_FALSE(Lamp::Instance());
    Lamp::CheckAgent();
    EXPECT_TRUE(Lamp::Instance());
}

TEST(AgentObject, ASecondOneDisappears) {
    Engine::Play game;
    Ref<Lamp> first = Object::New<Lamp>("Lamp");
    Ref<Lamp> second = Object::New<Lamp>("Second");
    EXPECT_FALSE(second->IsShown());
    game.Frame();
    EXPECT_FALSE(second);
    EXPECT_TRUE(game["Second"].IsShown()) << "others may share its object";
    EXPECT_EQ(Lamp::Instance(), first);
    Engine::DestroyNow(first);
    EXPECT_FALSE(Lamp::Instance());
}

TEST(AgentObject, ComesFromATemplateBeneathTheOthers) {
    OwnContent content{
        {"templates/Shade.json", R"({ "Shade": { "size": [10, 20], "at": [3, 4], "Image": {} } })"}};
    Engine::Play game;
    LogLines log;
    EXPECT_FALSE(Lamp::CheckUIAgent("Nowhere"));
    EXPECT_TRUE(log.Has(Log::Type::Warning,
                        "KOZ::(anonymous namespace)::Lamp: no template was found at \"Nowhere\""));

    Ref<Object> original = Resources::Load<Object>("Shade");
    Ref<Object> above = ServiceContainer::InstantiateUI(*original);
    Ref<Object> beneath = ServiceContainer::InstantiateUI(*original, true);
    EXPECT_EQ(beneath->SiblingIndex(), 0);
    EXPECT_EQ(above->SiblingIndex(), 1);
    EXPECT_EQ(beneath->Get<Engine::Rectangle>()->AnchoredPosition(), Vec2(3, 4));
}

TEST(ServiceContainer, IsNotDestroyedWithAService) {
    Engine::Play game;
    LogLines log;
    Lamp::CheckAgent();
    const Ref<Object> other = Object::New("Other");
    Lamp::Destroy(Lamp::Instance()->object);
    Lamp::Destroy(other.Get());
    game.Frame();
    EXPECT_TRUE(Lamp::Instance());
    EXPECT_FALSE(other);
    EXPECT_TRUE(log.Has(Log::Type::Error, "It is impossible to destroy a service container!"));
}

TEST(CanvasBlocker, TellsWhenItComesIsTappedAndGoes) {
    std::string story;
    Connections links;
    CanvasBlocker::OnCanvasLocked.Add(&links, [&](bool locked) { story += locked ? "locked " : "free"; });
    CanvasBlocker::OnClick.Add(&links, [&] { story += "tap "; });
    Engine::Play game(R"({ "Cover": { "Canvas": {}, "Image": {}, "CanvasBlocker": {} } })");
    game.Tap("Cover");
    game["Cover"].SetActive(false);
    EXPECT_EQ(story, "locked tap free");
}

} // namespace KOZ
