/*
 * Stores typed values under text keys in a file of four lines per value, and guards the file with
 * a checksum kept in the preferences. Access to a value first runs Load, which calls read once and
 * remembers that in _isLoaded, while Save writes only when _isDirty is set. SaveLoadAndBackup puts
 * its own read around the plain one: it checks the file, falls back on the backup, and renews the
 * backup after a successful read.
 */
#include "devtools/library/SaveLoadModule.h"

#include "devtools/library/ChecksumCheckerModule.h"
#include "engine/device/Log.h"
#include "engine/storage/Preferences.h"

#include <charconv>

namespace Quillmere {

namespace {

using StoredValue = SaveLoadModule::Value;
using StoredValues = OrderedMap<QString, StoredValue>;

/// The names of the types in the file, in the order of the variant.
const QStringList storedTypeNames = {"System.Char", "System.Boolean", "System.Int32", "System.Single", "System.String"};
/// Key, type, value, and an empty one.
constexpr int LinesPerValue = 4;

bool isLineBreak(QChar character) { return character == '\n' || character == '\r'; }

struct LineOf {
    QString operator()(QChar value) const { return value; }
    QString operator()(bool value) const { return value ? "True" : "False"; }
    QString operator()(int value) const { return QString::number(value); }
    QString operator()(float value) const {
        char digits[32];
        // to_chars writes the shortest digits that read back as the same float, so 0.1f becomes
        // 0.1, whatever the locale.
        return QLatin1StringView(digits, std::to_chars(digits, std::end(digits), value).ptr);
    }
    // A break inside the text would shift all following lines and spoil the groups of four.
    QString operator()(QString value) const { return value.removeIf(isLineBreak); }
};

StoredValue valueOfLine(const QString& line, const QString& type) {
    bool fits = true;
    StoredValue value = line;
    if (type == "System.Char") {
        fits = line.size() == 1;
        if (fits) value = line.front();
    } else if (type == "System.Boolean") {
        fits = line.toLower() == "true" || line.toLower() == "false";
        value = line.toLower() == "true";
    } else if (type == "System.Int32") {
        value = line.toInt(&fits);
    } else if (type == "System.Single") {
        value = line.toFloat(&fits);
    }
    if (!fits) throw SaveLoadModule::SaveLoadException("'" + line + "' is no " + type + ".");
    return value;
}

/// Parses the lines. `complaint` makes the log message for a group of an unknown type from the number of its first
/// line.
StoredValues valuesOfLines(const QStringList& lines, const std::function<QString(qsizetype)>& complaint) {
    StoredValues values;
    // An incomplete group at the end is ignored. The text of one value ends in two line breaks and
    // splits into five parts, so the fifth, an empty one, is passed over here.
    for (qsizetype first = 0; first + LinesPerValue <= lines.size(); first += LinesPerValue) {
        if (storedTypeNames.contains(lines[first + 1]))
            values.set(lines[first], valueOfLine(lines[first + 2], lines[first + 1]));
        else
            Log::error(complaint(first));
    }
    return values;
}

}

std::optional<StoredValue> SaveLoadModule::find(const QString& key, const Value& ofType) {
    Load();
    const Value* stored = _values.find(storedKey(key));
    if (!stored) return std::nullopt;
    // Only the type held by ofType matters, not its value.
    if (stored->index() != ofType.index())
        throw SaveLoadException("Value with key = '" + storedKey(key) + "' is not of type '" +
                                storedTypeNames[qsizetype(ofType.index())] + "'!");
    return *stored;
}

void SaveLoadModule::put(const QString& key, Value value) {
    // Loading later would replace the whole map and lose the new value.
    Load();
    const QString stored = storedKey(key);
    const QChar* character = std::get_if<QChar>(&value);
    if (std::ranges::any_of(stored, isLineBreak) || (character && isLineBreak(*character)))
        throw SaveLoadException("A line break cannot be stored as a key or a character.");
    _values.set(stored, std::move(value));
}

QString SaveLoadModule::storedKey(const QString& key) const {
    return _hasher ? _hasher->CreateHashFromString(key, HashAlgorithms::SHA256) : key;
}

void SaveLoadModule::Clear() {
    _values.clear();
    // Marking the store as loaded keeps a later Load from bringing the old values back, and
    // marking it as changed lets Save write the empty text.
    _isLoaded = _isDirty = true;
}

QString SaveLoadModule::SaveString() const {
    QString text;
    for (const auto& [key, value] : _values)
        text += key + '\n' + storedTypeNames[qsizetype(value.index())] + '\n' + std::visit(LineOf(), value) + "\n\n";
    return text;
}

void SaveLoadModule::SetSaveString(const QString& text) {
    const QStringList lines = text.split('\n');
    _values =
        valuesOfLines(lines, [&](qsizetype first) { return "Unexpected TypeCode Empty for key = " + lines[first]; });
    _isLoaded = _isDirty = true;
}

void SaveLoadModule::Save() {
    if (!_isDirty) return;
    const QString text = SaveString();
    // Computed before anything is written, so a missing checksum module throws while the old file
    // is still intact.
    const QString checksum = checksums().CreateHashFromString(text, HashAlgorithms::MD5);
    _folder.write(_fileName, text.toUtf8());
    _preferences.write(checksumKey(), checksum);
    _preferences.save();
}

void SaveLoadModule::Load() {
    if (!_isLoaded) read();
}

void SaveLoadModule::read() {
    Log::info("Start Load!");
    QStringList lines;
    if (_folder.has(_fileName)) {
        lines = QString::fromUtf8(QByteArrayView(_folder.read(_fileName))).remove('\r').split('\n');
        // The file ends in a line break, which leaves an empty part behind it: one value gives
        // five parts, and four remain. An empty file gives no lines at all and loads as an empty
        // store.
        if (lines.last().isEmpty()) lines.removeLast();
        Log::info("Loaded decrypted file!");
    } else {
        Log::warning("Unable to find save file! " + _folder.path(_fileName));
    }
    if (lines.size() % LinesPerValue != 0) throw SaveLoadException("Corrupted save file!\n" + lines.join('\n'));
    _values = valuesOfLines(lines, [&](qsizetype first) {
        return "Unsupported type '" + lines[first + 1] + "' in line " + QString::number(first + 1);
    });
    _isLoaded = true;
    _isDirty = false;
}

bool SaveLoadModule::wasTamperedWith() const {
    // A file without a recorded checksum counts as unchanged and is judged only by whether it can
    // be read.
    return _preferences.has(checksumKey()) &&
           _preferences.read(checksumKey()) !=
               checksums().CreateHashFromFile(_folder.path(_fileName), HashAlgorithms::MD5);
}

const ChecksumCheckerModule& SaveLoadModule::checksums() const {
    if (const auto* module = _modules.GetModule<ChecksumCheckerModule>()) return *module;
    throw SaveLoadException("The checksum module is not registered.");
}

void SaveLoadAndBackup::read() {
    if (!_folder.has(_fileName) || wasTamperedWith()) return LoadBackup();
    try {
        // The qualified call runs the plain read instead of this function again.
        SaveLoadModule::read();
    } catch (const std::exception& error) {
        Log::info(QStringLiteral("Failed to load! BaseException:\n") + error.what());
        return LoadBackup();
    }
    // Reached only after a successful read, so a damaged file cannot replace the last good backup.
    _folder.copy(_fileName, _fileNameBackup);
}

void SaveLoadAndBackup::LoadBackup() {
    try {
        // The backup is put in place of the file and read without a checksum comparison, since the
        // recorded checksum belongs to the file it replaces. When neither exists, the result is an
        // empty store.
        if (_folder.has(_fileNameBackup)) _folder.copy(_fileNameBackup, _fileName);
        SaveLoadModule::read();
    } catch (const std::exception& error) {
        Log::warning(error.what());
        throw;
    }
}

}
