#pragma once

#include "engine/home/Threads.h"

#include <memory>
#include <optional>

namespace Engine {

/// Work that needn't be done at once; see `Threads::GoOnLater`. It may touch only what nobody else does
/// meanwhile. At the end of this object it is given up.
class Calculation {
public:
    /// `step` is called until it returns false.
    Calculation(Threads::Lane lane, std::function<bool()> step);
    ~Calculation();
    Calculation(const Calculation&) = delete;

    bool IsDone() const;
    /// For whoever needs the result now: does what is left, or waits for the thread that is at it.
    void Finish();

private:
    struct Work;
    std::shared_ptr<Work> work;
};

/// A result that is wanted later.
template <class T> class Later {
public:
    Later(Threads::Lane lane, std::function<T()> calculate)
        : result(std::make_unique<std::optional<T>>()),
          calculation(
              std::make_unique<Calculation>(lane, [to = result.get(), calculate = std::move(calculate)] {
                  return to->emplace(calculate()), false;
              })) {}

    /// Waits for it, or calculates it now.
    const T& Get() const { return calculation->Finish(), **result; }

private:
    std::unique_ptr<std::optional<T>> result;
    std::unique_ptr<Calculation> calculation; ///< ends before its result
};

} // namespace Engine
