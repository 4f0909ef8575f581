import { type Biometrics, whenShellReady } from '../../shell/ShellBridge';

const getPlugin = async (): Promise<Biometrics> => (await whenShellReady()).biometrics;

/** The shell's key store for secrets that a fingerprint or face releases. Waits for the shell. */
export const BiometricsPlugin = {
  has: async (key: string) => (await getPlugin()).has(key),
  save: async (key: string, secret: string, needsUser: boolean) =>
    (await getPlugin()).save(key, secret, needsUser),
  verify: async (key: string, message: string, fallbackLabel?: string) =>
    (await getPlugin()).verify(key, message, fallbackLabel),
  getBiometryType: async () => (await getPlugin()).getType(),
  delete: async (key: string) => (await getPlugin()).delete(key),
  /** The phone's id; `undefined` outside the phone shell. Doesn't wait until the shell is ready. */
  getDeviceId: async () => window.shellBridge?.device.uuid,
};
