#include "Drawing.h"

#include <fmt/format.h>
#include <librsvg/rsvg.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <memory>
#include <set>
#include <sstream>
#include <stdexcept>

namespace {

constexpr int largest = 2040;

using Attributes = std::map<std::string, std::string>;

std::string WithoutComments(std::string svg) {
    for (size_t begin; (begin = svg.find("<!--")) != svg.npos;) {
        size_t end = svg.find("-->", begin);
        svg.erase(begin, end == svg.npos ? end : end + 3 - begin);
    }
    return svg;
}

// Calls use(name, value) for each attribute in a piece of SVG.
template <class Use>
void ForEachAttribute(const std::string& svg, Use use) {
    const char* space = " \t\r\n";
    for (size_t equals = 0; (equals = svg.find('=', equals)) != svg.npos; ++equals) {
        size_t quote = svg.find_first_not_of(space, equals + 1), last = svg.find_last_not_of(space, equals - 1);
        if (quote == svg.npos || (svg[quote] != '"' && svg[quote] != '\'') || last == svg.npos) continue;
        size_t first = svg.find_last_of(space, last) + 1, end = std::min(svg.find(svg[quote], quote + 1), svg.size());
        use(svg.substr(first, last + 1 - first), svg.substr(quote + 1, end - quote - 1));
        equals = end;
    }
}

Attributes RootAttributes(const std::string& source) {
    std::string svg = WithoutComments(source);
    size_t begin = svg.find("<svg");
    if (begin == svg.npos) throw std::runtime_error("no <svg> element");
    Attributes found;
    ForEachAttribute(svg.substr(begin, svg.find('>', begin) - begin),
                     [&](auto name, auto value) { found[name] = value; });
    return found;
}

template <size_t N>
void ReadNumbers(const Attributes& attributes, const char* name, std::array<float, N>& numbers) {
    auto found = attributes.find(name);
    if (found == attributes.end()) return;
    std::istringstream stream(found->second);
    for (float& number : numbers) stream >> number;
    if (!stream || !(stream >> std::ws).eof())
        throw std::runtime_error(fmt::format("{}=\"{}\" should hold {} numbers", name, found->second, N));
}

// Drawn without a word of complaint, these would be missing in the picture.
void RefuseWhatIsNotDrawn(const std::string& source) {
    std::string svg = WithoutComments(source);
    if (svg.find("<text") != svg.npos) throw std::runtime_error("it has a <text>: draw letters as shapes");
    std::set<std::string> ids, used;
    ForEachAttribute(svg, [&](const std::string& name, const std::string& value) {
        if (name == "id") ids.insert(value);
        if (name == "href" || name == "xlink:href") used.insert(value);
        if (size_t url = value.find("url("); url != value.npos)
            used.insert(value.substr(url + 4, value.find(')', url) - url - 4));
    });
    for (const std::string& target : used) {
        if (!target.starts_with("#"))
            throw std::runtime_error("it links to \"" + target.substr(0, 80) + "\": draw it here");
        if (!ids.contains(target.substr(1))) throw std::runtime_error("it uses " + target + ", which doesn't exist");
    }
}

// Cuts off empty edges, but leaves one empty row and column at each: that is what makes an edge smooth.
void CutEmptyEdges(Picture& picture) {
    int left = picture.width, top = picture.height, right = 0, bottom = 0;
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x)
            if (picture.pixels[(size_t(y) * picture.width + x) * 4 + 3]) {
                left = std::min(left, x), right = std::max(right, x + 1);
                top = std::min(top, y), bottom = std::max(bottom, y + 1);
            }
    if (right == 0) throw std::runtime_error("nothing is drawn in it");
    left = std::max(left - 1, 0), top = std::max(top - 1, 0);
    right = std::min(right + 1, picture.width), bottom = std::min(bottom + 1, picture.height);
    std::vector<uint8_t> rest;
    rest.reserve(size_t(right - left) * (bottom - top) * 4);
    for (int y = top; y < bottom; ++y) {
        const uint8_t* row = &picture.pixels[size_t(y) * picture.width * 4];
        rest.insert(rest.end(), row + left * 4, row + right * 4);
    }
    picture.left = left, picture.top = top, picture.width = right - left, picture.height = bottom - top;
    picture.pixels = std::move(rest);
}

}  // namespace

Settings ReadSettings(const std::string& name, const std::string& svg) {
    Settings settings;
    std::string folder = name.substr(0, name.find('/'));
    bool ui = folder == "ui" || folder == "icons";
    settings.scale = ui ? 2 : folder == "far" ? 0.5f : 1;
    settings.unit = ui ? 1 : 0.01f;

    Attributes attributes = RootAttributes(svg);
    std::array scale{settings.scale};
    ReadNumbers(attributes, "data-scale", scale);
    settings.scale = scale[0];
    ReadNumbers(attributes, "data-pivot", settings.pivot);
    ReadNumbers(attributes, "data-border", settings.border);
    if (attributes.contains("data-text")) {
        settings.text = attributes["data-text"];
        std::replace(settings.text.begin(), settings.text.end(), ' ', '\t');
    }
    return settings;
}

Picture Draw(const std::string& svg, float scale) {
    RefuseWhatIsNotDrawn(svg);
    GError* error = nullptr;
    std::unique_ptr<RsvgHandle, void (*)(void*)> handle(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error), g_object_unref);
    auto refuse = [&] {
        std::string why = error->message;
        g_error_free(error);
        throw std::runtime_error(why);
    };
    if (!handle) refuse();
    double width = 0, height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(handle.get(), &width, &height) || width <= 0 || height <= 0)
        throw std::runtime_error("its root needs a width and a height in plain numbers");

    Picture picture;
    picture.svgWidth = float(width), picture.svgHeight = float(height);
    picture.width = picture.fullWidth = std::max(1, int(std::lround(width * scale)));
    picture.height = picture.fullHeight = std::max(1, int(std::lround(height * scale)));
    if (std::max(picture.width, picture.height) > largest)
        throw std::runtime_error(fmt::format("it is {} x {} pixels large, and {} is the most: make it of pieces",
                                             picture.width, picture.height, largest));

    std::unique_ptr<cairo_surface_t, void (*)(cairo_surface_t*)> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, picture.width, picture.height), cairo_surface_destroy);
    std::unique_ptr<cairo_t, void (*)(cairo_t*)> cairo(cairo_create(surface.get()), cairo_destroy);
    cairo_scale(cairo.get(), picture.width / width, picture.height / height);
    RsvgRectangle all{0, 0, width, height};
    if (!rsvg_handle_render_document(handle.get(), cairo.get(), &all, &error)) refuse();
    cairo_surface_flush(surface.get());

    const unsigned char* source = cairo_image_surface_get_data(surface.get());
    int stride = cairo_image_surface_get_stride(surface.get());
    picture.pixels.resize(size_t(picture.width) * picture.height * 4);
    uint8_t* out = picture.pixels.data();
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x, out += 4) {
            uint32_t pixel;
            std::memcpy(&pixel, source + size_t(y) * stride + x * 4, 4);
            out[0] = uint8_t(pixel >> 16), out[1] = uint8_t(pixel >> 8), out[2] = uint8_t(pixel);
            out[3] = uint8_t(pixel >> 24);
        }
    CutEmptyEdges(picture);
    return picture;
}
