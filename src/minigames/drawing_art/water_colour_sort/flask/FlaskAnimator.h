#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "minigames/drawing_art/water_colour_sort/flask/FlaskModel.h"

namespace Game::DrawClub::WaterColorSort {

/// Shows a pour: the flask tilts, its layers drain, and those of the other one rise. A layer is shown by its
/// height, and turns about its foot on the lower wall, so that it stays level.
class FlaskAnimator : public Component {
public:
    /// Shows as many layers as there are liquids, at once, and the cork on a flask that is done.
    void UpdateState();
    /// The models have changed already. `done` is called when the flask is upright again.
    void PourOut(bool toLeft, int number, Ref<FlaskAnimator> target, Callback<> done);
    /// Lets the layers rise that the model has got since.
    void PourIn();
    /// Shakes its head, so to say: it can't be lifted, or nothing can be poured into it now.
    void Refuse();
    /// Puts the layers' feet on the wall over which it pours.
    void CheckLiquidsPosition(bool toLeft);

private:
    Steps Pouring(bool toLeft, int number, Ref<FlaskAnimator> target, Callback<> done);
    std::vector<Ref<Transform>> ShownLayers() const;
    void Celebrate();

    Ref<Transform> flaskTransform;       ///< what tilts
    std::vector<Ref<Transform>> liquids; ///< the layers, from the bottom up
    float duration = 1;                  ///< s to tilt, and again to come back
    float angle = 60;                    ///< degrees
    float pourInDuration = 0.5f;         ///< s for all layers of one pour
    Ref<Engine::SpriteRenderer> leftLiquidDrop, rightLiquidDrop;
    Ref<FlaskModel> flaskModel;
    Ref<Engine::Particles> filledParticle;
    Ref<Object> cork; ///< pops in when it is shown: this flask is done
    std::vector<std::string> correctSounds{"variduv_16", "variduv_17", "variduv_20", "variduv_21"};
    FIELDS(flaskTransform, liquids, duration, angle, pourInDuration, leftLiquidDrop, rightLiquidDrop,
           flaskModel, filledParticle, cork, correctSounds)

    Engine::Tween refusing;
};

} // namespace Game::DrawClub::WaterColorSort
