import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { wrapper } from '../../../core/react/wrapper';
import type { ReportLookupOption } from '../common/reportContract';
import { PlainSingleSelectReportLookupPopup } from '../singleSelect/SingleSelectReportLookupPopup';
import './texts';

interface ContactPopupProps {
  /** The account whose contacts are listed. */
  accountId: number | string;
  hiddenContactIds?: readonly number[];
  popupTitle?: string;
  /** Called with the id of the selected contact. */
  onChange?: (id?: ReportLookupOption['value']) => void;
  close?: () => void;
}

export const WithContactSelectPopupSettings = (settings: {
  lookupReportURI: string;
  popupTitle?: string;
}) =>
  wrapper(
    'WithContactSelectPopupSettings',
    ({ accountId, hiddenContactIds = [], popupTitle, onChange }: ContactPopupProps) => ({
      title: popupTitle ?? settings.popupTitle,
      reportURI: settings.lookupReportURI,
      reportParams: {
        AccountId: accountId,
        isMSS: accountId !== User.account_id,
        HiddenContactIds: hiddenContactIds.join(','),
      },
      // Only calls the `onChange` callback, since the popup closes by itself.
      onChange: (row?: ReportLookupOption) => onChange?.(row?.value),
    }),
  );

/** A popup in which the user selects one of an employee's contacts. */
export const ContactSelectPopup = WithContactSelectPopupSettings({
  lookupReportURI: '/lookup/AccountContactLookup',
  get popupTitle() {
    return localize('contacts.browseAndSelectContact');
  },
})(PlainSingleSelectReportLookupPopup);
