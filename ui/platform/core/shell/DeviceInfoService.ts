import { type ShellDevice, whenShellReady } from './ShellBridge';

export const DeviceInfoService = {
  /** The shell's record of the device. The promise stays pending outside the shell. */
  getInfo: async (): Promise<ShellDevice> => (await whenShellReady()).device,
};
