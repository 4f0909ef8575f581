/** The functions of the phone that the phone app's native shell offers to its pages. */
export interface ShellBridge {
  device: ShellDevice;
  network: { isConnected(): boolean };
  secureStore: SecureStore;
  /** Finds the device's position. Some functions may be missing until the phone app has started. */
  geolocation: Geolocation;
  permissions: ShellPermissions;
  locationAccuracy: LocationAccuracy;
  splashScreen: { hide(): void };
  /** Opens the app's start page, which is one of the app's files. The query begins without "?". */
  openStartPage(query: string): void;
  /** Shows a native alert; settles when it has been dismissed. */
  alert(options: AlertOptions): Promise<void>;
  integrity: IntegrityCheck;
  biometrics: Biometrics;
  /** Sets the fingerprint prompt's language in older phone apps, where `biometrics` can't. */
  fingerprint?: PromptLocale;
  links: DeepLinks;
  nfc: Nfc;
  camera: Camera;
  files: ShellFiles;
  sharing: Sharing;
  browser?: InAppBrowser;
  email?: { compose(message: { to: string }): void };
  push?: PushMessaging;
  /** Push messages in phone apps older than `SHELL_VERSIONS.push`. */
  legacyPush?: PushMessaging;
}

/** The first version of the phone app that has each feature, for `Device.hasCompatibleVersion`. */
export const SHELL_VERSIONS = {
  biometrics: '1.57',
  faceId: '1.60',
  geolocation: '1.60',
  promptLocale: '1.61',
  fileOpening: '1.67',
  camera: '1.68',
  sharing: '1.79',
  /** From this app version on, `biometrics` sets the fingerprint prompt's language, not `fingerprint`. */
  biometricsLocale: '1.92',
  push: '1.105.8',
} as const;

export interface ShellDevice {
  /** The device's model, such as "iPhone15,3". */
  model: string;
  /** The device's operating system: "Android" or "iOS". */
  platform: string;
  /** The version of the device's operating system. */
  version: string;
  uuid: string;
  manufacturer?: string;
}

/** Stores texts by key. Reading a key that isn't stored rejects with a text that says so. */
export interface SecureStore {
  set(key: string, text: string): Promise<unknown>;
  get(key: string): Promise<string>;
  remove(key: string): Promise<unknown>;
}

export type ShellPermission =
  'granted' | 'grantedWhenInUse' | 'notRequested' | 'deniedOnce' | 'deniedAlways';

export interface ShellPermissions {
  getStatus(of: 'location' | 'camera'): Promise<ShellPermission>;
  /** Asks the user for a permission, and resolves with its new status. */
  request(of: 'location' | 'camera'): Promise<ShellPermission>;
}

export interface LocationAccuracy {
  canRequest(): Promise<boolean>;
  /** Asks the user to let the device locate itself with high accuracy; a refusal rejects. */
  request(): Promise<unknown>;
}

export interface AlertOptions {
  title: string;
  message: string;
  buttonLabel: string;
}

export interface IntegrityCheck {
  /** The name of the risk that was found: the device is rooted, jail-broken or instrumented. */
  findRisk(): Promise<string | undefined>;
}

export interface PromptLocale {
  /** Sets the language of the fingerprint prompt, given by its two-letter code. */
  setLocale(language: string): Promise<unknown>;
}

/** Stores secrets that only a fingerprint or face releases. Errors come as texts or records. */
export interface Biometrics extends PromptLocale {
  /** "face" for face recognition, anything else for a fingerprint sensor. */
  getType(): Promise<string>;
  has(key: string): Promise<boolean>;
  save(key: string, secret: string, needsUser: boolean): Promise<unknown>;
  /** Shows the fingerprint or face prompt, and resolves with the secret stored under the key. */
  verify(key: string, message: string, fallbackLabel?: string): Promise<string>;
  delete(key: string): Promise<unknown>;
}

export interface DeepLinks {
  /** Listens to links that open the app. Links from before there was a listener go to the first one. */
  subscribe(
    event: 'oauth-deep-link' | 'navigate-deep-link',
    listener: (link: { url: string }) => void,
  ): void;
}

export interface NfcTagEvent {
  tag?: { id?: number[]; ndefMessage?: unknown[]; [field: string]: unknown };
  [field: string]: unknown;
}

export interface Nfc {
  /** Rejects with the reason if the device can't read NFC tags, or can't do so now. */
  ensureEnabled(): Promise<unknown>;
  onTag(listener: (event: NfcTagEvent) => void): Promise<unknown>;
}

export interface Camera {
  /** Resolves with the photo as a data URL, the right way up. */
  takePicture(): Promise<string>;
  cleanUp(): Promise<unknown>;
}

export interface ShellFiles {
  /** Writes the file, over an older one of that name, and resolves with its address. */
  save(directory: 'documents' | 'externalData', name: string, data: Blob): Promise<string>;
  /** Opens a file with the device's viewer for its content type. */
  open(address: string, contentType: string): Promise<unknown>;
}

export interface Sharing {
  /** Resolves when the share sheet has opened, without waiting for the user. */
  share(content: { message?: string; subject?: string; file?: string }): Promise<unknown>;
}

export interface InAppBrowser {
  open(address: string, target: string, options?: string): Pick<Window, 'closed'> | null;
}

export interface PushMessage {
  /** Set when the user opened the app by tapping the notification. */
  tap?: string;
  messageType?: string;
  type?: string;
  id?: string | number;
}

export interface PushMessaging {
  hasPermission(): Promise<boolean>;
  requestPermission(): Promise<boolean>;
  onToken(listener: (token: string) => void): void;
  onTokenRefresh(listener: (token: string) => void): void;
  onMessage(listener: (message: PushMessage) => void, onError: (error: unknown) => void): void;
}

/** The event that the phone app fires on the document once it has set `window.shellBridge`. */
export const SHELL_READY_EVENT = 'shell-ready';

declare global {
  interface Window {
    /** Set by the phone app's own script, which may load after the client. */
    shellBridge?: ShellBridge;
  }
}

let startUp: Promise<ShellBridge> | undefined;

/** Resolves once the phone app has started, or at once if it has. In a browser, it stays pending. */
export function whenShellReady(): Promise<ShellBridge> {
  if (window.shellBridge) return Promise.resolve(window.shellBridge);
  startUp ??= new Promise((resolve) => {
    const handleReady = () => {
      if (!window.shellBridge) return;
      document.removeEventListener(SHELL_READY_EVENT, handleReady);
      startUp = undefined;
      resolve(window.shellBridge);
    };
    document.addEventListener(SHELL_READY_EVENT, handleReady);
  });
  return startUp;
}
