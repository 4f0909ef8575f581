import { texts as punches } from '../platform/app/container/punches/texts';
import { texts as container } from '../platform/app/container/texts';
import { texts as device } from '../platform/app/shell/device/texts';
import { texts as buttons } from '../platform/components/buttons/texts';
import { texts as display } from '../platform/components/display/texts';
import { texts as forms } from '../platform/components/forms/texts';
import { texts as messages } from '../platform/components/messages/texts';
import { texts as modals } from '../platform/components/modals/texts';
import { texts as people } from '../platform/components/people/texts';
import { texts as popovers } from '../platform/components/popovers/texts';
import { texts as selection } from '../platform/components/selection/texts';
import { addTexts, addTranslations } from '../platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../platform/core/i18n/localize';

/** What the app's own pages can come to show besides the start-up screens. */
export const ENGLISH = [
  ...[container, punches, device],
  ...[buttons, display, forms, messages, modals, people, popovers, selection],
];

/** The texts of the start-up screens, by locale. */
const startScreens = import.meta.glob<Texts>('../../resources/lang/*.json', { import: 'default' });
/** By language: those of the English texts that people see most. */
const translations = import.meta.glob<Texts>('./phoneLang/*.json', { import: 'default' });

/** Adds them all in the page's language, and in English what has no translation. */
export async function addPhoneTexts() {
  const [language] = PAGE_LOCALE.split('-');
  const parts = await Promise.all([
    startScreens[`../../resources/lang/${PAGE_LOCALE}.json`]?.(),
    translations[`./phoneLang/${language}.json`]?.(),
  ]);
  addTranslations(...parts.filter((texts) => texts !== undefined));
  addTexts(...ENGLISH);
}
