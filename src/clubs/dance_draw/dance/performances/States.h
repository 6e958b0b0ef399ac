#pragma once

namespace Location::RurerEdar {

/// Makes known what dolls do at the DJ's table and on the interview chair, and with their two things.
void AddPerformanceStates();

} // namespace Location::RurerEdar
