import { Device } from '../shell/Device';

export const ClipboardService = {
  /** Whether the text has been copied. Works only while a click is handled. */
  copyText(text: string) {
    const field = document.createElement('textarea');
    field.className = 'u-outside-viewport';
    field.readOnly = true;
    field.value = text;
    const focused = document.activeElement;
    document.body.append(field);
    field.focus({ preventScroll: true });
    field.select();
    // The newer interface needs a secure page and answers too late for a message beside the button.
    const isCopied = document.execCommand('copy');
    field.remove();
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    return isCopied;
  },

  /** The shell on Android has the interface, but it doesn't work there. */
  canCopyImg() {
    const isAndroidShell = Device.hybrid && Device.droid;
    return !isAndroidShell && 'ClipboardItem' in window && Boolean(navigator.clipboard?.write);
  },

  /** Whether copying has begun. The image may still be in the making. */
  copyImg(image: Blob | Promise<Blob>) {
    if (!ClipboardService.canCopyImg()) return false;
    const item = new ClipboardItem({ 'image/png': image });
    navigator.clipboard.write([item]).catch(console.error);
    return true;
  },
};
