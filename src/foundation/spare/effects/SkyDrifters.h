#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"

/// Things that drift across the sky for ever: whatever has left it comes in again at the other side. Each is
/// a copy of one of the templates, which have a picture and a kinematic Body. Lengths count in the world.
class SkyDrifters : public Component {
public:
    /// Puts one back where they come in. Below 0: spreads all over the sky.
    void RepositionCloud(int index);
    /// Draws a new speed for one; below 0: for all.
    void SetCloudSpeed(int index);

    FIELDS(ParentObj, min_a, max_a, min_velocity, max_velocity, offset_range)

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnFrame() override;

    /// Does nothing when the colour is the present one, whatever the range.
    void SetParams(Color newColor, Vec2 newScaleRange, float seconds);
    void Recolor(int index, float seconds);
    void Rescale(int index, float seconds);

    virtual Vec2 Heading() const = 0;
    virtual Vec2 PlaceAtStart() const = 0;
    virtual Vec2 PlaceOfReturn() const = 0;
    virtual bool HasLeft(Vec2 at) const = 0;
    virtual void Restyle(int index, float seconds) = 0;

    std::vector<Ref<Object>> templates;
    int count = 0;
    Color color{0, 0, 0, 0}; ///< unless it is white, the start makes it white and all scales 1
    Vec2 scaleRange;         ///< the least and the most
    float offset_range = 10; ///< they come in again from up to so much farther away

private:
    Ref<Object> ParentObj;
    float min_a = 0.7f, max_a = 0.9f;
    float min_velocity = 0.1f, max_velocity = 1; ///< units a second
    std::vector<Ref<Engine::Body>> drifters;
};

/// Clouds that drift to the left.
class CloudsControler : public SkyDrifters {
public:
    void SetCloudsParams(Color to, Vec2 scales, float transitionTime) {
        SetParams(to, scales, transitionTime);
    }
    /// The clouds' colour with an alpha by chance; at once when `time` is 0.
    void ColorClouds(int index, float time) { Recolor(index, time); }
    void ScaleClouds(int index, float time) { Rescale(index, time); }

    FIELDS(Engine::As(templates, "CloudTemplates"), Engine::As(count, "CloudsCount"),
           Engine::As(color, "CloudsColor"), Engine::As(scaleRange, "CloudsScale"), LeftBound, RightBound,
           min_y, max_y, left_margin, right_margin)

private:
    Vec2 Heading() const override { return {-1, 0}; }
    Vec2 PlaceAtStart() const override;
    Vec2 PlaceOfReturn() const override;
    bool HasLeft(Vec2 at) const override { return at.x < LeftBound; }
    void Restyle(int index, float seconds) override;

    float LeftBound = 0, RightBound = 0;
    float min_y = 2.5f, max_y = 7;
    float left_margin = 5, right_margin = 5;
};

/// Balloons that rise. They keep their templates' colours but for `ColorBallons`.
class BallonsController : public SkyDrifters {
public:
    void SetBallonsParams(Color to, Vec2 scales, float transitionTime) {
        SetParams(to, scales, transitionTime);
    }
    void ColorBallons(int index, float time) { Recolor(index, time); }
    void ScaleBallons(int index, float time) { Rescale(index, time); }

    FIELDS(Engine::As(templates, "BallonTemplates"), Engine::As(count, "BallonsCount"),
           Engine::As(color, "BallonsColor"), Engine::As(scaleRange, "BallonScale"), UpBound, DownBound,
           min_x, max_x)

private:
    Vec2 Heading() const override { return {0, 1}; }
    Vec2 PlaceAtStart() const override;
    Vec2 PlaceOfReturn() const override;
    bool HasLeft(Vec2 at) const override { return at.y > UpBound; }
    void Restyle(int index, float seconds) override { Rescale(index, seconds); }

    float UpBound = 0, DownBound = 0;
    float min_x = -12, max_x = 12;
};
