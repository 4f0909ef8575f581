import { wrapper } from '../../../core/react/wrapper';
import { fromNormalizedOptionValue } from '../common/lookupOptions';
import type { LookupPopupOwnerProps, LookupPopupSettings } from '../common/lookupPopupSettings';
import type { ReportLookupOption } from '../common/reportContract';

interface OwnerProps extends LookupPopupOwnerProps {
  /** Called with a record that has the two fields named in the settings, or with `undefined`. */
  onChange?: (value?: object) => void;
}

/** Makes the popup for one kind of record, for screens that open it themselves. */
export const WithSingleSelectLookupPopupSettings = (settings: LookupPopupSettings) =>
  wrapper('WithSingleSelectLookupPopupSettings', (props: OwnerProps) => ({
    title: props.popupTitle ?? settings.popupTitle,
    popupWidth: props.popupWidth ?? settings.popupWidth,
    reportURI: settings.lookupReportURI,
    onChange: (row?: ReportLookupOption) =>
      props.onChange?.(row && fromNormalizedOptionValue(row, settings)),
  }));
