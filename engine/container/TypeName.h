#pragma once

#include <QString>

#include <string_view>

namespace Quillmere {

/// The name of a type as it stands in the code. T may be declared only.
template<class T>
QString typeName() {
    constexpr std::string_view function = __PRETTY_FUNCTION__;
    constexpr std::size_t begin = function.find("T = ") + 4;
    constexpr std::size_t end = function.find_first_of(";]", begin);
    return QString::fromLatin1(function.data() + begin, end - begin).remove("Quillmere::");
}

/// Tells types apart, and names them.
using TypeKey = QString (*)();

}
