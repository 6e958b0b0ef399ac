namespace Location::WaterClub {
void RegisterStart();
void RegisterBank();
void RegisterLagoon();
void RegisterBalloons();
void RegisterSprays();
void RegisterPools();
void RegisterSlides();
void RegisterShop();
void RegisterRiver();
void RegisterFloats();
void RegisterCourts();
} // namespace Location::WaterClub

/// One line for each feature.
void RegisterClubsSportWaterWater() {
    using namespace Location::WaterClub;
    RegisterStart();
    RegisterBank();
    RegisterLagoon();
    RegisterBalloons();
    RegisterSprays();
    RegisterPools();
    RegisterSlides();
    RegisterShop();
    RegisterRiver();
    RegisterFloats();
    RegisterCourts();
}
