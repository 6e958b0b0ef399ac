#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Observable {

/// A value that tells when it becomes another one.
template <class T> class IObservableValue {
public:
    virtual ~IObservableValue() = default;
    virtual const T& Value() const = 0;
    virtual void SetValue(T value) = 0;

    Event<T> OnChanged; ///< `Value` is the new one already
};

template <class T> class ObservableValue : public IObservableValue<T> {
public:
    explicit ObservableValue(T value = {}) : value(std::move(value)) {}

    const T& Value() const override { return value; }
    void SetValue(T to) override {
        if (value == to) return;
        value = to;
        this->OnChanged.Raise(std::move(to));
    }

private:
    T value;
};

/// Stays from 0 to 1, whatever it is set to.
class FloatClamped01ObservableValue : public ObservableValue<float> {
public:
    explicit FloatClamped01ObservableValue(float value = 0) : ObservableValue(std::clamp(value, 0.f, 1.f)) {}
    void SetValue(float to) override { ObservableValue::SetValue(std::clamp(to, 0.f, 1.f)); }
};

} // namespace Game::Scripts::Observable
