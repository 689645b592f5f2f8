interface MiniGameHost {
  getSystemInfoSync?: () => { model?: string };
}

const userAgent = navigator.userAgent;
const onNative = 'PlatformClass' in window;
const onMiniClient = /MiniGame|SwanGame/.test(userAgent);
const onAndroid = /Android/i.test(userAgent);
// Tablets of this maker call themselves desktops, but no desktop of theirs takes five fingers.
const onIOS =
  /iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && navigator.maxTouchPoints > 1);

/** What the page and device are. */
export const device = {
  userAgent,
  onAndroid,
  onIOS,
  onMiniClient,
  onNative,
  /** A notched screen; the layer manager decides again from the aspect ratio. */
  onIPhoneX: hasNotch(),
  get clientWidth(): number {
    return window.innerWidth;
  },
  get clientHeight(): number {
    return window.innerHeight;
  },
  get pixelRatio(): number {
    return window.devicePixelRatio || 1;
  },
};

function hasNotch(): boolean {
  if (onNative) return /iPhone10,[36]/.test(userAgent);
  if (!onMiniClient) return false;
  const host = (window as { wx?: MiniGameHost }).wx;
  return host?.getSystemInfoSync?.().model?.includes('iPhone X') ?? false;
}
