#pragma once

// Where a line may end, in all languages of the game. Latin and Korean lines end between words, Japanese ones between
// the parts of a sentence, and no line starts with a closing mark or ends with an opening one.
namespace LineBreaks {

bool Allowed(char32_t before, char32_t after);

}  // namespace LineBreaks
