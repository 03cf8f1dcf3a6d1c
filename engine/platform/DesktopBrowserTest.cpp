/*
 * Opens three links through Qt with a substitute program that accepts only the first, and expects
 * the other two in OnFailed.
 */
#include "engine/platform/DesktopBrowser.h"

#include "engine/testing/ComesTrue.h"
#include "engine/testing/StandInOpener.h"

#include <QDesktopServices>
#include <gtest/gtest.h>

namespace Quillmere {
namespace {

TEST(DesktopBrowserTest, tellsWhenTheDesktopHasNoProgramForALink) {
    const StandInOpener opener("[ \"$1\" = https://a.test/1 ]\n");
    DesktopBrowser browser;
    QStringList failed;
    const auto listening = browser.OnFailed.subscribe([&](const QUrl& url) { failed << url.toString(); });
    for (const char* address : {"https://a.test/1", "https://a.test/2", "https://a.test/3"})
        EXPECT_TRUE(QDesktopServices::openUrl(QUrl(address)));
    EXPECT_TRUE(comesTrue([&] { return failed.size() == 2; }));
    // The processes may end in either order.
    failed.sort();
    EXPECT_EQ(failed, QStringList({"https://a.test/2", "https://a.test/3"}));
}

}
}
