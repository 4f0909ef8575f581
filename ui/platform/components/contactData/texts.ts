/*
 * Registers the labels that the address and phone editors and their checks pass to `localize`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  employee: {
    callingCode: 'Code',
    country: 'Country',
    work_phone: 'Work phone',
    home_phone: 'Home phone',
    cell_phone: 'Mobile phone',
    primary: 'Preferred',
    primary_phone: 'Preferred phone',
  },
});
