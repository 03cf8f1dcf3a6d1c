/*
 * Reads files whole and replaces them whole, and turns failures to open, read, commit or delete
 * into a FileError with the system's reason.
 */
#include "engine/storage/Folder.h"

#include <QDir>
#include <QFileInfo>
#include <QSaveFile>
#include <QStandardPaths>

namespace Quillmere {

namespace {

[[noreturn]] void fail(const char* what, const QFileDevice& file) {
    throw FileError(QString("%1 %2: %3").arg(what, file.fileName(), file.errorString()));
}

}

bool Folder::has(const QString& name) const { return QFileInfo(path(name)).isFile(); }

QByteArray Folder::read(const QString& name) const {
    QFile file(path(name));
    if (!file.open(QIODevice::ReadOnly)) fail("Cannot read", file);
    QByteArray content = file.readAll();
    // readAll returns what it has got even when it fails midway, so only the error tells.
    if (file.error() != QFileDevice::NoError) fail("Cannot read", file);
    return content;
}

DataFolder::DataFolder() : Folder(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)) {}

void DataFolder::write(const QString& name, const QByteArray& content, Readers readers) const {
    QSaveFile file(path(name));
    // The temporary file is created beside the target, so the folder must exist before open.
    QDir().mkpath(QFileInfo(file.fileName()).path());
    if (!file.open(QIODevice::WriteOnly)) fail("Cannot write", file);
    // Set before the content is written, so that others cannot read it in the meantime.
    if (readers == Readers::Nobody) file.setPermissions(QFileDevice::ReadOwner | QFileDevice::WriteOwner);
    file.write(content);
    // An earlier failure of write also shows here, and then the old file stays.
    if (!file.commit()) fail("Cannot write", file);
}

void DataFolder::remove(const QString& name) const {
    QFile file(path(name));
    if (file.exists() && !file.remove()) fail("Cannot delete", file);
}

}
