/*
 * Renders the rows in which the user picks a chart's dimensions, within the limits that the chart
 * type sets. No rows are stored here: an edit goes up through onChange as a function from the old
 * rows to the new ones. ChosenFieldRows receives the limits, the search for the next field and the
 * texts, and calls back for the content of each row, a ChosenFieldRow with the fields that this
 * row may hold.
 */
import { localize } from '@tovu/i18n';
import { ChosenFieldRow } from '../../charts/settings/ChosenFieldRow';
import { ContextInfoWithTooltip } from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import type { PivotChartType } from '../contract/chartRecords';
import type { TableFieldDescription } from '../contract/TableApi';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { findByUniqueName } from '../rules/exploreUtils';
import { ChosenFieldRows } from './ChosenFieldRows';
import type { DimensionRow } from './model/ChartEditState';
import { findNextDimension, getAvailableDimensions } from './model/fieldChoices';
import './texts';

type Rows = readonly DimensionRow[];

interface DimensionsInputSectionProps {
  fields: readonly TableFieldDescription[];
  dimensions: Rows;
  chartType: PivotChartType;
  /**
   * Takes a function and not finished rows, so that an edit builds on the rows current when it is
   * applied, even if they have changed since the last render.
   */
  onChange: (getDimensions: (old: Rows) => Rows) => void;
}

const TRACKING_IDS = {
  remove: '42cfc13f-276d-41f3-8878-39ffe63c8c10',
  add: '93b96ba2-78ac-44eb-b9c8-40d56e9a67a0',
};

/** The fields by which a chart splits its numbers. */
export function DimensionsInputSection({
  fields,
  dimensions,
  chartType,
  onChange,
}: DimensionsInputSectionProps) {
  // A minimum above 0 also marks the select of each row as required.
  const { minDimensions, maxDimensions } = PIVOT_CHART_TYPE_CONFIG[chartType];
  const title = localize(maxDimensions === 1 ? 'reports.dimension' : 'reports.dimensions');
  // Computed against all chosen rows, so it may leave out the field that a row itself holds. The
  // filter in the options therefore also admits the row's own uniqueName; without it, the select
  // could lack an option for its current value.
  const available = getAvailableDimensions(fields, dimensions);
  // A dimension whose field isn't in fields is named by its uniqueName. Index 1 is the second
  // dimension, the one that a bubble chart explains.
  return (
    <ChosenFieldRows
      title={title}
      onChange={onChange}
      rows={dimensions}
      minimum={minDimensions}
      maximum={maxDimensions}
      findNext={(rows) => findNextDimension(fields, rows)}
      getName={({ uniqueName }) => findByUniqueName(fields, uniqueName)?.caption ?? uniqueName}
      addLabel={localize('reports.addDimension')}
      noneLabel={localize('reports.noAvailableDimensions')}
      trackingIds={TRACKING_IDS}
    >
      {({ id, uniqueName }, index, { change, ...buttons }) => (
        <ChosenFieldRow
          {...buttons}
          name={`dimension-${id}`}
          label={title}
          isRequired={minDimensions > 0}
          value={uniqueName}
          options={fields
            .filter((field) => available.includes(field) || field.uniqueName === uniqueName)
            .map((field) => ({ value: field.uniqueName, label: field.caption || field.name }))}
          onChange={(chosen) => change({ id, uniqueName: chosen })}
          info={
            chartType === 'bubble' &&
            index === 1 && (
              <ContextInfoWithTooltip
                text={localize('insights_explorer.charts.bubbleChart.dimensions.secondTooltip')}
                trackingId="4427ddc4-b121-4880-a155-186d66b9dfed"
              />
            )
          }
        />
      )}
    </ChosenFieldRows>
  );
}
