import { localize } from '@tovu/i18n';
import { type ReactNode, useId, useRef, useState } from 'react';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { CheckBox } from '../../../components/selection/CheckBox';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { SuccessionPlanningChartSelector } from '../../selectors/kinds/surveys/SuccessionPlanningChartSelector';
import { isMetricChart } from '../model/chartConstants';
import type { ChartFields } from '../model/chartRecords';
import { ChartTypeButton } from './ChartTypeButton';
import { type ChartFlag, changeType, generateChartTitle, isBarType } from './chartForm';
import { type ChartTypeOption, listFieldsFor } from './chartTypeOptions';
import { ReportChartSettingCategoryOptions } from './ReportChartSettingCategoryOptions';
import { ReportChartSettingMetricOptions } from './ReportChartSettingMetricOptions';
import type { useChartForm } from './useChartForm';
import './texts';

interface ChartFormBodyProps {
  owner: ReturnType<typeof useChartForm>;
  chartFields: ChartFields;
}

/** What makes up a chart: its type, what it shows, and how. */
export function CreateReportChartSettingForm({ owner, chartFields }: ChartFormBodyProps) {
  const { types, form, change, chartSelectors } = owner;
  const { type } = form;
  const root = useRef<HTMLDivElement>(null);
  useEffectOnce(() => {
    // The panel that loaded had the focus, and is gone.
    if (document.activeElement === document.body) root.current?.querySelector('button')?.focus();
  });
  const [isMultiCategoryMode, setIsMultiCategoryMode] = useState(false);
  const toggleMultiCategoryMode = () => setIsMultiCategoryMode((isOn) => !isOn);
  const renderFlag = (name: ChartFlag, label: string) => (
    <CheckBox
      key={name}
      name={name}
      label={label}
      checked={form[name]}
      onChange={(isOn) => change(() => ({ [name]: isOn }))}
    />
  );
  return (
    <div ref={root} className="c-create-report-chart-settings__form">
      <Group title={localize('reports.chartType')} isRequired>
        <div className="c-create-report-chart-settings__types">
          {types.map((option) => (
            <ChartTypeButton
              key={option.id}
              {...option}
              isActive={option.id === type?.id}
              onClick={() => {
                if (option.id !== type?.id) change((old) => changeType(old, option, chartFields));
              }}
            />
          ))}
        </div>
      </Group>
      {type && (
        <>
          {chartSelectors.length > 0 && (
            <SuccessionPlanningChartSelector
              chartSelectors={chartSelectors}
              selectorParams={type.config.selectorParams}
              onEmptySelectorsCheck={owner.checkSelectors}
            />
          )}
          <Group
            title={localize(isMetricChart(type.id) ? 'reports.successionMetrics' : 'reports.data')}
            onDoubleClick={toggleMultiCategoryMode}
          >
            {!type.config.hideCategories && (
              <Group
                isRequired
                title={withAxis('reports.selectDataCategory', type.config.categoryAxisLabel)}
              >
                <ReportChartSettingCategoryOptions
                  {...{ type, change }}
                  rows={form.categories}
                  fields={listFieldsFor(type, chartFields.categoryOptions)}
                  areSeveralAllowed={
                    type.maxCategories !== type.minCategories &&
                    (isMultiCategoryMode || WITH_CATEGORIES.includes(type.id))
                  }
                />
              </Group>
            )}
            {hasStacks(type) && renderFlag('isStacked', localize('reports.showAsStackedChart'))}
            {!type.config.hideMetrics && (
              <Group
                isRequired
                title={withAxis('reports.selectDataMetric', type.config.metricAxisLabel)}
              >
                <ReportChartSettingMetricOptions
                  {...{ type, change }}
                  rows={form.metrics}
                  fields={listFieldsFor(type, chartFields.metricOptions)}
                  areSeveralAllowed={!WITH_ONE_METRIC.includes(type.id)}
                />
              </Group>
            )}
          </Group>
          <Group title={localize('reports.chartDisplay')}>
            <div className="c-create-report-chart-settings__flags">
              {LOOKS.map(([name, text, axis]) =>
                renderFlag(name, withAxis(text, type.config[axis])),
              )}
              {form.isStacked &&
                renderFlag('showStackSumLabels', localize('reports.selectItemsToStackSumLabels'))}
            </div>
          </Group>
        </>
      )}
      <TextInputControl
        name="chartTitle"
        label={localize('reports.displayOptionsTitle')}
        required
        value={form.title}
        onChange={(title: string) => change(() => ({ title, isTitleOwn: true }))}
      />
      <p className="c-create-report-chart-settings__generated">{generateChartTitle(form)}</p>
    </div>
  );
}

const WITH_CATEGORIES = ['VBAR', 'HBAR', 'LINE', 'EMHLINE'];
const WITH_ONE_METRIC = ['PIE', 'HEATMAP'];
const hasStacks = (type: ChartTypeOption) => type.config.canStacked || isBarType(type);

const LOOKS = [
  ['showCategoryTitle', 'reports.selectItemsToDisplayCategoryTitle', 'categoryAxisLabel'],
  ['showMetricTitle', 'reports.selectItemsToDisplayMetricTitle', 'metricAxisLabel'],
  ['showCategoryLabels', 'reports.selectItemsToDisplayCategoryLabels', 'categoryAxisLabel'],
  ['showDataLabels', 'reports.selectItemsToDisplayDataLabels', 'metricAxisLabel'],
] as const;

const withAxis = (key: string, axis: string) => localize(key) + (axis && ` (${axis})`);

interface GroupProps {
  title: string;
  isRequired?: boolean;
  onDoubleClick?: () => void;
  children: ReactNode;
}

function Group({ title, isRequired, onDoubleClick, children }: GroupProps) {
  const titleId = useId();
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset can't be laid out like this in all browsers.
    <div role="group" aria-labelledby={titleId} className="c-create-report-chart-settings__group">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a shortcut for those who know it. */}
      <div
        id={titleId}
        className="c-create-report-chart-settings__heading"
        onDoubleClick={onDoubleClick}
      >
        {title}
        {isRequired && (
          <span className="c-create-report-chart-settings__required-mark" aria-hidden="true">
            *
          </span>
        )}
      </div>
      {children}
    </div>
  );
}
