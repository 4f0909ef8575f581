import type { PopupWidth } from '../../popups/PopupWrapper';
import type { RecordFields } from './lookupOptions';

/** What tells the popup of one kind of lookup from another. */
export interface LookupPopupSettings extends RecordFields {
  lookupReportURI: string;
  popupTitle?: string;
  popupWidth?: PopupWidth;
}

export type LookupPopupOwnerProps = Pick<LookupPopupSettings, 'popupTitle' | 'popupWidth'>;
