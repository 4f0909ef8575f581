/** How the people of a country write numbers, money, dates and times. */
export const locales = {
  'en-US': {
    id: 'en-US',
    locale_id: 1,
    date_format: 'MM/DD/YYYY',
    decimal_separator: '.',
    group_separator: ',',
    currency_code: 'USD',
    currency_symbol: '$',
    use_currency_code: false,
    employee_currency_code: 'USD',
    employee_currency_symbol: '$',
    total_time_decimal: false,
    time_of_day_am_pm: true,
  },
  'de-DE': {
    id: 'de-DE',
    locale_id: 2,
    date_format: 'DD.MM.YYYY',
    decimal_separator: ',',
    group_separator: '.',
    currency_code: 'EUR',
    currency_symbol: '€',
    use_currency_code: false,
    employee_currency_code: 'EUR',
    employee_currency_symbol: '€',
    total_time_decimal: true,
    time_of_day_am_pm: false,
  },
  'fr-FR': {
    id: 'fr-FR',
    locale_id: 3,
    date_format: 'DD/MM/YYYY',
    decimal_separator: ',',
    // A no-break space keeps an amount on one line.
    group_separator: '\u00a0',
    currency_code: 'EUR',
    currency_symbol: '€',
    use_currency_code: true,
    employee_currency_code: 'EUR',
    employee_currency_symbol: '€',
    total_time_decimal: false,
    time_of_day_am_pm: false,
  },
};

/**
 * Follows the keys above, so a new locale extends the type by itself. Each key has to equal the id
 * in its entry. That id is typed as a plain string, so it can't index the object without a check
 * or a cast. Texts go by the first two letters: languageOfLocale turns "fr-FR" into "fr", and
 * anything but "de" and "fr" into English.
 */
export type LocaleId = keyof typeof locales;
