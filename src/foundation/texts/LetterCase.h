#pragma once

// Capitals and small letters of the languages that the game speaks.
namespace LetterCase {

// The distance between a capital and its small letter in the first pages of Unicode.
constexpr char32_t caseStep = 32;

inline bool IsCapital(char32_t letter) {
    return (letter >= U'A' && letter <= U'Z') || (letter >= U'À' && letter <= U'Þ' && letter != U'×') || letter == U'Œ';
}
inline bool IsSmall(char32_t letter) {
    return (letter >= U'a' && letter <= U'z') || (letter >= U'à' && letter <= U'þ' && letter != U'÷') || letter == U'œ';
}
inline char32_t Lower(char32_t letter) {
    if (letter == U'Œ') return U'œ';
    return IsCapital(letter) ? letter + caseStep : letter;
}
inline char32_t Upper(char32_t letter) {
    if (letter == U'œ') return U'Œ';
    return IsSmall(letter) ? letter - caseStep : letter;
}

}  // namespace LetterCase
