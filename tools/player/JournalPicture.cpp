#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>

#include "engine/files/Files.h"
#include "tools/player/Journal.h"

namespace {

constexpr double width = 1600, left = 110, right = 1570, titleHeight = 64;
constexpr double levelTop = 90, levelBottom = 370, incomeTop = 410, incomeBottom = 650, featuresTop = 690,
                 kindsTop = 850, rowHeight = 17;
constexpr const char *ink = "#2B3A4A", *pale = "#8593A0", *grid = "#DDE3E8", *levelColour = "#2F7FBF",
                     *incomeColour = "#3E9A5B", *waitColour = "#F2A33A";
constexpr std::array rowColours{"#C2543D", "#2F7FBF", "#3E9A5B", "#8A5BB5", "#B98518", "#2A9B9B", "#C14D86", "#5E7183"};

// The first minutes are as wide as later hours: most of what is new comes in them.
double Stretched(double seconds) {
    return std::log1p(seconds / 900);
}

std::string Duration(double seconds) {
    if (seconds < 60) return fmt::format("{:.0f} s", seconds);
    return seconds < 3600 ? fmt::format("{:.0f} min", seconds / 60) : fmt::format("{:.0f} h", seconds / 3600);
}

class Canvas {
public:
    void Text(double x, double y, const std::string& text, const char* colour, const char* more = "") {
        svg += fmt::format("<text x='{:.1f}' y='{:.1f}' fill='{}' {}>{}</text>\n", x, y, colour, more, Escaped(text));
    }
    void Line(double x1, double y1, double x2, double y2, const char* colour, double thickness = 1) {
        svg += fmt::format("<path d='M{:.1f} {:.1f}L{:.1f} {:.1f}' stroke='{}' stroke-width='{}'/>\n", x1, y1, x2, y2,
                           colour, thickness);
    }
    void Area(double x1, double y1, double x2, double y2, const char* colour, double opacity = 1) {
        svg += fmt::format("<rect x='{:.1f}' y='{:.1f}' width='{:.1f}' height='{:.1f}' fill='{}' opacity='{}'/>\n", x1,
                           y1, x2 - x1, y2 - y1, colour, opacity);
    }
    // Points that lie on each other are drawn once.
    void Curve(const std::vector<std::pair<double, double>>& points, const char* colour) {
        svg += fmt::format("<polyline fill='none' stroke='{}' stroke-width='2.5' stroke-linejoin='round' points='",
                           colour);
        double last = -1;
        for (const auto& [x, y] : points) {
            if (x - last < 0.7 && &points.back().first != &x) continue;
            svg += fmt::format("{:.1f},{:.1f} ", x, y);
            last = x;
        }
        svg += "'/>\n";
    }
    std::string Finish(double height) const {
        return fmt::format(
            "<svg xmlns='http://www.w3.org/2000/svg' width='{0}' height='{1}' font-family='sans-serif' font-size='12'>"
            "\n<rect width='{0}' height='{1}' fill='#FFFFFF'/>\n{2}</svg>\n",
            width, height, svg);
    }

private:
    static std::string Escaped(const std::string& text) {
        std::string safe;
        for (const char c : text) safe += c == '&' ? "&amp;" : c == '<' ? "&lt;" : std::string(1, c);
        return safe;
    }
    std::string svg;
};

}  // namespace

