#pragma once

#include "engine/draw/Animator.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "foundation/widgets/OneWish.h"

namespace Game::SportClub::Hoops::Scripts {

/// The button of one colour.
class InputButton : public Component {
public:
    int ID = 0;         ///< of its colour
    Event<int> OnClick; ///< with `ID`

    void Initialize(int id, Color to);
    Color GetColor() const { return color; }
    /// It shrinks away, and comes back in that colour. Until then it takes no tap.
    void SetColor(Color to);
    /// It shakes: the next hoop has another colour.
    void Refuse() { Get<Engine::Animator>()->Play("Refuse"); }

protected:
    void OnCreated() override;

private:
    Ref<Engine::Image> colorImage;
    Color color;
    ::Game::Scripts::Components::OneWish wish;
    Engine::Tween changing;
    FIELDS(colorImage)
};

} // namespace Game::SportClub::Hoops::Scripts
