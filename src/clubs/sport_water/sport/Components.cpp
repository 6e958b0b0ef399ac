namespace Location::SportClub {
void RegisterLesson();
void RegisterPhysicsProps();
void RegisterGym();
void RegisterTrampolines();
void RegisterBasketball();
void RegisterSkating();
void RegisterBowling();
void RegisterTableTennis();
void RegisterBallMachine();
void RegisterFootball();
void RegisterRugby();
void RegisterPlayables();
} // namespace Location::SportClub

/// One line for each feature.
void RegisterClubsSportWaterSport() {
    using namespace Location::SportClub;
    RegisterLesson();
    RegisterPhysicsProps();
    RegisterGym();
    RegisterTrampolines();
    RegisterBasketball();
    RegisterSkating();
    RegisterBowling();
    RegisterTableTennis();
    RegisterBallMachine();
    RegisterFootball();
    RegisterRugby();
    RegisterPlayables();
}
