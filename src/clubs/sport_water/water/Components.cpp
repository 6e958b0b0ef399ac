namespace Location::WaterClub {
void RegisterStart();
void RegisterBank();
} // namespace Location::WaterClub

/// One line for each feature.
void RegisterClubsSportWaterWater() {
    using namespace Location::WaterClub;
    RegisterStart();
    RegisterBank();
}
