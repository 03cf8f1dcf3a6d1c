#pragma once

#include <QString>

#include <stdexcept>

namespace Quillmere {

/// What designers wrote and the game cannot use. Its message is one sentence behind the file, the entry and the member.
class ContentError : public std::runtime_error {
public:
    ContentError(const QString& file, const QString& fault) : std::runtime_error((file + ": " + fault).toStdString()) {}
};

}