void Journal::Draw(const std::string& file) const {
    if (visits.empty() || moments.empty()) return;
    Canvas canvas;
    const double end = visits.back().until;
    const auto x = [&](double played) { return left + (right - left) * Stretched(played) / Stretched(end); };

    // -- where he was --
    const double chartsBottom = incomeBottom;
    int planets = 0;
    for (auto from = moments.begin(); from != moments.end();) {
        const auto until = std::find_if(from, moments.end(), [&](const Moment& moment) {
            return moment.planet != from->planet || moment.galaxy != from->galaxy;
        });
        const double begin = from == moments.begin() ? left : x(from->played);
        const double finish = until == moments.end() ? right : x(until->played);
        canvas.Area(begin, levelTop, finish, chartsBottom, planets++ % 2 ? "#F1F5F8" : "#FAFBFC");
        if (from->planet == 1) canvas.Line(begin, levelTop - 20, begin, chartsBottom, pale, 1.5);
        const std::string number = std::to_string(from->planet);
        if (finish - begin > 60) {
            canvas.Text(begin + 5, levelTop - 6, "planet " + number, pale);
        } else if (finish - begin > 16) {
            canvas.Text(begin + 4, levelTop - 6, number, pale);
        }
        if (from->planet == 1 && from->galaxy > 1)
            canvas.Text(begin + 5, levelTop - 20, fmt::format("galaxy {}", from->galaxy), ink, "font-weight='bold'");
        from = until;
    }

    // -- scales --
    double mostLevels = 10, mostIncome = 2;
    for (const Moment& moment : moments) {
        mostLevels = std::max(mostLevels, double(moment.level));
        mostIncome = std::max(mostIncome, BigDouble::Log10(moment.income));
    }
    const auto levelY = [&](double level) {
        return levelBottom - (levelBottom - levelTop - 12) * std::log10(std::max(level, 1.0)) / std::log10(mostLevels);
    };
    const auto incomeY = [&](double power) {
        return incomeBottom - (incomeBottom - incomeTop - 12) * std::max(power, 0.0) / mostIncome;
    };
    for (const int level : {1, 3, 10, 30, 100, 300, 1000, 3000}) {
        if (level > mostLevels) break;
        canvas.Line(left, levelY(level), right, levelY(level), grid);
        canvas.Text(left - 8, levelY(level) + 4, std::to_string(level), pale, "text-anchor='end'");
    }
    const int powers = std::max(1, int(std::ceil(mostIncome / 7)));
    for (int power = 0; power <= mostIncome; power += powers) {
        canvas.Line(left, incomeY(power), right, incomeY(power), grid);
        canvas.Text(left - 8, incomeY(power) + 4,
                    power < 4 ? fmt::format("{:.0f}", std::pow(10, power)) : fmt::format("1e{}", power), pale,
                    "text-anchor='end'");
    }
    double lastTime = 0;
    for (const double time : {60, 120, 300, 600, 1200, 1800, 3600, 7200, 18000, 36000, 72000, 180000, 360000, 720000}) {
        if (time > end || x(time) - lastTime < 50) continue;
        lastTime = x(time);
        canvas.Line(lastTime, chartsBottom, lastTime, chartsBottom + 5, pale);
        canvas.Text(lastTime, chartsBottom + 18, Duration(time), pale, "text-anchor='middle'");
    }

    // -- how long he waited, how far he came, what he earned --
    const std::vector<Wait> waits = Waits();
    double lastLabel = -100;
    for (std::size_t i = 0; i < std::min<std::size_t>(waits.size(), 6); ++i) {
        const double from = x(waits[i].from), until = std::max(x(waits[i].until), from + 2);
        canvas.Area(from, levelTop, until, chartsBottom, waitColour, 0.35);
        if (i < 3 && std::abs(from - lastLabel) > 50) {
            canvas.Text((from + until) / 2, levelBottom + 24, fmt::format("{:.0f} s", waits[i].Seconds()), "#B26A00",
                        "text-anchor='middle' font-weight='bold'");
            lastLabel = from;
        }
    }
    std::vector<std::pair<double, double>> levels, incomes;
    for (const Moment& moment : moments) {
        levels.emplace_back(x(moment.played), levelY(moment.level));
        incomes.emplace_back(x(moment.played), incomeY(BigDouble::Log10(moment.income)));
    }
    canvas.Curve(levels, levelColour);
    canvas.Curve(incomes, incomeColour);
    canvas.Text(left + 10, levelTop + 24, "Level", levelColour, "font-size='18' font-weight='bold'");
    canvas.Text(left + 10, incomeTop + 24, "Coins a second", incomeColour, "font-size='18' font-weight='bold'");

    // -- what he met: the features by name, all else as a row of ticks for each kind --
    std::map<std::string, int> rows;
    std::vector<std::string> kinds;
    double lastName = left - 14;
    for (const Entry& entry : entries) {
        if (entry.kind == "feature") {
            const double place = x(entry.played), name = std::max(place, lastName + 14);
            if (name > right) continue;
            lastName = name;
            canvas.Line(place, featuresTop - 14, name, featuresTop, pale);
            canvas.Text(
                0, 0, entry.what, ink,
                fmt::format("transform='translate({:.1f} {:.1f}) rotate(60)'", name - 3, featuresTop + 8).c_str());
            continue;
        }
        const auto [row, isNew] = rows.emplace(entry.kind, int(rows.size()));
        if (isNew) kinds.push_back(entry.kind);
        const double y = kindsTop + row->second * rowHeight;
        canvas.Line(x(entry.played), y - 5, x(entry.played), y + 5, rowColours[row->second % rowColours.size()], 2);
    }
    for (std::size_t row = 0; row < kinds.size(); ++row) {
        canvas.Text(left - 8, kindsTop + row * rowHeight + 4, kinds[row], rowColours[row % rowColours.size()],
                    "text-anchor='end'");
    }
    canvas.Text(left, titleHeight / 2,
                fmt::format("{} of play", end < 7200 ? Duration(end) : fmt::format("{:.1f} h", end / 3600)), ink,
                "font-size='20' font-weight='bold'");
    canvas.Text(right, titleHeight / 2, "Shaded: the longest waits for something new", "#B26A00", "text-anchor='end'");
    Files::Write(file, canvas.Finish(kindsTop + kinds.size() * rowHeight + 10));
}
