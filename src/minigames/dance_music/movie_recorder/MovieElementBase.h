#pragma once

#include "engine/input/Gestures.h"
#include "engine/tween/Tween.h"
#include "minigames/dance_music/movie_recorder/Clip.h"

namespace Game::MusicVideo::Base {

/// Something to film. One finger on its collider drags it, two turn and scale it; it reports each finished
/// change, and shows its changes once more whenever the recorder is toggled.
class MovieElementBase : public Component {
public:
    /// With the element's id.
    static Event<int, const ElementAction&> ActionPerformed;

    virtual void OnActionPerformed(const ElementAction& action);
    /// Notes where the next preview starts from.
    virtual void OnPerviousAction(const ElementAction& action) { previousAction.push_back(action); }
    /// Starts the preview, which ends at once when the element is taken hold of. The next one starts from
    /// where this one ends.
    virtual void ReturnToPreviousState();
    /// Moves, turns and scales it from its defaults to what it has reported since.
    void ShowFrameAnimation(float frameTime);

    // These report; only the turn is also done.
    void SetPosition(Vec3 position) { OnActionPerformed({ElementActionType::Position, position}); }
    void SetRotation(Vec3 angles);
    void SetScale(Vec3 scale) { OnActionPerformed({ElementActionType::Scale, scale}); }
    // The same for its defaults.
    void SetDefultPosition(Vec3 position) { OnPerviousAction({ElementActionType::Position, position}); }
    void SetDefaultRotation(Vec3 angles);
    void SetDefaultScale(Vec3 scale) { OnPerviousAction({ElementActionType::Scale, scale}); }

    FIELDS(id)

protected:
    void OnShown() override;
    void OnHidden() override;
    /// Does it to `part`, at once, and reports it.
    void Perform(const ElementAction& action, const Component& part);

private:
    void ListenToGestures();
    bool IsDragged(const Engine::Gesture& gesture) const;
    bool IsHeldByTwo(const Engine::Gesture& gesture) const;
    void Pinch(float pixels);
    void ReportActive();
    void TakeDefaults();
    void EndPreview();

    int id = 0;
    Vec3 initialPos;                            ///< from the element to the finger that holds it
    std::vector<ElementAction> previousAction;  ///< its defaults
    std::vector<ElementAction> performedAction; ///< since the last toggle
    std::vector<Engine::Tween> preview;
    Connections links;
};

} // namespace Game::MusicVideo::Base
