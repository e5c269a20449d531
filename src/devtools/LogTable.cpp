#include "devtools/LogTable.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "engine/app/Log.h"
#include "engine/data/Parsing.h"
#include "engine/data/Utf8.h"
#include "engine/render/RichText.h"
#include "engine/render/TextLayout.h"

namespace LogTable {
namespace {

constexpr float SMALLEST_SHARE = 0.6f;

// Letter by letter, but for the colour of a row that was painted as a whole.
std::string Shown(std::string_view row) {
    constexpr std::string_view before = "<color=", after = "</color>";
    if (!row.starts_with(before) || !row.ends_with(after)) return RichText::Escape(row);
    const std::string_view color = row.substr(before.size(), row.find('>') - before.size());
    if (!RichText::ParseColor(color)) return RichText::Escape(row);
    const std::size_t start = before.size() + color.size() + 1;
    const std::string_view text = row.substr(start, row.size() - start - after.size());
    return fmt::format("{}{}{}", row.substr(0, start), RichText::Escape(text), after);
}

}  // namespace

void Print(const std::string& title, const Rows& rows) {
    std::vector<int> widths;
    for (const auto& row : rows) {
        widths.resize(std::max(widths.size(), row.size()));
        for (std::size_t i = 0; i < row.size(); ++i) widths[i] = std::max(widths[i], Utf8::Length(row[i]));
    }
    std::string table = title;
    for (const auto& row : rows) {
        for (std::size_t i = 0; i < row.size(); ++i) {
            if (i > 0) table += std::string(widths[i - 1] - Utf8::Length(row[i - 1]), ' ');
            table += (i == 0 ? '\n' : '\t') + row[i];
        }
    }
    Log::Info("{}", table);
}

std::string ToColumns(std::string_view message, float letterSize, float width) {
    const auto widthOf = [&](std::string_view text) {
        return TextLayout::Measure(text, {.size = letterSize, .wrap = false, .rich = false}).x;
    };
    std::vector<float> columns;
    for (const std::string_view row : Split(message, '\n')) {
        const std::vector<std::string_view> cells = Split(row, '\t');
        if (cells.size() == 1) continue;
        columns.resize(std::max(columns.size(), cells.size()));
        for (std::size_t i = 0; i < cells.size(); ++i) {
            columns[i] = std::max(columns[i], widthOf(Trim(cells[i])) + letterSize);
        }
    }
    // Letters have many widths: spaces make up for that.
    const float space = columns.empty() ? 1 : widthOf("a a") - widthOf("aa");
    std::string text;
    for (const std::string_view row : Split(message, '\n')) {
        const std::vector<std::string_view> cells = Split(row, '\t');
        text += (text.empty() ? "" : "\n") + Shown(cells.size() == 1 ? row : Trim(cells[0]));
        float column = 0, x = 0;
        for (std::size_t i = 1; i < cells.size(); ++i) {
            column += columns[i - 1];
            x += widthOf(Trim(cells[i - 1]));
            const float spaces = std::round((column - x) / space);
            x += space * spaces;
            text += std::string(static_cast<std::size_t>(spaces), ' ') + Shown(Trim(cells[i]));
        }
    }
    const float needed = std::accumulate(columns.begin(), columns.end(), 0.0f);
    if (needed <= width) return text;
    return fmt::format("<size={:.0f}%>{}</size>", 100 * std::max(width / needed, SMALLEST_SHARE), text);
}

}  // namespace LogTable
