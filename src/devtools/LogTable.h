#pragma once

#include <string>
#include <string_view>
#include <vector>

// Tables for developers. In the log's file their cells are filled up to the width of the column, and parted by tabs.
namespace LogTable {

using Rows = std::vector<std::vector<std::string>>;
void Print(const std::string& title, const Rows& rows);

// A message as a label of that width shows it: what tabs part stands in columns, in smaller letters if they need it.
std::string ToColumns(std::string_view message, float letterSize, float width);

}  // namespace LogTable
