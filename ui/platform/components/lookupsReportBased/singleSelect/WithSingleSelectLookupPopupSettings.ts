import { wrapper } from '../../../core/react/wrapper';
import { fromNormalizedOptionValue } from '../common/lookupOptions';
import type { LookupPopupOwnerProps, LookupPopupSettings } from '../common/lookupPopupSettings';
import type { ReportLookupOption } from '../common/reportContract';

interface OwnerProps extends LookupPopupOwnerProps {
  /** Called with the key and the name of the selected record, in the fields that `settings` specifies. */
  onChange?: (value?: object) => void;
}

/** Makes a popup for selecting a record of one kind, for screens that open the popup themselves. */
export const WithSingleSelectLookupPopupSettings = (settings: LookupPopupSettings) =>
  wrapper('WithSingleSelectLookupPopupSettings', (props: OwnerProps) => ({
    title: props.popupTitle ?? settings.popupTitle,
    popupWidth: props.popupWidth ?? settings.popupWidth,
    reportURI: settings.lookupReportURI,
    onChange: (row?: ReportLookupOption) =>
      props.onChange?.(row && fromNormalizedOptionValue(row, settings)),
  }));
