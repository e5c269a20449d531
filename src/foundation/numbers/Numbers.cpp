#include "foundation/numbers/Numbers.h"

#include <cstdlib>

#include "engine/app/Log.h"

namespace {

// For a target that far away, and `height` below the start.
float LaunchSpeed(float distance, float height, float radians) {
    constexpr float gravity = 9.81f;
    if (distance == 0) return 0;
    return std::sqrt(gravity / 2 * distance * distance / (height + distance * std::tan(radians))) / std::cos(radians);
}

}  // namespace

std::vector<int> Utils::DistributeEvenly(int start, int end, int n) {
    int range = std::abs(end - start);
    n = std::clamp(n, 0, range + 1);
    if (n == 1) return {(start + end) / 2};
    std::vector<int> numbers(n);
    for (int i = 0; i < n; ++i) numbers[i] = static_cast<int>(start + (double(end) - start) * i / (n - 1));
    return numbers;
}

Vector2 Utils::KohteeseenVaadittavaNopeus(Vector2 start, Vector2 target, float angle) {
    Vector2 way = target - start;
    float radians = angle * toRadians, speed = LaunchSpeed(std::abs(way.x), -way.y, radians);
    return Vector2{way.x > 0 ? std::cos(radians) : -std::cos(radians), std::sin(radians)} * speed;
}

Vector3 Utils::KohteeseenVaadittavaNopeus2(Vector3 start, Vector3 target, float angle) {
    Vector3 way = target - start;
    float distance = std::hypot(way.x, way.z), radians = angle * toRadians;
    float speed = LaunchSpeed(distance, -way.y, radians);
    Log::Info("{}", radians);
    Log::Info("{}", speed);
    if (distance == 0) return {};
    float ahead = std::cos(radians) / distance;
    return Vector3(way.x * ahead, std::sin(radians), way.z * ahead) * speed;
}
