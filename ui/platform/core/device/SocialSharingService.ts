import { Device } from '../shell/Device';
import { SHELL_VERSIONS, whenShellReady } from '../shell/ShellBridge';

interface SharedImage {
  message?: string;
  subject?: string;
  dataUrl: string;
}

export const SocialSharingService = {
  isCompatible: () => Device.hasCompatibleVersion(SHELL_VERSIONS.sharing),

  /** Opens the phone's share sheet, without waiting for what the user does there. */
  async shareImg({ message, subject, dataUrl }: SharedImage) {
    const { sharing } = await whenShellReady();
    await sharing.share({ message, subject, file: dataUrl });
  },
};
