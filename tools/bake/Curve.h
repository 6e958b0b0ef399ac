#pragma once

#include "engine/Engine.h"

namespace Bake {

/// A value over time, from 0 to a length: cubic pieces end to end, so that sums of curves stay exact.
class Curve {
public:
    enum class Ease { Smooth, Linear, In, Out, Back, Hold };
    struct Key {
        double time, value;
        Ease ease = Ease::Smooth; // of the way to the next key
    };
    struct Piece {
        double from, to;
        double start, end;           // values
        double startSlope, endSlope; // change a second

        double At(double time) const;
        double SlopeAt(double time) const;
        Piece Part(double newFrom, double newTo) const;
    };

    std::vector<Piece> pieces;

    static Curve Constant(double value, double length);
    /// A cyclic curve also runs from the last key to the first. Others stand still outside of their keys.
    static Curve Through(std::vector<Key> keys, double length, bool cyclic);

    double Length() const { return pieces.back().to; }
    bool IsConstant(double value) const;

    /// Sum or product.
    Curve Plus(const Curve& other) const;
    Curve Times(const Curve& other) const;
    /// Nearer to `neutral` or further from it.
    Curve Amount(double factor, double neutral) const;

    /// The same movement within another length: it starts at `at` and stands still before and after.
    Curve Once(double at, double length) const;
    /// Runs `times` times within another length, shifted by `at`, over the end back to the start.
    Curve Repeated(int times, double at, double length) const;

private:
    template <class Join> Curve With(const Curve& other, Join join) const;
};

} // namespace Bake
