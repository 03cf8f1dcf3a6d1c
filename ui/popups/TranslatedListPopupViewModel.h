#pragma once

#include "engine/data/EnumNames.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// The popup with the list of buildings or towns that must be built first.
class TranslatedListPopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString reason MEMBER _reason NOTIFY constructed)
    Q_PROPERTY(QStringList entryTexts MEMBER _entryTexts NOTIFY constructed)
public:
    /// The kinds of lists. Their names lead to the popup's texts.
    enum class ConstructionOption { Unset = 0, BuildProducerFirst = 1, BuildTownsFirst = 2 };
    Q_ENUM(ConstructionOption)

    struct ConstructionData {
        ConstructionOption Option;
        QStringList EntryTexts; ///< keys
    };

    void Construct(const ConstructionData& data) {
        _reason = enumName(data.Option);
        _entryTexts = data.EntryTexts;
        emit constructed();
    }

signals:
    void constructed();

protected:
    INJECT(TranslatedListPopupViewModel)
    QString subject() const override { return _reason + _entryTexts.join(','); }

private:
    QString _reason;
    QStringList _entryTexts;
};

}
