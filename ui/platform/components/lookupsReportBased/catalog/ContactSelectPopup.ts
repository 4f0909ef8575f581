import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { wrapper } from '../../../core/react/wrapper';
import type { ReportLookupOption } from '../common/reportContract';
import { PlainSingleSelectReportLookupPopup } from '../singleSelect/SingleSelectReportLookupPopup';
import './texts';

interface ContactPopupProps {
  /** Whose contacts they are. */
  accountId: number | string;
  hiddenContactIds?: readonly number[];
  popupTitle?: string;
  /** Gets the contact's id. */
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
      // The popup closes by itself.
      onChange: (row?: ReportLookupOption) => onChange?.(row?.value),
    }),
  );

/** Chooses one of a person's contacts. */
export const ContactSelectPopup = WithContactSelectPopupSettings({
  lookupReportURI: '/lookup/AccountContactLookup',
  get popupTitle() {
    return localize('contacts.browseAndSelectContact');
  },
})(PlainSingleSelectReportLookupPopup);
