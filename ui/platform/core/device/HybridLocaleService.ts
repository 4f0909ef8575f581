import { newDebugger, User } from '@tovu/runtime';
import { Device } from '../shell/Device';
import { SHELL_VERSIONS, whenShellReady } from '../shell/ShellBridge';

const debug = newDebugger('Shell::HybridLocaleService');

/** Two-letter codes of languages whose usual code has three letters. */
const TWO_LETTER_CODES: Record<string, string> = { fil: 'tl' };

export const HybridLocaleService = {
  /** The user's language, as a two-letter code. */
  getLanguage() {
    const [language = 'en'] = (User.locale?.id || 'en').toLowerCase().split('-');
    return TWO_LETTER_CODES[language] ?? language;
  },

  /** Sets the fingerprint prompt to the user's language. Needed on Android only. */
  async updateHybridLocale() {
    const isAndroidShell = Device.hybrid && Device.droid;
    if (!isAndroidShell || !Device.hasCompatibleVersion(SHELL_VERSIONS.promptLocale)) return;
    const { biometrics, fingerprint } = await whenShellReady();
    const isCurrent = Device.hasCompatibleVersion(SHELL_VERSIONS.biometricsLocale);
    const language = HybridLocaleService.getLanguage();
    await (isCurrent ? biometrics : fingerprint)?.setLocale(language);
    debug(`Touch id locale has been set to '${language}'.`);
  },
};
