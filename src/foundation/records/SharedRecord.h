#pragma once

#include "engine/data/Fields.h"

/// Saves records that several may hold, as if they were held by one.
template <Engine::Record T> struct Engine::FieldTraits<std::shared_ptr<T>> {
    static void Read(std::shared_ptr<T>& field, const Value& from, Reading& reading) {
        field = std::make_shared<T>();
        FieldTraits<T>::Read(*field, from, reading);
    }
    static void Write(const std::shared_ptr<T>& field, std::string& to) { FieldTraits<T>::Write(*field, to); }
};
