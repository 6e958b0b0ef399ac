namespace Location::DrawClub {
void RegisterStart();
} // namespace Location::DrawClub

/// One line for each feature.
void RegisterClubsDanceDrawDraw() {
    using namespace Location::DrawClub;
    RegisterStart();
}
