namespace Location::RurerEdar {
void RegisterStart();
} // namespace Location::RurerEdar

/// One line for each feature.
void RegisterClubsDanceDrawDance() {
    using namespace Location::RurerEdar;
    RegisterStart();
}
