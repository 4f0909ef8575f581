import { wrapper } from '../../../core/react/wrapper';
import { fromNormalizedOptionValue } from '../common/lookupOptions';
import type { LookupPopupOwnerProps, LookupPopupSettings } from '../common/lookupPopupSettings';
import type { ReportLookupOption } from '../common/reportContract';

interface OwnerProps extends LookupPopupOwnerProps {
  /** Called with the key and the name of each selected record, in the fields that `settings` specifies. */
  onChange?: (value?: object[]) => void;
}

/** Makes a popup for selecting records of one kind, for screens that open the popup themselves. */
export const WithMultiSelectLookupPopupSettings = (settings: LookupPopupSettings) =>
  wrapper('WithMultiSelectLookupPopupSettings', (props: OwnerProps) => ({
    title: props.popupTitle ?? settings.popupTitle,
    popupWidth: props.popupWidth ?? settings.popupWidth,
    reportURI: settings.lookupReportURI,
    onChange: (rows?: readonly ReportLookupOption[]) =>
      props.onChange?.(rows?.map((row) => fromNormalizedOptionValue(row, settings))),
  }));
