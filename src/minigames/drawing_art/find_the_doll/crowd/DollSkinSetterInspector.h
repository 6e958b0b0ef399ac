#pragma once

#include "minigames/drawing_art/find_the_doll/crowd/DollSkinData.h"
#include "minigames/drawing_art/find_the_doll/doll/DollController.h"
#include "minigames/drawing_art/find_the_doll/task/DollColliderHandler.h"

namespace ArtClub::FindTheDoll {

/// Makes the crowd. The dolls of each crowd are numbered from 0; whatever makes one returns its first doll.
class DollSkinSetterInspector : public Component {
public:
    Event<Looks> AfterEquip; ///< for each doll, with her head

    Ref<Transform> Init() { return CreateRandomDolls(countSpawnDolls); }
    Ref<Transform> CreateRandomDolls(int count);
    /// One doll on each place of the lesson.
    Ref<Transform> TutorialInit();
    void RemoveDolls();
    void Cheer();
    Looks HeadSkin(const CharacterSkin& skin) const;
    /// Who is still to be found.
    std::vector<Ref<DollController>> Sought() const;
    int DollsCount() const { return countSpawnDolls; }

private:
    void CreateDoll(int id, Vec3 at);
    Ref<Transform> HandOverCrowd();

    Ref<DollSkinData> dollSkinData;
    Ref<DollController> dollTemplate;
    Ref<Object> parent;
    int countSpawnDolls = 5;
    Ref<DollColliderHandler> clickHandler;
    std::vector<Slot> slotsForHead;
    std::vector<Ref<Transform>> position; ///< the lesson's places
    Ref<StayPoints> stayPoints;
    std::vector<Ref<DollController>> dolls;
    FIELDS(dollSkinData, dollTemplate, parent, countSpawnDolls, clickHandler, slotsForHead, position,
           stayPoints)
};

} // namespace ArtClub::FindTheDoll
