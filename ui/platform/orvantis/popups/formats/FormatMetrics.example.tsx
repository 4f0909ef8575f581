/*
 * Renders two buttons that open the number format popups on a test table, one for the table itself
 * and one for a chart built from the table's own measures.
 */
import { useState } from 'react';
import { Row } from '../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { MetricFormatService } from '../../formats/MetricFormatService';
import { getActiveMeasures } from '../../rules/measureUtils';
import { createTestTable } from '../../table/createTestTable';
import { openFormatChartMetrics, openFormatMetrics } from './openFormatMetrics';

export function Popups() {
  // The initializer function runs once, so formats applied in the popup stay in the same table
  // across renders.
  const [table] = useState(() => createTestTable());
  const { slice } = table.getReport();
  const { formats, metaFields } = table.getDataModel();
  // The chart panel expects each metric with its format already resolved, so it is added here.
  const chartMetrics = getActiveMeasures(slice.measures).map((measure) => ({
    ...measure,
    metricFormat: MetricFormatService.getMetricFormat(formats, measure, metaFields),
  }));
  return (
    <Row>
      <StyledButton
        label="Format the table"
        onClick={() => openFormatMetrics({ tableApi: table, measureUniqueName: 'Cost' })}
      />
      <StyledButton
        label="Format a chart"
        onClick={() =>
          openFormatChartMetrics({
            allMeasures: table.getAllMeasures(),
            chartModel: { chartMetrics, metaFields, savedChartSettings: { slice } },
            // Rejects each time, to show how the panel stays open with a reason.
            onSave: () => Promise.reject(new Error('Not now.')),
          })
        }
      />
    </Row>
  );
}
