namespace Location::SportClub {
void RegisterPhysicsProps();
} // namespace Location::SportClub

/// One line for each feature.
void RegisterClubsSportWaterSport() {
    using namespace Location::SportClub;
    RegisterPhysicsProps();
}
