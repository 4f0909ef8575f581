import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { ListPageActionHelper } from '../../../../ui/platform/fluentForms/listPages/ListPageActionHelper';
import type { ReportProps } from '../../../../ui/platform/fluentForms/listPages/ListPageButton';
import { FormReport } from '../../../../ui/platform/reportsFramework/report/FormReport';
import { closeIncidents } from '../../data/incidents';
import { IncidentCellConverter } from './IncidentCellConverter';
import './texts';

const CONVERTERS = { 'go-to-item': IncidentCellConverter };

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
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.incidents.title')} />
      <PageLayout.Content>
        <FormReport
          reportURI="/hr/incident/Incidents"
          buttons={buttons}
          isAllowSelectAllPages
          externalDataCellConverters={CONVERTERS}
        />
      </PageLayout.Content>
    </PageLayout>
  );
}
