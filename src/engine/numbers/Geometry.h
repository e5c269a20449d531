#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>

constexpr float toRadians = 0.017453292f;  // from degrees, in which the game has all its angles

struct Vector2 {
    float x = 0, y = 0;

    constexpr Vector2 operator+(Vector2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vector2 operator-(Vector2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vector2 operator-() const { return {-x, -y}; }
    constexpr Vector2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vector2 operator*(Vector2 o) const { return {x * o.x, y * o.y}; }
    constexpr Vector2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vector2 operator/(Vector2 o) const { return {x / o.x, y / o.y}; }
    constexpr Vector2& operator+=(Vector2 o) { return *this = *this + o; }
    constexpr Vector2& operator-=(Vector2 o) { return *this = *this - o; }
    constexpr Vector2& operator*=(float f) { return *this = *this * f; }
    constexpr bool operator==(const Vector2&) const = default;
    float Length() const { return std::sqrt(x * x + y * y); }
    // Against the clock, from the right; and a step of length 1 that way.
    float Angle() const { return std::atan2(y, x) / toRadians; }
    static Vector2 Towards(float angle) { return {std::cos(angle * toRadians), std::sin(angle * toRadians)}; }
};

// A point with a depth: x to the right, y up, and z away from the viewer.
struct Vector3 {
    float x = 0, y = 0, z = 0;

    constexpr Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr Vector3(Vector2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
    constexpr Vector2 XY() const { return {x, y}; }
    constexpr Vector3 operator+(Vector3 o) const { return {x + o.x, y + o.y, z + o.z}; }
    constexpr Vector3 operator-(Vector3 o) const { return {x - o.x, y - o.y, z - o.z}; }
    constexpr Vector3 operator*(float f) const { return {x * f, y * f, z * f}; }
    constexpr bool operator==(const Vector3&) const = default;
};

// An upright rectangle with y up.
struct Box {
    Vector2 min, max;

    constexpr Vector2 Size() const { return max - min; }
    constexpr Vector2 Center() const { return (min + max) * 0.5f; }
    constexpr Vector2 At(Vector2 share) const { return min + Size() * share; }
    constexpr bool Contains(Vector2 p) const { return p.x >= min.x && p.x < max.x && p.y >= min.y && p.y < max.y; }
    constexpr bool Contains(const Box& o) const {
        return o.min.x >= min.x && o.max.x <= max.x && o.min.y >= min.y && o.max.y <= max.y;
    }
    constexpr bool Overlaps(const Box& o) const {
        return min.x < o.max.x && o.min.x < max.x && min.y < o.max.y && o.min.y < max.y;
    }
    // What both cover; turned inside out if they don't overlap.
    constexpr Box Common(const Box& o) const {
        return {{std::max(min.x, o.min.x), std::max(min.y, o.min.y)},
                {std::min(max.x, o.max.x), std::min(max.y, o.max.y)}};
    }
    constexpr Box Around(const Box& o) const {
        return {{std::min(min.x, o.min.x), std::min(min.y, o.min.y)},
                {std::max(max.x, o.max.x), std::max(max.y, o.max.y)}};
    }
    constexpr bool operator==(const Box&) const = default;
};

// Where a flat thing lies: x' = xx·x + xy·y + dx, y' = yx·x + yy·y + dy.
struct Matrix {
    float xx = 1, xy = 0, yx = 0, yy = 1, dx = 0, dy = 0;

    constexpr Vector2 operator*(Vector2 p) const { return {xx * p.x + xy * p.y + dx, yx * p.x + yy * p.y + dy}; }
    constexpr Matrix operator*(const Matrix& m) const {
        return {xx * m.xx + xy * m.yx, xx * m.xy + xy * m.yy,      yx * m.xx + yy * m.yx,
                yx * m.xy + yy * m.yy, xx * m.dx + xy * m.dy + dx, yx * m.dx + yy * m.dy + dy};
    }
    // The way back; a thing squeezed flat has none and keeps its place.
    constexpr Matrix Inverse() const {
        float area = xx * yy - xy * yx;
        if (area == 0) return {1, 0, 0, 1, -dx, -dy};
        Matrix m{yy / area, -xy / area, -yx / area, xx / area, 0, 0};
        m.dx = -(m.xx * dx + m.xy * dy);
        m.dy = -(m.yx * dx + m.yy * dy);
        return m;
    }
    // The upright box around `box` once it lies there.
    constexpr Box Bounds(const Box& box) const {
        Vector2 center = *this * box.Center(), half = box.Size() * 0.5f;
        auto abs = [](float v) { return v < 0 ? -v : v; };
        Vector2 reach{abs(xx) * half.x + abs(xy) * half.y, abs(yx) * half.x + abs(yy) * half.y};
        return {center - reach, center + reach};
    }
};

struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    constexpr Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    // From 0xRRGGBBAA.
    static constexpr Color Hex(std::uint32_t rgba) {
        return {(rgba >> 24) / 255.f, (rgba >> 16 & 255) / 255.f, (rgba >> 8 & 255) / 255.f, (rgba & 255) / 255.f};
    }
    constexpr bool operator==(const Color&) const = default;
};
