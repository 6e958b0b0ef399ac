#pragma once

#include "engine/ui/Label.h"

namespace DevOverlay::UI {

/// A small box that tells how much memory the game takes, in scenes that begin while the testers' overlay is
/// there. Held for half a second, it follows the finger. Its template is "Developer/MemoryOverlay".
class MemoryProfilerView : public Component {
public:
    /// "1MB 234KB 567B"
    static std::string FormatMemory(std::int64_t totalBytes);
    static int GetNextLineCount(std::string_view text);
    static int GetMaxLineLength(std::string_view text);

    void OnSceneLoaded();

    FIELDS(label, m_updatePeriod, m_screenNormalizedPosition, m_screenPositionOffset, m_pivot,
           m_screenNormalizedSize, m_nextRowNormalizedSpacing)

protected:
    void OnCreated() override;
    void OnShown() override { label->SetEnabled(true); }
    void OnHidden() override { label->SetEnabled(false); }
    void OnFrame() override;

private:
    void Refresh();
    float FontSize() const;
    Rect Box() const;
    void FollowFinger();
    void Place();

    // Pixels, with y downwards.
    Ref<Engine::Label> label;            ///< anchored by its top left corner to that of an overlay canvas
    float m_updatePeriod = 0.2f;         ///< s of real time
    Vec2 m_screenNormalizedPosition;     ///< parts of the screen
    Vec2 m_screenPositionOffset{8, 32};  ///< on top of that
    Vec2 m_pivot{0, 0.5f};               ///< the point of the box that stands there
    float m_screenNormalizedSize = 0.1f; ///< its part of the screen's height
    float m_nextRowNormalizedSpacing = 0.1f;

    double nextUpdateTime = 0;
    Vec2 lastFinger;
    float holdTime = 0;
    bool isSelected = false;
};

} // namespace DevOverlay::UI
