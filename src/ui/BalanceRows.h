#pragma once

class Text;

// Makes a text so narrow that all its rows are about as long, and no last word stands alone. It may be as wide as `width`.
void BalanceRows(Text& text, float width);
