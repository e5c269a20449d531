#include "devtools/LogViewer.h"

#include "engine/app/LatestLog.h"
#include "engine/data/Define.h"
#include "engine/data/Parsing.h"
#include "engine/render/RichText.h"
#include "engine/ui/Text.h"
#include "foundation/texts/ToText.h"

DEFINE_COMPONENT(LogViewer)

namespace {

// Of all that is shown: some messages hold a whole answer of a server.
constexpr std::size_t MOST_LETTERS = 40'000;

std::string Marked(const Log::Line& line) {
    std::vector<std::string> rows;
    for (const std::string_view row : Split(std::string_view(line.text).substr(0, MOST_LETTERS), '\n')) {
        rows.push_back(RichText::Escape(row));
    }
    const std::string text = ToStringColumn(rows);
    if (line.level == Log::Level::Error) return "<color=#FF6B5E>ERROR " + text + "</color>";
    if (line.level == Log::Level::Warning) return "<color=#FFC93C>" + text + "</color>";
    return text;
}

}  // namespace

void LogViewer::OnUpdate() {
    if (std::exchange(linesKnown, Log::Count()) == Log::Count()) return;
    ShowErrors();
    if (panel->Active()) ShowLines();
}

void LogViewer::OnButtonPressed() {
    panel->SetActive(!panel->Active());
    errorsSeen = Log::GetLatest().errors;
    ShowErrors();
    if (panel->Active()) ShowLines();
}

void LogViewer::ShowErrors() const {
    const int errors = Log::GetLatest().errors - errorsSeen;
    buttonText->SetText(errors > 0 ? fmt::format("<color=#FFC93C>{}!</color>", errors) : "Log");
}

// The latest stands on top, so that nobody has to scroll.
void LogViewer::ShowLines() const {
    const Log::Latest latest = Log::GetLatest();
    std::string lines;
    for (auto line = latest.lines.rbegin(); line != latest.lines.rend() && lines.size() < MOST_LETTERS; ++line) {
        lines += Marked(*line) + "\n";
    }
    linesText->SetText(lines);
}
