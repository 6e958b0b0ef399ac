/*
 * Puts both clubs through the same check that wishes never run dry, with three afternoons for
 * each, one of which uses another kind of care.
 */
#include "WishingHour.h"

#include "clubs/dance_draw/dance/Wishes.h"
#include "clubs/dance_draw/draw/Wishes.h"

namespace Location {
namespace {

const Afternoon afternoons[] = {
    {LocationType::DANCE_CLUB, 3, RurerEdar::Fulfil},
    {LocationType::DANCE_CLUB, 8, RurerEdar::Fulfil},
    {LocationType::DANCE_CLUB, 3, RurerEdar::Fulfil, Care::HandsThings},
    {LocationType::DRAW_CLUB, 3, DrawClub::Fulfil},
    {LocationType::DRAW_CLUB, 8, DrawClub::Fulfil},
    {LocationType::DRAW_CLUB, 3, DrawClub::Fulfil, Care::HandsThings},
};

class Wishes : public testing::TestWithParam<Afternoon> {};

TEST_P(Wishes, NeverRunDry) { ExpectWishesNeverRunDry(GetParam()); }

// GoogleTest needs a different name for each row, so NameOf has to tell apart rows that differ
// only in their number or care.
INSTANTIATE_TEST_SUITE_P(Of, Wishes, testing::ValuesIn(afternoons),
                         [](const auto& row) { return NameOf(row.param); });

} // namespace
} // namespace Location
