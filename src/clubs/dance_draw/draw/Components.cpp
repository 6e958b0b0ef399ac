namespace Location::DrawClub {
void RegisterCraft();
void RegisterEasel();
void RegisterLines();
void RegisterGadgets();
void RegisterJuicer();
void RegisterPaint();
void RegisterPlaces();
void RegisterPrinter();
void RegisterSpray();
void RegisterStart();
void RegisterBottles();
void RegisterPuzzles();
void RegisterTaxi();
void RegisterShredder();
void RegisterWall();
} // namespace Location::DrawClub

/// One line for each feature.
void RegisterClubsDanceDrawDraw() {
    using namespace Location::DrawClub;
    RegisterCraft();
    RegisterEasel();
    RegisterLines();
    RegisterGadgets();
    RegisterJuicer();
    RegisterPaint();
    RegisterPlaces();
    RegisterPrinter();
    RegisterSpray();
    RegisterStart();
    RegisterBottles();
    RegisterPuzzles();
    RegisterTaxi();
    RegisterShredder();
    RegisterWall();
}
