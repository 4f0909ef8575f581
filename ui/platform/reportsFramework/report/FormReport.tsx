import { useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { RowSelectionMode } from '../model/reportRecords';
import { LookupReport } from './LookupReport';
import type { EmbeddedReportProps } from './layers/HostedReport';
import { buildLookupRowSelectionSettings } from './ReportBasedLookupEntry';

interface FormReportProps extends EmbeddedReportProps {
  /** All rows of the report can be chosen at once. */
  isAllowSelectAllPages?: boolean;
  /** Given to the buttons. */
  externalContext?: object;
}

/** A list with its buttons: the `embeddedReport` of a form's report widgets. */
export function FormReport({ isAllowSelectAllPages, externalContext, ...props }: FormReportProps) {
  const externalContextProvider = useEvent(() => externalContext);
  const [rowSelectionSettings] = useState(() =>
    // Without buttons there is nothing to choose rows for.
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
