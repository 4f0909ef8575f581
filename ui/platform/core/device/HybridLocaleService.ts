import { newDebugger, User } from '@tovu/runtime';
import { Device } from '../shell/Device';
import { SHELL_VERSIONS, whenShellReady } from '../shell/ShellBridge';

const debug = newDebugger('Shell::HybridLocaleService');

/** Languages whose usual code has three letters. */
const TWO_LETTER_CODES: Record<string, string> = { fil: 'tl' };

export const HybridLocaleService = {
  /** The user's, as two letters. */
  getLanguage() {
    const [language = 'en'] = (User.locale?.id || 'en').toLowerCase().split('-');
    return TWO_LETTER_CODES[language] ?? language;
  },

  /** Has the fingerprint prompt speak the user's language; only Android's doesn't by itself. */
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
