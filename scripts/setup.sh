# Sourced by ./run, ./test and ./dev: installs what the game needs and is missing.
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

game_packages=(
  libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libxfixes3 libxss1 libxtst6
  libgl1 libglx-mesa0 libgl1-mesa-dri libegl1 libfontconfig1 fonts-noto-cjk
)
virtual_screen_packages=(xvfb xauth xdotool)

fail() {
  echo "$1" >&2
  exit 1
}

# Does nothing on systems that are not Debian's kin: their desktops bring these libraries along.
require_packages() {
  command -v dotnet >/dev/null || fail "Install the .NET 10 SDK first."
  command -v dpkg-query >/dev/null || return 0

  local missing=() package as_root=() installed
  installed=$(dpkg-query -W -f='${db:Status-Status} ${Package}\n' "$@" 'libicu[0-9]*' 2>/dev/null) || true
  for package in "$@"; do
    grep -qx "installed $package" <<<"$installed" || missing+=("$package")
  done
  # ICU's package name carries its version; the development package always leads to the current one.
  grep -q '^installed libicu[0-9]' <<<"$installed" || missing+=(libicu-dev)
  [ ${#missing[@]} -gt 0 ] || return 0

  [ "$(id -u)" -eq 0 ] || as_root=(sudo)
  echo "Installing ${missing[*]}"
  "${as_root[@]}" apt-get update -qq &&
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
      apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null ||
    fail "Could not install them. As root, run: apt-get install ${missing[*]}"
}

# Runs a command on the user's screen, or on a virtual one where there is none.
# Left to itself, that one restarts whenever its last window closes, and turns away the next meanwhile.
on_screen() {
  if [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || ! command -v xvfb-run >/dev/null; then
    "$@"
  else
    xvfb-run --auto-servernum --server-args='-screen 0 2560x1440x24 -noreset' "$@"
  fi
}
