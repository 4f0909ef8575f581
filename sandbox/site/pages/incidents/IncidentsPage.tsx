import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { EmbeddedReport } from '../../../../ui/platform/fluentForms/listPages/EmbeddedReport';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../../../ui/platform/fluentForms/listPages/ListPageButton';
import { closeIncidents } from '../../data/incidents';
import { DateCellConverter, IncidentCellConverter } from './cellConverters';
import './texts';

const CONVERTERS = { incident: IncidentCellConverter, date: DateCellConverter };

const close = ({ reportContext }: ReportProps) =>
  ListPageActionHelper.handleRawEndRequest({
    reportContext,
    request: ListPageActionHelper.getSelection(reportContext)
      .then(closeIncidents)
      .then((answer) => {
        ListPageActionHelper.clearSelection(reportContext);
        return answer;
      }),
  });

/** What went wrong at work. Several are closed at once; each opens in a popup. */
export function IncidentsPage() {
  const [buttons] = useState(() => [
    ListPageActionHelper.buildButton({
      label: localize('site.incidents.close'),
      isForSelection: true,
      onClick: close,
    }),
  ]);
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.incidents.title')} />
      <PageLayout.Content>
        <EmbeddedReport
          reportURI="/hr/incident/Incidents"
          buttons={buttons}
          isAllowSelectAllPages
          externalDataCellConverters={CONVERTERS}
        />
      </PageLayout.Content>
    </PageLayout>
  );
}
