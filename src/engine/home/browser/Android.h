#pragma once

#include "engine/device/Java.h"

namespace Engine {

/// Of an Android device's classes those for which a browser has something of its own: the vibrator, and the
/// name of the device's language.
class Android : public Java::Bridge {
public:
    int FindClass(const std::string& name) override;
    Java::Value Call(int handle, const std::string& method, const Java::Arguments& arguments) override;
    Java::Value Field(int handle, const std::string& name) override;
    void Release(int) override {}
};

} // namespace Engine
