#include "ui/texts/Localized.h"

namespace Quillmere {

Localized::Localized() { connect(this, &Localized::wantedChanged, this, &Localized::localize); }

void Localized::Construct(Localizer& localizer) {
    _localizer = &localizer;
    localizer.OnLocalizerReady.add(this, &Localized::localize);
    localize();
}

void Localized::localize() {
    if (!_localizer) return;
    const QString text = _localizer->Localize(_key, _parameters);
    if (text != std::exchange(_text, text)) emit textChanged();
}

}
