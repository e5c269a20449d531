#include "devtools/filestore/PropertyTemplates.h"

#include "devtools/console/CheatConsolePage.h"
#include "devtools/filestore/Dropbox.h"
#include "engine/data/Parsing.h"
#include "engine/render/RichText.h"
#include "foundation/texts/ToText.h"
#include "ui/ModalWindow.h"

namespace PropertyTemplates {
namespace {

Task<std::string> DescribeAll() {
    Task<std::vector<std::string>> listing = Dropbox::GetPropertyTemplateIds();
    const std::vector<std::string> ids = co_await listing;
    std::vector<std::string> lines;
    for (const std::string& id : ids) {
        Task<DataNode> reading = Dropbox::GetPropertyTemplateById(id);
        const DataNode about = co_await reading;
        lines.push_back(fmt::format("{}: {} ({})", id, about.Get("name").Text(), about.Get("description").Text()));
        for (const DataNode& field : about.Get("fields").Items()) lines.push_back("- " + field.Get("name").Text());
    }
    co_return lines.empty() ? "The file store has no templates." : ToStringColumn(lines);
}

Task<std::string> Create(std::string name) {
    const std::string description = "What is known of a save";
    Task<std::string> creating =
        Dropbox::CreatePropertyTemplate(name, description, {{Dropbox::METADATA_JSON_FIELD, description}});
    const std::string id = co_await creating;
    co_return "The new template is " + id + ". Checkpoints are described by the one that the settings name.";
}

Task<std::string> Remove(std::string id) {
    Task<> removing = Dropbox::RemovePropertyTemplate(id);
    co_await removing;
    co_return "There is no template " + id + " any more.";
}

// Shows what has come of it.
Task<> Tell(Task<std::string> work) {
    std::string told;
    try {
        told = co_await work;
    } catch (const std::exception& error) {
        told = error.what();
    }
    std::vector<std::string> lines;
    for (const std::string_view line : Split(told, '\n')) lines.push_back(RichText::Escape(line));
    ModalWindow::Show("<size=20>" + ToStringColumn(lines) + "</size>");
}

}  // namespace

void AddEntries(CheatConsolePage& page) {
    page.AddTitle("Templates for their facts");
    CheatConsoleGrid& grid = page.AddGrid();
    grid.AddButton("List templates", [] { (void)Tell(DescribeAll()); });
    grid.AddInputField("New, by name", [](const std::string& name) { (void)Tell(Create(name)); });
    grid.AddInputField("Remove, by ID", [](const std::string& id) { (void)Tell(Remove(id)); });
}

}  // namespace PropertyTemplates
