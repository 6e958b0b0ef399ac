#pragma once

/// Follows a target value bit by bit, in a way of its own.
template <class T> class Interpolator {
public:
    explicit Interpolator(T value) : current(value), target(value) {}
    virtual ~Interpolator() = default;

    /// Comes nearer to the target, by `time`, and gives where it is then.
    virtual T Update(float time) = 0;

    const T& Current() const { return current; }
    const T& Target() const { return target; }
    void SetTarget(T to) { target = to; }

protected:
    T current, target;
};
