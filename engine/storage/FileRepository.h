#pragma once

#include "engine/container/TypeName.h"
#include "engine/data/SerializationService.h"
#include "engine/storage/Folder.h"

namespace Quillmere {

/// One file of the data folder, encrypted unless told otherwise. Its name is also its pass phrase.
class StoredFile {
public:
    StoredFile(QString owner, const DataFolder& folder, QString name, bool useEncryption)
        : _owner(std::move(owner)), _folder(folder), _name(std::move(name)), _useEncryption(useEncryption) {}

    const QString& FileName() const { return _name; }
    QString FilePath() const { return _folder.path(_name); }
    bool HasFile() const { return _folder.has(_name); }

protected:
    QByteArray read() const;
    void write(const QByteArray& text) const;

private:
    FileError error(const QString& fault) const;

    const QString _owner; ///< stands in front of errors
    const DataFolder& _folder;
    const QString _name;
    const bool _useEncryption;
};

/// Keeps one object in a file. Every failure is thrown to the caller.
template<class T>
class FileRepository : public StoredFile {
public:
    explicit FileRepository(const DataFolder& folder, QString name = "loam.tide", bool useEncryption = true)
        : StoredFile(typeName<FileRepository>(), folder, std::move(name), useEncryption) {}

    T Load() const { return _serialization.Deserialize<T>(read()); }
    void Save(const T& value) const { write(_serialization.Serialize(value)); }

private:
    SerializationService _serialization;
};

}
