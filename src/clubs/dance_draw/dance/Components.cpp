namespace Location::RurerEdar {
void RegisterStart();
void RegisterBattle();
void RegisterLights();
void RegisterSmoke();
} // namespace Location::RurerEdar

/// One line for each feature.
void RegisterClubsDanceDrawDance() {
    using namespace Location::RurerEdar;
    RegisterStart();
    RegisterBattle();
    RegisterLights();
    RegisterSmoke();
}
