#pragma once

namespace Quillmere {

/// Whichever thread first notices that the X server is gone would end the process there and then, and that is usually
/// the one that draws. After this call only the main thread ends it, by exit().
void leaveLostScreenToMainThread();

}
