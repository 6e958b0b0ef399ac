#include "foundation/spare/debug/MemoryUsageProfiling.h"

#include "engine/device/Device.h"
#include "engine/device/Screen.h"
#include "foundation/spare/patterns/NumberExtensions.h"

namespace Game::Scripts::Profiling {

COMPONENT(MemoryUsageProfiling, DebugScripts::Readout)

constexpr float top = 50, width = 100, height = 50, letters = 24; // pixels

static std::string Megabytes(std::string_view counter) {
    return SizeConversionExtensions::ToSize(Engine::Device::MemoryCounter(counter).value_or(0),
                                            SizeConversionExtensions::SizeUnits::MB);
}

void MemoryUsageProfiling::OnFrame() {
    const int middle = Engine::Screen::width / 2;
    Write(Text(Megabytes("Total Used Memory"), '\n', Megabytes("Total Reserved Memory")),
          {float(middle), top, width, height}, letters);
}

} // namespace Game::Scripts::Profiling
