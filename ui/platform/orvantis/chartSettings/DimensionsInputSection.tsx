import { localize } from '@tovu/i18n';
import { ChartFormGroup } from '../../charts/settings/ChartFormGroup';
import { ChosenFieldRow, useRowsFocus } from '../../charts/settings/ChosenFieldRow';
import { IconButton } from '../../components/buttons/IconButton';
import { ContextInfoWithTooltip } from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import type { PivotChartType } from '../contract/chartRecords';
import type { TableFieldDescription } from '../contract/TableApi';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { findByUniqueName } from '../rules/exploreUtils';
import type { DimensionRow } from './model/ChartEditState';
import { findNextDimension, getAvailableDimensions } from './model/fieldChoices';
import './EditPanel.css';
import './texts';

type Rows = readonly DimensionRow[];

interface DimensionsInputSectionProps {
  fields: readonly TableFieldDescription[];
  dimensions: Rows;
  chartType: PivotChartType;
  onChange: (getDimensions: (old: Rows) => Rows) => void;
}

/** The fields by which a chart splits its numbers. */
export function DimensionsInputSection({
  fields,
  dimensions,
  chartType,
  onChange,
}: DimensionsInputSectionProps) {
  const list = useRowsFocus(dimensions.length);
  const { minDimensions, maxDimensions } = PIVOT_CHART_TYPE_CONFIG[chartType];
  const title = localize(maxDimensions === 1 ? 'reports.dimension' : 'reports.dimensions');
  const available = getAvailableDimensions(fields, dimensions);
  const canAdd = dimensions.length < maxDimensions && available.length > 0;
  const add = () =>
    onChange((old) => {
      const next = findNextDimension(fields, old);
      return next ? [...old, next] : old;
    });
  return (
    <ChartFormGroup title={title} isRequired={minDimensions > 0}>
      <div ref={list} className="c-chart-form__rows">
        {dimensions.map(({ id, uniqueName }, index) => {
          const caption = findByUniqueName(fields, uniqueName)?.caption ?? uniqueName;
          return (
            <ChosenFieldRow
              key={id}
              name={`dimension-${id}`}
              label={title}
              isRequired={minDimensions > 0}
              value={uniqueName}
              options={fields
                .filter((field) => available.includes(field) || field.uniqueName === uniqueName)
                .map((field) => ({ value: field.uniqueName, label: field.caption || field.name }))}
              onChange={(chosen) =>
                onChange((old) =>
                  old.map((row) => (row.id === id ? { id, uniqueName: chosen } : row)),
                )
              }
              info={
                chartType === 'bubble' &&
                index === 1 && (
                  <ContextInfoWithTooltip
                    text={localize('insights_explorer.charts.bubbleChart.dimensions.secondTooltip')}
                    trackingId="4427ddc4-b121-4880-a155-186d66b9dfed"
                  />
                )
              }
              remove={
                dimensions.length > minDimensions && {
                  label: localize('reports.removeField', [caption]),
                  trackingId: '42cfc13f-276d-41f3-8878-39ffe63c8c10',
                  onClick: () => onChange((old) => old.filter((row) => row.id !== id)),
                }
              }
              add={
                canAdd &&
                index === dimensions.length - 1 && {
                  label: localize('reports.addDimension'),
                  trackingId: '93b96ba2-78ac-44eb-b9c8-40d56e9a67a0',
                  onClick: add,
                }
              }
            />
          );
        })}
        {!dimensions.length && (
          <IconButton
            iconName="icon-plus"
            modifiers="m-left-offset"
            buttonClasses="c-edit-chart__single-button"
            title={localize(canAdd ? 'reports.addDimension' : 'reports.noAvailableDimensions')}
            isDisabled={!canAdd}
            onClick={add}
          >
            {localize('actions.add')}
          </IconButton>
        )}
      </div>
    </ChartFormGroup>
  );
}
