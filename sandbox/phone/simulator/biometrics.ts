/*
 * Simulates a fingerprint or face check that guards secrets in the phone's store. A dialog stands
 * in for the sensor, and the settings decide which sensor there is and how a check ends.
 */
import type { Biometrics } from '../../../ui/platform/core/shell/ShellBridge';
import { askUser } from './nativeDialog';
import { changeSettings, getSettings } from './settings';
import { store } from './store';

/**
 * The prefix keeps secrets apart from other texts in the same store: key "7" becomes
 * "biometrics:7".
 */
const keyOf = (key: string) => `biometrics:${key}`;

/** Rejects as real phones do: with a text for some errors, with a code for others. */
export const biometrics: Biometrics = {
  async getType() {
    const { biometrics: type } = getSettings();
    if (type === 'none') throw { code: -7, ErrorCode: '-7' };
    return type === 'face' ? 'face' : 'touch';
  },
  // The store rejects for a missing key, which here just means "no".
  has: (key) =>
    store.get(keyOf(key)).then(
      () => true,
      () => false,
    ),
  save: (key, secret) => store.set(keyOf(key), secret),
  delete: (key) => store.remove(keyOf(key)),
  setLocale: async (language) => language,

  async verify(key, message, fallbackLabel) {
    const isFace = (await biometrics.getType()) === 'face';
    // Read before the dialog opens, so a check without a stored secret fails without asking the
    // user.
    const secret = await store.get(keyOf(key)).catch(() => {
      throw { code: -5, ErrorCode: '-5' };
    });
    const answer = await askUser({
      title: isFace ? 'Face recognition' : 'Fingerprint',
      message,
      answers: {
        shown: isFace ? 'Look at the phone' : 'Touch the sensor',
        ...(fallbackLabel && { fallback: fallbackLabel }),
        cancelled: 'Cancel',
      },
    });
    if (answer === 'cancelled') throw 'Cancelled';
    if (answer !== 'shown') throw { code: -3, ErrorCode: '-3' };

    // Read after the answer, so a switch changed while the dialog is open still counts.
    const { biometricsOutcome: outcome } = getSettings();
    if (outcome === 'refused') throw { code: -1, ErrorCode: '-1' };
    if (outcome === 'changed') {
      // Like a real phone, deletes the secret stored for the user once fingerprints or faces have changed.
      await store.remove(keyOf(key));
      // The change is reported once. After a new save, the next check succeeds again.
      changeSettings({ biometricsOutcome: 'recognized' });
      throw 'KeyPermanentlyInvalidatedException';
    }
    return secret;
  },
};
