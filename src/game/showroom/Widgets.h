#pragma once

#include "engine/draw/Line.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/curves/CubicBezierSpline.h"
#include "foundation/missions/MissionBase.h"
#include "foundation/pictures/PrintScreenSaverController.h"
#include "foundation/widgets/AskPanel.h"
#include "foundation/widgets/SelectableButton.h"
#include "foundation/widgets/drags/DragObjectController.h"
#include "foundation/widgets/drags/ItemDropHandler.h"
#include "game/showroom/Mannequin.h"

/// What the second showroom adds to the game's widgets to show them at work.
namespace Showroom {

/// A doll that eats what is dropped on her.
class HungryDoll : public DropObjectController {
public:
    std::string eats = "eating_icecream", enjoys = "joy_1", waits = "idle_1";
    float growing = 4; ///< s until the food is there again
    int master = 0;    ///< whom she looks like
    Event<> onEaten;

    FIELDS(eats, enjoys, waits, growing, master, onEaten)

protected:
    void OnStarted() override;
    void OnDropAction(Object& food) override;

private:
    Steps GrowAgain(Ref<Object> food);
};

/// An animal that looks out of its hat until somebody taps it.
class Peekaboo : public Additions::Missions::MissionBase {
public:
    float height = 1; ///< by which it comes up
    Event<> onFound;

    void Find();
    FIELDS(height, onFound)

protected:
    void Mission() override;

private:
    std::optional<float> hidden; ///< its height while it hides
    bool isFound = false;
};

/// Shows a curve as a line.
class CurveLine : public Component {
public:
    Ref<CubicBezierSpline> curve;
    FIELDS(curve)

protected:
    void OnStarted() override;
};

/// Shows the last photo, also after the next start of the game.
class PhotoFrame : public Component {
public:
    Ref<PrintScreenSaverController> photographer;
    void TakePhoto();
    FIELDS(photographer)

protected:
    void OnStarted() override;
};

/// Asks before it tells others.
class CarefulButton : public Component {
public:
    Ref<RurerEdar::MusicVideo::AskPanel> panel;
    std::string question;
    Event<> onYes;

    void Ask();
    FIELDS(panel, question, onYes)
};

/// One of several colours for a picture.
class ColorChoice : public Game::Scripts::Common::SelectableButton {
public:
    Ref<Engine::SpriteRenderer> target;
    Color color;
    FIELDS(target, color)

protected:
    void OnClick() override { target->color = color; }
};

/// Keeps what is dragged out of the list and let go here.
class StickerSheet : public ItemDropHandler {
public:
    int most = 8;
    void OnDrop(Engine::PointerEvent& event) override;
    FIELDS(most)
};

/// Pays some diamonds for each tap.
class Treasure : public Component {
public:
    int diamonds = 3;
    void Pay();
    FIELDS(diamonds)
};

} // namespace Showroom
