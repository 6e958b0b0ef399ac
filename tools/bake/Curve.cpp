#include "Curve.h"

#include <set>

namespace Bake {
namespace {

constexpr double instant = 1e-6;  // s; nothing shorter is kept
constexpr double backSwing = 4.7; // start slope of a move that swings a tenth too far

/// The slope in a smooth curve's middle key, so that the curve never leaves the range of its keys.
double MiddleSlope(const Curve::Key& before, const Curve::Key& here, const Curve::Key& after) {
    double in = (here.value - before.value) / (here.time - before.time);
    double out = (after.value - here.value) / (after.time - here.time);
    if (in * out <= 0) return 0;
    double mean = (after.value - before.value) / (after.time - before.time);
    double limit = 3 * std::min(std::abs(in), std::abs(out));
    return std::clamp(mean, -limit, limit);
}

Curve::Piece Between(const Curve::Key& from, const Curve::Key& to, double smoothStart, double smoothEnd) {
    double slope = (to.value - from.value) / (to.time - from.time);
    Curve::Piece piece{from.time, to.time, from.value, to.value, 0, 0};
    switch (from.ease) {
    case Curve::Ease::Smooth:
        piece.startSlope = smoothStart, piece.endSlope = smoothEnd;
        break;
    case Curve::Ease::Linear:
        piece.startSlope = piece.endSlope = slope;
        break;
    case Curve::Ease::In:
        piece.endSlope = 2 * slope;
        break;
    case Curve::Ease::Out:
        piece.startSlope = 2 * slope;
        break;
    case Curve::Ease::Back:
        piece.startSlope = backSwing * slope;
        break;
    case Curve::Ease::Hold:
        piece.end = from.value;
        break;
    }
    return piece;
}

/// Adds a piece that may reach over the end of the cycle: what does comes round to the start.
void AddWrapped(std::vector<Curve::Piece>& pieces, const Curve::Piece& piece, double length) {
    auto add = [&](double from, double to) {
        if (to - from < instant) return;
        Curve::Piece part = piece.Part(from, to);
        double turns = std::floor((from + instant) / length) * length;
        part.from -= turns;
        part.to -= turns;
        pieces.push_back(part);
    };
    for (double from = piece.from; from < piece.to - instant;) {
        double end = (std::floor((from + instant) / length) + 1) * length;
        add(from, std::min(end, piece.to));
        from = end;
    }
}

void Sort(std::vector<Curve::Piece>& pieces) {
    std::sort(pieces.begin(), pieces.end(), [](const auto& a, const auto& b) { return a.from < b.from; });
}

} // namespace

double Curve::Piece::At(double time) const {
    double span = to - from, t = (time - from) / span, t2 = t * t, t3 = t2 * t;
    return start + (end - start) * (3 * t2 - 2 * t3) + startSlope * span * (t - 2 * t2 + t3) +
           endSlope * span * (t3 - t2);
}

double Curve::Piece::SlopeAt(double time) const {
    double span = to - from, t = (time - from) / span, t2 = t * t;
    return (end - start) / span * 6 * (t - t2) + startSlope * (1 - 4 * t + 3 * t2) +
           endSlope * (3 * t2 - 2 * t);
}

Curve::Piece Curve::Piece::Part(double newFrom, double newTo) const {
    return {newFrom, newTo, At(newFrom), At(newTo), SlopeAt(newFrom), SlopeAt(newTo)};
}

Curve Curve::Constant(double value, double length) { return {{{0, length, value, value, 0, 0}}}; }

Curve Curve::Through(std::vector<Key> keys, double length, bool cyclic) {
    if (cyclic && keys.size() > 1 && keys.front().time < instant && keys.back().time > length - instant) {
        if (keys.front().value == keys.back().value)
            keys.pop_back(); // the same moment, said twice
        else
            cyclic = false;
    }
    int count = int(keys.size());
    if (count == 1) return Constant(keys[0].value, length);

    auto key = [&](int i) { // also before the first and after the last
        Key found = keys[(i + count) % count];
        found.time += i < 0 ? -length : i >= count ? length : 0;
        return found;
    };
    auto slope = [&](int i) {
        bool isEnd = !cyclic && (i == 0 || i == count - 1);
        bool flows = !isEnd && key(i - 1).ease == Ease::Smooth && key(i).ease == Ease::Smooth;
        return flows ? MiddleSlope(key(i - 1), key(i), key(i + 1)) : 0;
    };
    Curve curve;
    for (int i = 0; i < (cyclic ? count : count - 1); ++i)
        AddWrapped(curve.pieces, Between(key(i), key(i + 1), slope(i), slope((i + 1) % count)), length);
    Sort(curve.pieces);
    if (!cyclic) {
        const Key &first = keys.front(), &last = keys.back();
        if (first.time > instant)
            curve.pieces.insert(curve.pieces.begin(), {0, first.time, first.value, first.value, 0, 0});
        if (last.time < length - instant)
            curve.pieces.push_back({last.time, length, last.value, last.value, 0, 0});
    }
    curve.pieces.front().from = 0;
    curve.pieces.back().to = length;
    return curve;
}

bool Curve::IsConstant(double value) const {
    return std::all_of(pieces.begin(), pieces.end(), [&](const Piece& piece) {
        return piece.start == value && piece.end == value && piece.startSlope == 0 && piece.endSlope == 0;
    });
}

template <class Join> Curve Curve::With(const Curve& other, Join join) const {
    std::set<double> cuts;
    for (const Piece& piece : pieces) cuts.insert(piece.to);
    for (const Piece& piece : other.pieces) cuts.insert(piece.to);
    Curve joined;
    auto a = pieces.begin(), b = other.pieces.begin();
    double from = 0;
    for (double to : cuts) {
        if (to - from < instant) continue;
        while (a->to < to - instant && a + 1 != pieces.end()) ++a;
        while (b->to < to - instant && b + 1 != other.pieces.end()) ++b;
        joined.pieces.push_back(join(a->Part(from, to), b->Part(from, to)));
        from = to;
    }
    return joined;
}

Curve Curve::Plus(const Curve& other) const {
    return With(other, [](const Piece& a, const Piece& b) {
        return Piece{a.from,
                     a.to,
                     a.start + b.start,
                     a.end + b.end,
                     a.startSlope + b.startSlope,
                     a.endSlope + b.endSlope};
    });
}

Curve Curve::Times(const Curve& other) const {
    return With(other, [](const Piece& a, const Piece& b) {
        return Piece{a.from,
                     a.to,
                     a.start * b.start,
                     a.end * b.end,
                     a.startSlope * b.start + a.start * b.startSlope,
                     a.endSlope * b.end + a.end * b.endSlope};
    });
}

Curve Curve::Amount(double factor, double neutral) const {
    Curve changed = *this;
    for (Piece& piece : changed.pieces) {
        piece.start = neutral + (piece.start - neutral) * factor;
        piece.end = neutral + (piece.end - neutral) * factor;
        piece.startSlope *= factor;
        piece.endSlope *= factor;
    }
    return changed;
}

Curve Curve::Once(double at, double length) const {
    Curve placed;
    double first = pieces.front().start, last = pieces.back().end;
    if (at > instant) placed.pieces.push_back({0, std::min(at, length), first, first, 0, 0});
    for (Piece piece : pieces) {
        piece.from += at;
        piece.to += at;
        if (piece.from > length - instant) break;
        placed.pieces.push_back(piece.to > length ? piece.Part(piece.from, length) : piece);
    }
    double end = placed.pieces.back().to;
    if (end < length - instant) placed.pieces.push_back({end, length, last, last, 0, 0});
    placed.pieces.back().to = length;
    return placed;
}

Curve Curve::Repeated(int times, double at, double length) const {
    double stretch = length / times / Length();
    Curve repeated;
    for (int i = 0; i < times; ++i)
        for (const Piece& piece : pieces) {
            double shift = std::fmod(at, length) + i * length / times;
            AddWrapped(repeated.pieces,
                       {piece.from * stretch + shift, piece.to * stretch + shift, piece.start, piece.end,
                        piece.startSlope / stretch, piece.endSlope / stretch},
                       length);
        }
    Sort(repeated.pieces);
    repeated.pieces.front().from = 0;
    repeated.pieces.back().to = length;
    return repeated;
}

} // namespace Bake
