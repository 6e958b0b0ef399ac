namespace Location::RurerEdar {
void RegisterPerformances();
void RegisterRecords();
void RegisterSoundWall();
void RegisterBar();
void RegisterLounge();
void RegisterPhoto();
void RegisterStart();
void RegisterBattle();
void RegisterLights();
void RegisterSmoke();
void RegisterBand();
void RegisterDressing();
} // namespace Location::RurerEdar

/// One line for each feature.
void RegisterClubsDanceDrawDance() {
    using namespace Location::RurerEdar;
    RegisterPerformances();
    RegisterRecords();
    RegisterSoundWall();
    RegisterBar();
    RegisterLounge();
    RegisterPhoto();
    RegisterStart();
    RegisterBattle();
    RegisterLights();
    RegisterSmoke();
    RegisterBand();
    RegisterDressing();
}
