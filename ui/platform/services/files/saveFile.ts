import { Device } from '../../core/shell/Device';
import { NativeFileService } from './NativeFileService';

/** Saves a file for the user. Browsers download it, and the phone app stores and opens it. */
export async function saveFile(content: Blob, name: string) {
  if (Device.hybrid) {
    await NativeFileService.nativeDownload(content, name, content.type);
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  // The browser reads the content after the click, so its address has to stay valid for a while.
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
}
