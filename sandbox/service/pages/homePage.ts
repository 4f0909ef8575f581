/*
 * Derives the home page's title and root attributes from a session: the language from the person's
 * settings, the name and colours from the company.
 */
import { LOCALES } from '../../../ui/platform/runtime/stores/pageLocale';
import { getCompany } from '../data/companies';
import { settingsOf } from '../data/users';
import { getEmployee } from '../people';
import type { Service } from '../Service';
import type { Session } from '../sessions';

/** What the root element of the home page tells the client before its first script runs. */
export function describeHomePage(
  service: Service,
  { account_id, company_id }: Session,
  wantedLocale?: unknown,
) {
  // A wanted locale counts only if it equals a supported one; anything else falls back to the
  // person's own setting.
  const locale =
    LOCALES.find((code) => code === wantedLocale) ??
    settingsOf(getEmployee(service, account_id)).locale;
  const { name, brand_color } = getCompany(company_id);
  // Without a brand colour this stays falsy, and the attribute below is left out. The JSON is
  // URI-encoded, so the client has to decode it before parsing.
  const theme = brand_color && {
    id: 22,
    brand_color,
    primary_color: brand_color,
    secondary_color: brand_color,
    font_color: '#ffffff',
  };
  return {
    title: name,
    attributes: {
      lang: locale,
      'data-lang': locale,
      ...(theme && { 'data-theme-settings': encodeURIComponent(JSON.stringify(theme)) }),
    },
  };
}

export type HomePage = ReturnType<typeof describeHomePage>;
