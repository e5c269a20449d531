#include "foundation/Utils.h"

#include <chrono>
#include <cstdlib>

#include "engine/app/App.h"
#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/numbers/Random.h"
#include "foundation/Numbers.h"
#include "foundation/Parsing.h"

namespace Utils {
namespace {

float ToRadians(float angle) {
    return angle * 0.017453292f;
}

// For a target that far away, and `height` below the start.
float LaunchSpeed(float distance, float height, float radians) {
    constexpr float gravity = 9.81f;
    if (distance == 0) return 0;
    return std::sqrt(gravity / 2 * distance * distance / (height + distance * std::tan(radians))) / std::cos(radians);
}

}  // namespace

std::vector<int> DistributeEvenly(int start, int end, int n) {
    int range = std::abs(end - start);
    n = std::clamp(n, 0, range + 1);
    if (n == 1) return {(start + end) / 2};
    std::vector<int> numbers(n);
    for (int i = 0; i < n; ++i) numbers[i] = static_cast<int>(start + (double(end) - start) * i / (n - 1));
    return numbers;
}

float GetRelativeValue(float val, MinMax valRange, MinMax toCompareRange) {
    return toCompareRange.SuhteellinenArvo(Clamp01(Normalize01(val, valRange.min, valRange.max)));
}

float RandomFrequency(float frequency, float varianssi) {
    return Random::Range(frequency - frequency * varianssi, frequency + frequency * varianssi);
}

std::vector<int> From2Dto1D(const Grid<int>& grid) {
    return grid.Values();
}

Grid<int> From1Dto2D(std::vector<int> array, int dim_x, int dim_y) {
    return {dim_x, dim_y, std::move(array)};
}

Grid<int> StrSplit2D(std::string_view text) {
    std::vector<std::string_view> rows = Split(text, '|');
    Grid<int> grid(std::ssize(Split(rows[0], ',')), std::ssize(rows));
    for (int y = 0; y < grid.Height(); ++y) {
        std::vector<std::string_view> values = Split(rows[y], ',');
        for (int x = 0; x < grid.Width(); ++x) grid.At(x, y) = ParseNumber<int>(values.at(x)).value();
    }
    return grid;
}

int MaxDimensio(const std::vector<std::string>& rows) {
    std::size_t most = 0;
    for (const std::string& row : rows) most = std::max(most, Split(row, ',').size());
    return static_cast<int>(most);
}

Vector2 KohteeseenVaadittavaNopeus(Vector2 start, Vector2 target, float angle) {
    Vector2 way = target - start;
    float radians = ToRadians(angle), speed = LaunchSpeed(std::abs(way.x), -way.y, radians);
    return Vector2{way.x > 0 ? std::cos(radians) : -std::cos(radians), std::sin(radians)} * speed;
}

Vector3 KohteeseenVaadittavaNopeus2(Vector3 start, Vector3 target, float angle) {
    Vector3 way = target - start;
    float distance = std::hypot(way.x, way.z), radians = ToRadians(angle);
    float speed = LaunchSpeed(distance, -way.y, radians);
    Log::Info("{}", radians);
    Log::Info("{}", speed);
    if (distance == 0) return {};
    float ahead = std::cos(radians) / distance;
    return Vector3(way.x * ahead, std::sin(radians), way.z * ahead) * speed;
}

std::string GenerateRandomIDWithPrefix(const std::string& prefix, int postfixLength,
                                       std::string_view generateFromCharacters) {
    std::string id = prefix;
    for (int i = 0; i < postfixLength; ++i) {
        id += generateFromCharacters.at(Random::Range(0, static_cast<int>(generateFromCharacters.size())));
    }
    return id;
}

std::string GenerateDateTag() {
    using namespace std::chrono;
    auto now = floor<milliseconds>(Clock::UtcNow());
    auto day = floor<days>(now);
    auto year = year_month_day(day).year();
    return fmt::format("{}/{}/{}/{}", (now - day) % 1s / 1ms, (now - day) / 1s,
                       (day - sys_days(year / January / 1)).count() + 1, int(year) - 2000);
}

std::optional<std::vector<int>> PartsOfVersion(std::string_view text) {
    std::vector<int> parts;
    for (std::string_view part : Split(text, '.')) parts.push_back(ParseNumber<int>(part).value_or(-1));
    if (parts.size() < 2 || parts.size() > 4 || std::ranges::min(parts) < 0) return {};
    return parts;
}

int VertaileVersioita(std::string_view versioA, std::string_view versioB) {
    const auto parts = [](std::string_view text) {
        if (auto known = PartsOfVersion(text)) return *known;
        throw std::invalid_argument(fmt::format("\"{}\" is no version", text));
    };
    const auto order = parts(versioA) <=> parts(versioB);
    return order < 0 ? -1 : order > 0;
}

int VertaileNykyistaVersiotaVersioon(std::string_view versionro) {
    return VertaileVersioita(App::version, versionro);
}

}  // namespace Utils
