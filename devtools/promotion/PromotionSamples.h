#pragma once

#include "engine/platform/WhatsUpPlugin.h"
#include "engine/scene/Component.h"

namespace Quillmere {

/// Replaces a package manager: either every app counts as installed, or none.
class TrialApps : public WhatsUpPlugin {
public:
    bool IsAppInstalled(const QString&) const override { return installed; }
    void LaunchApp(const QString& packageName) override;

    bool installed = false;
};

/// Names a store, games to promote and a promotion service, all on the developer's server.
void installPromotionSamples(Container& game);

/// The developer's page that shows news, rating and promotion on demand.
class PromotionSamples : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool appsInstalled MEMBER _appsInstalled NOTIFY appsInstalledChanged)
public:
    void Construct(TrialApps& apps);

    Q_INVOKABLE void showNewsPage();
    Q_INVOKABLE void showRating();
    Q_INVOKABLE void showPromotion();
    Q_INVOKABLE void forgetHiddenNews();
    Q_INVOKABLE void toggleAppsInstalled();

signals:
    void appsInstalledChanged();

protected:
    INJECT(PromotionSamples)

private:
    TrialApps* _apps = nullptr;
    bool _appsInstalled = false;
};

}
