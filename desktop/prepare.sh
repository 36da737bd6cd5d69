# Sourced by ./run, ./drive and ./test: installs what a bare Debian or Ubuntu lacks to show a window, and finds a screen.

prepare_libraries() {
    [ "$(uname -s)" = Linux ] && command -v apt-get >/dev/null || return 0
    local wanted=(libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6 libasound2) missing=() package
    [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || wanted+=(xvfb)
    for package in "${wanted[@]}"; do
        # Newer releases call some of them "…t64".
        { dpkg-query -W -f '${db:Status-Status}\n' "$package" "${package}t64" 2>/dev/null || true; } | grep -qx installed || missing+=("$package")
    done
    [ ${#missing[@]} -gt 0 ] || return 0
    echo "Installing ${missing[*]}" >&2
    install_packages "${missing[@]}" >&2 || echo "That failed; trying all the same." >&2
}

install_packages() {
    local root=() names=() package
    [ "$(id -u)" = 0 ] || root=(sudo)
    "${root[@]}" apt-get update -qq || return
    for package in "$@"; do
        apt-cache show "${package}t64" >/dev/null 2>&1 && package+=t64
        names+=("$package")
    done
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${names[@]}"
}

# Where there is no screen, makes a virtual one. It ends with this process, so a program should take this shell's place: then it
# gets signals such as that of Ctrl+C, too, and has time to save.
prepare_screen() {
    [ "$(uname -s)" = Linux ] && [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && command -v Xvfb >/dev/null || return 0
    local number
    read -r number < <(exec setsid setpriv --pdeathsig TERM Xvfb -displayfd 1 -screen 0 1280x2500x24 -nolisten tcp 2>/dev/null) || return 0
    export DISPLAY=":$number"
}
