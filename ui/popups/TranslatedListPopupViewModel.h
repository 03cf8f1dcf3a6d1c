#pragma once

#include "engine/data/EnumNames.h"
#include "ui/popups/PopupViewModel.h"

namespace Quillmere {

/// Names what has to be built before something else.
class TranslatedListPopupViewModel : public PopupViewModel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString reason MEMBER _reason NOTIFY constructed)
    Q_PROPERTY(QStringList entryTexts MEMBER _entryTexts NOTIFY constructed)
public:
    /// The texts of the popup are found by this name.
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

private:
    QString _reason;
    QStringList _entryTexts;
};

}
