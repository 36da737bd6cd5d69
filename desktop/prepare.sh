# Sourced by ./run, ./drive and ./test: installs what a bare Debian or Ubuntu lacks to show a window, and finds a screen.

prepare_libraries() {
    [ "$(uname -s)" = Linux ] && command -v apt-get >/dev/null || return 0
    local wanted=(libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6 libasound2) missing=() package
    [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || wanted+=(xvfb xauth)
    for package in "${wanted[@]}"; do
        # Newer releases call some of them "…t64".
        { dpkg-query -W -f '${db:Status-Status}\n' "$package" "${package}t64" 2>/dev/null || true; } | grep -qx installed || missing+=("$package")
    done
    [ ${#missing[@]} -gt 0 ] || return 0
    echo "Installing ${missing[*]}" >&2
    local root=(); [ "$(id -u)" = 0 ] || root=(sudo)
    "${root[@]}" apt-get update -qq >&2
    DEBIAN_FRONTEND=noninteractive "${root[@]}" apt-get install -y -qq --no-install-recommends "${missing[@]}" >&2
}

# Runs a command on the screen there is, or on a virtual one; the tests can do without either.
on_screen() {
    if [ "$(uname -s)" != Linux ] || [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || ! command -v xvfb-run >/dev/null; then
        "$@"
    else
        xvfb-run -a -s "-screen 0 1280x2500x24" "$@"
    fi
}
