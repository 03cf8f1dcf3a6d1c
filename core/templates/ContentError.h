#pragma once

#include <QString>

#include <stdexcept>

namespace Quillmere {

/// Thrown for content that the game cannot use. The message names the file, the entry and the member, and then the
/// fault in one sentence.
class ContentError : public std::runtime_error {
public:
    ContentError(const QString& file, const QString& fault) : std::runtime_error((file + ": " + fault).toStdString()) {}
};

}
