namespace Location::SportClub {
void RegisterPhysicsProps();
void RegisterGym();
} // namespace Location::SportClub

/// One line for each feature.
void RegisterClubsSportWaterSport() {
    using namespace Location::SportClub;
    RegisterPhysicsProps();
    RegisterGym();
}
