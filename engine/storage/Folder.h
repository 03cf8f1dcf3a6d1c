#pragma once

#include <QByteArray>
#include <QString>
#include <stdexcept>

namespace Quillmere {

/// Thrown when a file cannot be read or written. The message names the file and the reason.
struct FileError : std::runtime_error {
    explicit FileError(const QString& message) : std::runtime_error(message.toStdString()) {}
};

/// The files of one folder, by name.
class Folder {
public:
    explicit Folder(QString path) : _path(std::move(path)) {}

    QString path(const QString& name) const { return _path + '/' + name; }
    bool has(const QString& name) const;
    /// The whole file.
    QByteArray read(const QString& name) const;

private:
    QString _path;
};

/// The files that ship with the game.
class ShippedFolder : public Folder {
public:
    ShippedFolder() : Folder(":/Fernhallow/content") {}
};

/// The files that the game writes on this device.
class DataFolder : public Folder {
public:
    DataFolder();
    explicit DataFolder(const QString& path) : Folder(path) {}

    /// The users of the machine that may read a file besides the player.
    enum class Readers { Everybody, Nobody };

    /// Replaces the file as a whole: after a crash it holds either the old or the new content.
    void write(const QString& name, const QByteArray& content, Readers readers = Readers::Everybody) const;
    void copy(const QString& from, const QString& to) const { write(to, read(from)); }
    void remove(const QString& name) const;
};

}
