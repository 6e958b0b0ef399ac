namespace Location::DrawClub {
void RegisterEasel();
void RegisterPaint();
void RegisterPlaces();
void RegisterStart();
void RegisterBottles();
void RegisterPuzzles();
} // namespace Location::DrawClub

/// One line for each feature.
void RegisterClubsDanceDrawDraw() {
    using namespace Location::DrawClub;
    RegisterEasel();
    RegisterPaint();
    RegisterPlaces();
    RegisterStart();
    RegisterBottles();
    RegisterPuzzles();
}
