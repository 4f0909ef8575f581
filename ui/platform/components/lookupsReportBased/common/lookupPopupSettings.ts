import type { PopupWidth } from '../../popups/PopupWrapper';
import type { RecordFields } from './lookupOptions';

/** The settings of a lookup's popup for one kind of record. */
export interface LookupPopupSettings extends RecordFields {
  lookupReportURI: string;
  popupTitle?: string;
  popupWidth?: PopupWidth;
}

export type LookupPopupOwnerProps = Pick<LookupPopupSettings, 'popupTitle' | 'popupWidth'>;
