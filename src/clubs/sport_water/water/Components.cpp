namespace Location::WaterClub {
void RegisterStart();
void RegisterBank();
void RegisterSprays();
void RegisterPools();
void RegisterRiver();
void RegisterFloats();
} // namespace Location::WaterClub

/// One line for each feature.
void RegisterClubsSportWaterWater() {
    using namespace Location::WaterClub;
    RegisterStart();
    RegisterBank();
    RegisterSprays();
    RegisterPools();
    RegisterRiver();
    RegisterFloats();
}
