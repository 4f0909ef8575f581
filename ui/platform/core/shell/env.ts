/** The platform that the page runs on, as the browser's user agent describes it. */
interface Env {
  platform: 'android' | 'ios' | 'browser';
  /** Whether the page runs inside the phone shell. */
  hybrid: boolean;
  droid: boolean;
  ios: boolean;
  wp8: boolean;
  /** The rotation of the screen in degrees; absent on desktops. */
  mobile?: number;
  engineVersion?: number;
  /** Loads a script. Scripts run in the order of the calls. */
  loadScript(name: string): void;
}

declare global {
  var env: Env | undefined;
}

/** The platform that the page runs on, a phone's app or a browser. Detected at the first call. */
export function getEnv(): Env {
  globalThis.env ??= readEnv(navigator.userAgent);
  return globalThis.env;
}

export function readEnv(userAgent: string): Env {
  const ua = userAgent.toLowerCase();
  const platform = readPlatform(ua);
  return {
    platform,
    hybrid: platform !== 'browser',
    droid: ua.includes('android'),
    ios: /iphone|ipod|ipad/.test(ua),
    wp8: ua.includes('iemobile'),
    mobile: window.orientation,
    ...(platform === 'ios' && { engineVersion: ua.includes('appversion/1.6') ? 5 : 6 }),
    loadScript,
  };
}

function readPlatform(ua: string) {
  if (ua.includes('hybrid/android')) return 'android';
  return ua.includes('hybrid/ios') ? 'ios' : 'browser';
}

function loadScript(name: string) {
  const script = document.createElement('script');
  script.src = name;
  script.async = false;
  document.head.append(script);
}
