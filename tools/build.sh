# Shared by ./play and ./test: brings the packages, builds, and finds a screen.

say() { printf '%s\n' "$*" >&2; }
die() { say "$*"; exit 1; }

# find, without the folders of builds.
find_own() { find . -type d \( -name 'build*' ! -name buildings -o -name '.?*' \) -prune -o "$@"; }

install_packages() {
    local wanted missing
    mapfile -t wanted < tools/packages.txt
    if ! command -v dpkg-query >/dev/null; then
        [ -e "$BUILD/build.ninja" ] && return
        say "This is not Debian, so these packages (or their like) must be there already: ${wanted[*]}"
        return
    fi
    missing=$(comm -23 <(printf '%s\n' "${wanted[@]}" | sort) \
        <(dpkg-query -W -f '${db:Status-Abbrev}${Package}\n' 2>/dev/null | sed -n 's/^ii //p' | sort))
    # Only a test wants this sound server, and installing it would remove the one of many desktops.
    ! command -v pipewire-pulse >/dev/null || missing=$(grep -vx pulseaudio <<<"$missing" || true)
    [ -z "$missing" ] && return
    # shellcheck disable=SC2086
    set -- $missing
    local root=""
    if [ "$(id -u)" != 0 ]; then
        sudo -n true 2>/dev/null || [ -t 0 ] && command -v sudo >/dev/null && root=sudo
        [ -n "$root" ] || die "These packages are missing, and only root may install them: $*"
    fi
    say "Installing $# packages."
    { $root apt-get update -qq && $root env DEBIAN_FRONTEND=noninteractive \
        apt-get install -y -qq --no-install-recommends "$@"; } >"$BUILD/packages.log" 2>&1 \
        || die "The packages could not be installed ($BUILD/packages.log says why): $*"
}

# On a terminal, keeps one line up to date from the "[12/345]" with which Ninja begins its lines.
show_progress() {
    [ -t 2 ] || { cat >/dev/null; return; }
    local line
    while IFS= read -r line; do
        [[ $line =~ ^\[([0-9]+)/([0-9]+)\] ]] && printf '\r\033[K%s of %s steps' "${BASH_REMATCH[@]:1}" >&2
    done
    printf '\r\033[K' >&2
}

# Fails when a C++ file is not laid out as .clang-format says. Other versions of the tool lay out differently.
check_format() {
    command -v clang-format-14 >/dev/null || { say "The format is not checked: clang-format-14 is missing."; return; }
    find_own \( -name '*.h' -o -name '*.cpp' \) -print0 \
        | xargs -0 -n 100 -P "${JOBS:-$(nproc)}" clang-format-14 --dry-run --Werror 2>"$BUILD/format.log" \
        || die "These files need clang-format-14 -i: $(grep -oE '^[^ :]+\.(h|cpp)' "$BUILD/format.log" | sort -u | xargs)"
}

# build TARGET [CMAKE OPTION...]
build() {
    local target=$1 strict=OFF
    shift
    [ -n "${CI:-}" ] && strict=ON
    say "Building $target in $BUILD."
    export CCACHE_BASEDIR=$PWD CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime
    local options=(-DCMAKE_BUILD_TYPE="${BUILD_TYPE:-Release}" -DCMAKE_CXX_COMPILER_LAUNCHER=ccache
        -DCMAKE_COMPILE_WARNING_AS_ERROR=$strict -DONLY="${ONLY:-}" "$@")
    # Ninja configures again by itself when a file of the build has changed, come or gone.
    if [ "${options[*]}" != "$(cat "$BUILD/configured" 2>/dev/null)" ]; then
        cmake -S . -B "$BUILD" -G Ninja "${options[@]}" >"$BUILD/configure.log" 2>&1 \
            || { tail -n 20 "$BUILD/configure.log" >&2; die "The build could not be set up."; }
        echo "${options[*]}" >"$BUILD/configured"
    fi
    cmake --build "$BUILD" --target "$target" ${JOBS:+-j "$JOBS"} 2>&1 | tee "$BUILD/build.log" | show_progress
    [ "${PIPESTATUS[0]}" = 0 ] \
        || { grep -vE '^(ccache|:) ' "$BUILD/build.log" | grep -E -A 8 'FAILED|rror' | head -n 80 >&2; die "The build failed; $BUILD/build.log has all of it."; }
}

has_screen() { [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; }

# Starts a virtual screen that ends with this script.
virtual_screen() {
    local ready
    ready=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1600x1200x24 -nolisten tcp -noreset 3>"$ready" 2>/dev/null &
    SCREEN=$!
    trap 'kill $SCREEN 2>/dev/null' EXIT
    for _ in $(seq 100); do [ -s "$ready" ] && break; sleep 0.05; done
    [ -s "$ready" ] || die "The virtual screen (Xvfb) did not start."
    DISPLAY=:$(cat "$ready")
    export DISPLAY
    unset WAYLAND_DISPLAY
    rm -f "$ready"
}
