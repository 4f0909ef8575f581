/*
 * Builds the email, call and share buttons from whatever is known about the employee, as plain
 * objects that the page turns into styled buttons.
 */
import { localize } from '@tovu/i18n';
import { ShareButton } from '../../../../ui/platform/components/share/ShareButton';
import { SystemBrowser } from '../../../../ui/platform/core/navigation/SystemBrowser';
import type { Person } from '../../data/people';
import './texts';

/** Buttons to contact an employee, and to share the page. They are disabled until the employee has loaded. */
export const listContacts = (person?: Person) => [
  {
    label: localize('site.person.email'),
    icon: 'icon-email',
    isDisabled: !person?.email,
    // The address is put in when the button is clicked; `isDisabled` keeps "undefined" out of it.
    open: () => SystemBrowser.open(`mailto:${person?.email}`, '_self'),
  },
  {
    label: localize('site.person.call'),
    icon: 'icon-phone',
    isDisabled: !person?.phone,
    open: () => SystemBrowser.open(`tel:${person?.phone}`, '_self'),
  },
  {
    label: localize('site.person.share'),
    icon: 'icon-share',
    isDisabled: !person,
    // `openSharePopup` returns a function, hence the second pair of parentheses.
    open: () =>
      ShareButton.openSharePopup([{ link: location.href, qrTitle: person?.display_name ?? '' }])(),
  },
];
