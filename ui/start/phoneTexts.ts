import { texts as containerServices } from '../platform/app/container/services/texts';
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
import { addTexts, mergeTexts } from '../platform/core/i18n/addTexts';
import { PAGE_LOCALE, type Texts } from '../platform/core/i18n/localize';

/** What the app's own pages can come to show besides the texts of the start-up screens. */
export const ENGLISH = [
  ...[container, containerServices, device],
  ...[buttons, display, forms, messages, modals, people, popovers, selection],
];

/** By language: the part of it that people see on those pages. */
const translations = import.meta.glob<Texts>('./phoneLang/*.json', { import: 'default' });

/** Adds them in the page's language, and in English what has no translation. */
export async function addPhoneTexts() {
  const [language] = PAGE_LOCALE.split('-');
  const translated = await translations[`./phoneLang/${language}.json`]?.();
  globalThis.__locales ??= {};
  globalThis.__locales[PAGE_LOCALE] = mergeTexts(
    globalThis.__locales[PAGE_LOCALE] ?? {},
    translated ?? {},
  );
  addTexts(...ENGLISH);
}
