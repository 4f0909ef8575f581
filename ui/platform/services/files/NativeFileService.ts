import { Device } from '../../core/shell/Device';
import { SHELL_VERSIONS, whenShellReady } from '../../core/shell/ShellBridge';

/** Saves files on the phone, where a page can't download them. */
export const NativeFileService = {
  /** The folder in which the phone app stores files. In browsers, the promise never settles. */
  get getStorageLocation() {
    return whenShellReady().then(() => {
      if (Device.ios) return 'documents';
      if (Device.droid) return 'externalData';
      throw new Error('Files can’t be kept: this device is neither iOS nor Android.');
    });
  },

  isFileOpenerAvailable: () => Device.hasCompatibleVersion(SHELL_VERSIONS.fileOpening),

  /** Saves a file, and opens it with the phone's own viewer. */
  async nativeDownload(data: BlobPart, fileName: string, contentType = 'text/plain') {
    const location = await NativeFileService.getStorageLocation;
    const { files } = await whenShellReady();
    // Replaces slashes, since users may have typed the name, and it must not lead to another folder.
    const name = fileName.replace(/[\\/]/g, '_');
    const address = await files.save(location, name, new Blob([data], { type: contentType }));
    if (!NativeFileService.isFileOpenerAvailable()) {
      throw new Error('The file is saved, but this version of the app can’t open it.');
    }
    return files.open(address, contentType);
  },
};
