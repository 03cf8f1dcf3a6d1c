#pragma once

namespace Quillmere {

/// By default, the first thread that notices a lost X server ends the process at once, and that is usually the render
/// thread. After this call only the main thread ends it, by exit().
void leaveLostScreenToMainThread();

}
