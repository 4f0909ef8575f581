import { Device } from '../../core/shell/Device';
import { NativeFileService } from './NativeFileService';

/** Hands a file to the user: browsers download it, the phone keeps it and opens it. */
export async function saveFile(content: Blob, name: string) {
  if (Device.hybrid) {
    await NativeFileService.nativeDownload(content, name, content.type);
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(content);
  link.download = name;
  link.click();
  // The browser reads it after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
}
