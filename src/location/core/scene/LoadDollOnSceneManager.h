#pragma once

#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

/// The points where dolls appear: the children of its object.
class DollsCreationPositionHolder : public Component {
public:
    /// Whether there are any, used or not.
    bool IsHasPositions() const { return !object->Children().empty(); }
    /// The first that nobody has had yet; when all are used, anywhere in the club.
    Vec3 GetFreePosition();
    /// Beside the point that is nearest.
    Vec3 GetNearPosition(Vec3 to) const;

private:
    size_t used = 0;
};

/// Remembers which dolls are in the club. It saves at every change, so that a killed game loses nothing.
class LoadDollOnSceneManager : public Component {
public:
    /// First those that the player made, then masters, each at a free point.
    void Load();
    /// By itself at each change, while it is enabled.
    void Save();

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    Ref<ModifiedCharactersFactory> modifiedCharactersFactory;
    Ref<DollsCreationPositionHolder> dollsCreationPositionHolder;
    bool isLoaded = false; ///< before that it would save an empty club
    FIELDS(modifiedCharactersFactory, dollsCreationPositionHolder)
};

} // namespace Location
