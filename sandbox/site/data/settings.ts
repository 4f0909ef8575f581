import { User } from '@tovu/runtime';
import { getLocaleFirstWeekday } from '../../../ui/platform/core/dates/dateNames';
import { getWeekdayId } from '../../../ui/platform/core/dates/weekdays';
import { reloadPage } from '../../../ui/platform/core/http/reloadPage';
import { agreeToExit } from '../../../ui/platform/core/unsavedChanges/guardExit';
import { LeaveGuard } from '../../../ui/platform/core/unsavedChanges/LeaveGuard';
import { saveChanges } from './saveChanges';
import { read, siteService } from './siteService';

export interface Settings {
  locale: string;
  /** A day id such as "MON". */
  first_week_day: string;
  signing_method: string;
}

/** The client's languages, by their own names. The site's own pages have texts in three of them. */
export const LANGUAGES = [
  { locale: 'cs-CZ', name: 'Čeština' },
  { locale: 'da-DK', name: 'Dansk' },
  { locale: 'de-DE', name: 'Deutsch' },
  { locale: 'en-US', name: 'English' },
  { locale: 'en-AU', name: 'English (Australia)' },
  { locale: 'en-GB', name: 'English (United Kingdom)' },
  { locale: 'es-ES', name: 'Español' },
  { locale: 'es-MX', name: 'Español (México)' },
  { locale: 'fil-PH', name: 'Filipino' },
  { locale: 'fr-FR', name: 'Français' },
  { locale: 'fr-CA', name: 'Français (Canada)' },
  { locale: 'it-IT', name: 'Italiano' },
  { locale: 'nl-NL', name: 'Nederlands' },
  { locale: 'pl-PL', name: 'Polski' },
  { locale: 'pt-BR', name: 'Português' },
  { locale: 'ro-RO', name: 'Română' },
  { locale: 'tr-TR', name: 'Türkçe' },
];

const PATH = '/ui/settings/me';

const SETTINGS: Settings = { locale: '', first_week_day: '', signing_method: '' };

export const loadSettings = () => read<Settings>(PATH, SETTINGS);

/** Reloads the page after saving, since all its texts and dates depend on the settings. */
export async function saveSettings<Known extends Partial<Settings>>(settings: Known, known: Known) {
  const stored = await saveChanges<Settings, Partial<Settings>>(PATH, settings, known, {
    service: siteService,
    sample: SETTINGS,
    readAnew: loadSettings,
  });
  agreeToExit();
  reloadPage();
  return stored;
}

/** A new language changes the first day of the week, unless the user has chosen an unusual day. */
export function chooseLocale(
  { locale = '', first_week_day = '' }: Partial<Settings>,
  chosen: string,
) {
  const getDay = (code: string) => getWeekdayId(getLocaleFirstWeekday(code));
  const isUsual = !first_week_day || first_week_day === getDay(locale);
  return { locale: chosen, first_week_day: isUsual ? getDay(chosen) : first_week_day };
}

export async function changeLanguage(locale: string) {
  await LeaveGuard.leavePage();
  const { first_week_day } = User;
  // Loads the settings again, since another tab may have changed them.
  const known = await loadSettings().catch(() => ({ locale: User.locale?.id, first_week_day }));
  await saveSettings(chooseLocale(known, locale), known);
}
