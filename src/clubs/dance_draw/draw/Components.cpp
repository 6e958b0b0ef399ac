namespace Location::DrawClub {
void RegisterEasel();
void RegisterLines();
void RegisterPaint();
void RegisterPlaces();
void RegisterPrinter();
void RegisterSpray();
void RegisterStart();
void RegisterBottles();
void RegisterPuzzles();
} // namespace Location::DrawClub

/// One line for each feature.
void RegisterClubsDanceDrawDraw() {
    using namespace Location::DrawClub;
    RegisterEasel();
    RegisterLines();
    RegisterPaint();
    RegisterPlaces();
    RegisterPrinter();
    RegisterSpray();
    RegisterStart();
    RegisterBottles();
    RegisterPuzzles();
}
