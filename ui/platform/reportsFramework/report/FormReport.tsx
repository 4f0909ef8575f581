import { useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { RowSelectionMode } from '../model/reportRecords';
import { LookupReport } from './LookupReport';
import type { EmbeddedReportProps } from './layers/HostedReport';
import { buildLookupRowSelectionSettings } from './ReportBasedLookupEntry';

interface FormReportProps extends EmbeddedReportProps {
  /** Whether the user can select all rows of the report at once. */
  isAllowSelectAllPages?: boolean;
  /** Data and functions of the form around the report, for the buttons that it adds above the report. */
  externalContext?: object;
}

/** A report with buttons inside a form. Forms get this component as a field's `embeddedReport`. */
export function FormReport({ isAllowSelectAllPages, externalContext, ...props }: FormReportProps) {
  const externalContextProvider = useEvent(() => externalContext);
  const [rowSelectionSettings] = useState(() =>
    // Rows are selected by their keys only if there are buttons, since nothing else uses the selection.
    props.buttons?.length
      ? buildLookupRowSelectionSettings({
          isMultiSelect: true,
          isSelectAllPagesAllowed: isAllowSelectAllPages,
        })
      : { mode: RowSelectionMode.SINGLE_SELECT },
  );
  return (
    <LookupReport
      {...props}
      rowSelectionSettings={rowSelectionSettings}
      externalContextProvider={externalContextProvider}
    />
  );
}
