import { type ShellDevice, whenShellReady } from './ShellBridge';

export const DeviceInfoService = {
  /** The shell's record of the device, after its start-up event; never settles outside the shell. */
  getInfo: async (): Promise<ShellDevice> => (await whenShellReady()).device,
};
