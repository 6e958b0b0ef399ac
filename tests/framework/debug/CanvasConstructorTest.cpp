#include "framework/debug/CanvasConstructor.h"

#include "framework/Witness.h"

namespace KOZ {

TEST(CanvasConstructor, BuildsAWindowThatCanBeUsed) {
    Engine::Play game(R"({ "Camera": { "Camera": {} } })");
    Witness& witness = *Object::New<Witness>("Witness");
    const CanvasConstructor window("Window",
                                   *CanvasConstructor::CreateSimpleCanvas().Get<Engine::Rectangle>());
    Object& content = *CanvasConstructor::AddRectView(*window.baseObject, 2000).object;
    Engine::Label& title = CanvasConstructor::AddText("Dolls", content, 100, 50);
    Object& row = CanvasConstructor::AddHorizontal(content, 100, 300);
    auto& button = CanvasConstructor::AddButton(row, "Ring", {&witness, &Witness::Hear});
    auto& toggle = CanvasConstructor::AddToggle(row, "Lights", true, {&witness, &Witness::HearFlag});
    auto& field = CanvasConstructor::AddInputField(row);
    game.Run(2.1);
    const auto height = [&] { return title.GetRectangle().WorldCorners()[1].y / 720 * 700; }; // of 700 units
    EXPECT_NEAR(height(), 650, 0.5f);
    EXPECT_EQ(toggle.background->GetRectangle().GetAnchors().max.x, 0.5f);

    game.Tap(*button.object);
    game.Tap(*toggle.object);
    game.Tap(*field.object);
    EXPECT_EQ(witness.heard, (std::vector<std::string>{"call", "off"}));
    EXPECT_EQ(toggle.background->GetRectangle().GetAnchors().min.x, 0.5f);
    EXPECT_TRUE(field.IsEdited());
    field.SetText("<b>");
    game.Frame();
    EXPECT_EQ(field.label->Layout().Letters().size(), 3u);

    game.Drag({300, 50}, {500, 250});
    EXPECT_GT(height(), 750);
    EXPECT_NEAR(title.transform->Position().x, 640, 0.5f);
}

} // namespace KOZ
