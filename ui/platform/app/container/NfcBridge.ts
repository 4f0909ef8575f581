import { localize } from '@tovu/i18n';
import { createTaskQueue } from '../../core/async/createTaskQueue';
import { Device } from '../../core/shell/Device';
import { type NfcTagEvent, whenShellReady } from '../../core/shell/ShellBridge';
import { StorageService } from '../../core/storage/StorageService';
import { NFC_EVENTS } from '../../core/user/UserConfig';
import './texts';

const inTurn = createTaskQueue();

/** Stores the last NFC tag on the device, where the company's site can read it. */
export const NfcBridge = {
  /** Rejects with a text for the user if the device can't read NFC tags. */
  async checkNfcAvailability() {
    try {
      if (!Device.hybrid) throw new Error('There is no phone shell.');
      const { nfc } = await whenShellReady();
      await nfc.ensureEnabled();
    } catch {
      throw localize('core.nfcNotSupportedDeviceMessage');
    }
  },

  /** Starts listening to NFC tags. Never rejects, even if the device can't read them. */
  async processBridgeNFCRequest() {
    try {
      await NfcBridge.checkNfcAvailability();
      const { nfc } = await whenShellReady();
      await nfc.onTag((event) => inTurn(() => keepTag(event)).catch(console.error));
    } catch (reason) {
      console.log('nfc is not available for the device', reason);
    }
  },
};

async function keepTag(event: NfcTagEvent) {
  await StorageService.clear([NFC_EVENTS.NFC_EVENT]);
  if (event.tag) await StorageService.setAsync(NFC_EVENTS.NFC_EVENT, event);
}
