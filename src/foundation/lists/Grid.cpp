#include "foundation/lists/Grid.h"

#include "engine/data/Parsing.h"

std::vector<int> Utils::From2Dto1D(const Grid<int>& grid) {
    return grid.Values();
}

Grid<int> Utils::From1Dto2D(std::vector<int> array, int dim_x, int dim_y) {
    return {dim_x, dim_y, std::move(array)};
}

Grid<int> Utils::StrSplit2D(std::string_view text) {
    std::vector<std::string_view> rows = Split(text, '|');
    Grid<int> grid(std::ssize(Split(rows[0], ',')), std::ssize(rows));
    for (int y = 0; y < grid.Height(); ++y) {
        std::vector<std::string_view> values = Split(rows[y], ',');
        for (int x = 0; x < grid.Width(); ++x) grid.At(x, y) = ParseNumber<int>(values.at(x)).value();
    }
    return grid;
}

int Utils::MaxDimensio(const std::vector<std::string>& rows) {
    std::size_t most = 0;
    for (const std::string& row : rows) most = std::max(most, Split(row, ',').size());
    return static_cast<int>(most);
}
