import { Device } from '../shell/Device';
import { SHELL_VERSIONS, type ShellPermission, whenShellReady } from '../shell/ShellBridge';

export const CAMERA_PERMISSION = {
  GRANTED: 'GRANTED',
  NOT_REQUESTED: 'NOT_REQUESTED',
  DENIED_ALWAYS: 'DENIED_ALWAYS',
  DENIED_ONCE: 'DENIED_ONCE',
} as const;
export type CameraPermission = keyof typeof CAMERA_PERMISSION;

/** Codes of errors that `getPicture` may reject with. */
export const CAMERA_ERRORS = { AccessToLibraryDenied: 20 } as const;

export const CameraService = {
  isCameraAvailable: () => Device.hasCompatibleVersion(SHELL_VERSIONS.camera),

  /** The camera permission. Asks the user for it if needed; `undefined` when the phone can't tell. */
  async getPermissions(): Promise<CameraPermission | undefined> {
    const { permissions } = await whenShellReady();
    try {
      const status = await permissions.getStatus('camera');
      const isOpen = status === 'notRequested' || status === 'deniedOnce';
      return toPermission(isOpen ? await permissions.request('camera') : status);
    } catch (error) {
      console.error(error);
      return undefined;
    }
  },

  /** Takes a photo; rejects with the phone shell's error, which may be one of `CAMERA_ERRORS`. */
  async getPicture() {
    const { camera } = await whenShellReady();
    const address = await camera.takePicture();
    const lastModified = Temporal.Now.instant().epochMilliseconds;
    return new File([readDataAddress(address)], `${lastModified}.jpg`, {
      type: 'image/jpeg',
      lastModified,
    });
  },

  /** Removes the temporary files that the camera has left on the phone. */
  async cleanUp() {
    const { camera } = await whenShellReady();
    return camera.cleanUp();
  },
};

function toPermission(status: ShellPermission) {
  if (status === 'granted' || status === 'grantedWhenInUse') return CAMERA_PERMISSION.GRANTED;
  return status === 'deniedOnce' ? CAMERA_PERMISSION.DENIED_ONCE : CAMERA_PERMISSION.DENIED_ALWAYS;
}

/** Decodes a data address without `fetch`, which fails offline or by the page's security policy. */
function readDataAddress(address: string) {
  const bytes = atob(address.slice(address.indexOf(',') + 1));
  return Uint8Array.from(bytes, (byte) => byte.charCodeAt(0));
}
