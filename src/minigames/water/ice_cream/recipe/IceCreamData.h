#pragma once

#include "engine/draw/Sprite.h"

namespace IceCream {

/// The steps in which an ice cream is built.
enum class AssemblyState { CORN_STATE, BALLS_STATE, TOPPING_STATE, SPRINKLE_STATE, FINISH_STATE };
enum class AssemblyPart { CORN, BALL1, BALL2, BALL3, BALL4, TOPPING, SPRINKLE };

/// One cone, flavour, syrup or sprinkle; they stand in content/settings/IceCream.
class AssemblyPartData : public SettingsAsset {
public:
    AssemblyState stateType = AssemblyState::CORN_STATE;
    AssemblyPart partType = AssemblyPart::CORN;
    int id = 0; ///< what recipes are compared by; 0 is a part that was never set
    Ref<Engine::Sprite> sprite;

    void Initialize(AssemblyState state, AssemblyPart part, int newId, Ref<Engine::Sprite> picture);

    FIELDS(stateType, partType, id, sprite)
};

/// A recipe of six parts.
class IceCreamData {
public:
    using Part = Ref<AssemblyPartData>;

    /// Makes all six unset; before that there are none.
    void Initialize();
    void SetData(Part ball1, Part ball2, Part ball3, Part corn, Part topping, Part sprinkle);
    /// A cone, a topping or a sprinkle; balls change nothing.
    void SetData(const Part& partData);
    /// Indices other than 0 to 2 change nothing.
    void SetBallsData(const Part& data, int indexBall);
    /// How many of the six are the same, balls slot by slot. 0 without another recipe.
    int Compare(const IceCreamData* rightSide) const;
    /// In the order in which they are put together.
    std::array<Part, 6> All() const {
        return {cornData, balls[0], balls[1], balls[2], toppingData, sprinklelData};
    }

    const Part& Ball1Data() const { return balls[0]; }
    const Part& Ball2Data() const { return balls[1]; }
    const Part& Ball3Data() const { return balls[2]; }
    const Part& CornData() const { return cornData; }
    const Part& ToppingData() const { return toppingData; }
    const Part& SprinklelData() const { return sprinklelData; }

private:
    std::array<Part, 3> balls;
    Part cornData, toppingData, sprinklelData;
};

} // namespace IceCream
