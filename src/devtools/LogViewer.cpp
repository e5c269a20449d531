#include "devtools/LogViewer.h"

#include "devtools/LogTable.h"
#include "engine/app/LatestLog.h"
#include "engine/data/Define.h"
#include "engine/ui/Text.h"

DEFINE_COMPONENT(LogViewer)

namespace {

// Of all that is shown: some messages hold a whole answer of a server.
constexpr std::size_t MOST_LETTERS = 40'000;

std::string Marked(Log::Level level, const std::string& text) {
    if (level == Log::Level::Error) return "<color=#FF6B5E>ERROR " + text + "</color>";
    if (level == Log::Level::Warning) return "<color=#FFC93C>" + text + "</color>";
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
    const float width = linesText->Object().LocalRect().Size().x;
    std::string lines;
    for (auto line = latest.lines.rbegin(); line != latest.lines.rend() && lines.size() < MOST_LETTERS; ++line) {
        const std::string_view message = std::string_view(line->text).substr(0, MOST_LETTERS);
        lines += Marked(line->level, LogTable::ToColumns(message, linesText->FontSize(), width)) + "\n";
    }
    linesText->SetText(lines);
}
