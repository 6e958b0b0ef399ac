namespace Location::DrawClub {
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
} // namespace Location::DrawClub

/// One line for each feature.
void RegisterClubsDanceDrawDraw() {
    using namespace Location::DrawClub;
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
}
