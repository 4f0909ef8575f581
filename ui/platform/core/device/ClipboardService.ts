import { Device } from '../shell/Device';

export const ClipboardService = {
  /** Copies the text, and returns whether that worked. Works only while a click is handled. */
  copyText(text: string) {
    const field = document.createElement('textarea');
    field.className = 'u-outside-viewport';
    field.readOnly = true;
    field.value = text;
    const focused = document.activeElement;
    document.body.append(field);
    field.focus({ preventScroll: true });
    field.select();
    // Uses `execCommand`, since `navigator.clipboard` needs a secure page, and confirms too late.
    const isCopied = document.execCommand('copy');
    field.remove();
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    return isCopied;
  },

  /** Whether images can be copied. The shell on Android can't, although it has `navigator.clipboard`. */
  canCopyImg() {
    const isAndroidShell = Device.hybrid && Device.droid;
    return !isAndroidShell && 'ClipboardItem' in window && Boolean(navigator.clipboard?.write);
  },

  /** Starts copying, and returns whether that is possible. The image may be a promise that is still pending. */
  copyImg(image: Blob | Promise<Blob>) {
    if (!ClipboardService.canCopyImg()) return false;
    const item = new ClipboardItem({ 'image/png': image });
    navigator.clipboard.write([item]).catch(console.error);
    return true;
  },
};
