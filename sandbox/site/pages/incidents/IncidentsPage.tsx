/*
 * Embeds the report of incidents and adds two things to it: a button that closes the selected
 * ones, and a converter that makes titles clickable. The button works on the report's selection,
 * which it reads through the `reportContext` it is given on a click. Saving in the popup refreshes
 * the report through the same kind of context.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../../../ui/platform/fluentForms/listPages/ListPageButton';
import { EmbeddedPageReport } from '../../../../ui/platform/reportsFramework/report/EmbeddedPageReport';
import { buildLookupRowSelectionSettings } from '../../../../ui/platform/reportsFramework/report/ReportBasedLookupEntry';
import { closeIncidents } from '../../data/incidents';
import { WaitingPage } from '../../layout/WaitingPage';
import { ReportPlace } from '../../parts/ReportPlace';
import { IncidentCellConverter } from './IncidentCellConverter';
import './texts';

/**
 * Built once for the module, like the converters below, so the report gets the same objects on
 * each render.
 */
const ROW_SELECTION = buildLookupRowSelectionSettings({
  isMultiSelect: true,
  isSelectAllPagesAllowed: true,
});
/**
 * The key is the cell type whose rendering `IncidentCellConverter` takes over.
 */
const CONVERTERS = { 'go-to-item': IncidentCellConverter };

const close = ({ reportContext }: ReportProps) =>
  ListPageActionHelper.handleRawEndRequest({
    reportContext,
    request: ListPageActionHelper.getSelection(reportContext)
      .then(closeIncidents)
      .then((answer) => {
        // Reached only if `closeIncidents` succeeds, so after a failure the rows stay selected for
        // another try. The answer is passed on for `handleRawEndRequest`.
        ListPageActionHelper.clearSelection(reportContext);
        return answer;
      }),
  });

/** The incidents at work. Several can be closed at once, and each opens in a popup. */
export function IncidentsPage() {
  // The initializer runs once per mount, which keeps the same button component between renders.
  const [buttons] = useState(() => [
    {
      id: 'close',
      isStatic: true,
      isIcon: false,
      component: ListPageActionHelper.buildButton({
        label: localize('site.incidents.close'),
        isForSelection: true,
        onClick: close,
      }),
    },
  ]);
  const isNarrow = useIsMobileBreakpoint();
  const title = localize('site.incidents.title');
  return (
    <ReportPlace skeleton={<WaitingPage title={title} body="list" />}>
      <EmbeddedPageReport
        reportURI="/hr/incident/Incidents"
        reportTitle={title}
        isRenderMobileVersion={isNarrow}
        buttons={buttons}
        rowSelectionSettings={ROW_SELECTION}
        externalDataCellConverters={CONVERTERS}
      />
    </ReportPlace>
  );
}
