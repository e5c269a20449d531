#pragma once

#include <string>
#include <string_view>
#include <vector>

// A field of cells, such as the tiles of an island. Saves hold its values row by row from the bottom.
template <class T>
class Grid {
public:
    Grid() = default;
    Grid(int width, int height, T value = {}) : width(width), values(std::size_t(width) * height, value) {}
    // From the values of a save; cells that are missing there are empty.
    Grid(int width, int height, std::vector<T> values) : width(width), values(std::move(values)) {
        this->values.resize(std::size_t(width) * height);
    }

    int Width() const { return width; }
    int Height() const { return width == 0 ? 0 : static_cast<int>(values.size()) / width; }
    bool Contains(int x, int y) const { return x >= 0 && y >= 0 && x < width && y < Height(); }
    T& At(int x, int y) { return values.at(std::size_t(y) * width + x); }
    const T& At(int x, int y) const { return values.at(std::size_t(y) * width + x); }
    const std::vector<T>& Values() const { return values; }
    bool operator==(const Grid&) const = default;

private:
    int width = 0;
    std::vector<T> values;
};

namespace Utils {

// The cells of a grid row by row from the bottom, as saves hold them, and back.
std::vector<int> From2Dto1D(const Grid<int>& grid);
Grid<int> From1Dto2D(std::vector<int> array, int dim_x, int dim_y);
// From "1,2,3|4,5,6": rows of numbers. Raises an error for anything else.
Grid<int> StrSplit2D(std::string_view text);
// How many values the longest of such rows has.
int MaxDimensio(const std::vector<std::string>& rows);

}  // namespace Utils
