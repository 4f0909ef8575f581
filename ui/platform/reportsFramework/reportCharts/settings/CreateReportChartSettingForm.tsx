/*
 * Draws the body of the chart form: the type buttons, the data, the display flags and the title.
 * The values come from `owner`, and edits of the form go back through `change` as functions of the
 * old form; only the switch for several categories is local state. Without a type, just the type
 * buttons and the title part are shown. Category options are worked out against the chosen metrics
 * and metric options against the chosen categories, so each list depends on what is chosen in the
 * other.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { ChartFormGroup } from '../../../charts/settings/ChartFormGroup';
import { ChartTypeButton } from '../../../charts/settings/ChartTypeButton';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { CheckBox } from '../../../components/selection/CheckBox';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { SuccessionPlanningChartSelector } from '../../selectors/kinds/surveys/SuccessionPlanningChartSelector';
import { isMetricChart } from '../model/chartConstants';
import type { ChartFields } from '../model/chartRecords';
import { type ChartFlag, changeType, generateChartTitle, isBarType } from './chartForm';
import { type ChartTypeOption, listFieldsFor } from './chartTypeOptions';
import { listOptions } from './chosenFields';
import { ReportChartSettingCategoryOptions } from './ReportChartSettingCategoryOptions';
import { ReportChartSettingMetricOptions } from './ReportChartSettingMetricOptions';
import type { useChartForm } from './useChartForm';
import './texts';

/**
 * The type is taken from the hook itself, so a change to what `useChartForm` returns is checked
 * here as well.
 */
interface ChartFormBodyProps {
  owner: ReturnType<typeof useChartForm>;
  chartFields: ChartFields;
}

/** The fields of the form for a chart: its type, its data, and how it looks. */
export function CreateReportChartSettingForm({ owner, chartFields }: ChartFormBodyProps) {
  const { types, form, change, chartSelectors } = owner;
  const { type } = form;
  // Keeps the search for a button inside the form, so the focus lands on the first chart type and
  // not on a button elsewhere in the panel.
  const root = useRef<HTMLDivElement>(null);
  useEffectOnce(() => {
    // Focuses the first button if the focus was lost with the panel that was shown during loading.
    if (document.activeElement === document.body) root.current?.querySelector('button')?.focus();
  });
  // Toggled by a double click on the data group. While on, types outside `WITH_CATEGORIES` can
  // have several categories, too, provided that their maximum differs from their minimum.
  // Switching it off takes away the add and delete buttons but leaves the chosen rows in place.
  const [isMultiCategoryMode, setIsMultiCategoryMode] = useState(false);
  const toggleMultiCategoryMode = () => setIsMultiCategoryMode((isOn) => !isOn);
  // The flag's name is also its key in the form, so ticking `isStacked` changes the form by `{
  // isStacked: true }` and nothing else.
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
    <div ref={root} className="c-chart-form">
      <ChartFormGroup title={localize('reports.chartType')} isRequired>
        <div className="c-chart-form__types">
          {types.map((option) => (
            <ChartTypeButton
              key={option.id}
              icon={option.config.icon}
              label={option.label}
              tooltip={option.config.tooltip}
              isActive={option.id === type?.id}
              onClick={() => {
                // A click on the active type is ignored, so the form isn't converted again. The
                // columns are passed along because the new type may need more of them: a type with
                // at least two categories has to find a second one for a chart that has one.
                if (option.id !== type?.id) change((old) => changeType(old, option, chartFields));
              }}
            />
          ))}
        </div>
      </ChartFormGroup>
      {type && (
        <>
          {chartSelectors.length > 0 && (
            <SuccessionPlanningChartSelector
              chartSelectors={chartSelectors}
              selectorParams={type.config.selectorParams}
              onEmptySelectorsCheck={owner.checkSelectors}
            />
          )}
          <ChartFormGroup
            title={localize(isMetricChart(type.id) ? 'reports.successionMetrics' : 'reports.data')}
            onDoubleClick={toggleMultiCategoryMode}
          >
            {!type.config.hideCategories && (
              <ChartFormGroup
                isRequired
                title={withAxis('reports.selectDataCategory', type.config.categoryAxisLabel)}
              >
                <ReportChartSettingCategoryOptions
                  type={type}
                  change={change}
                  rows={form.categories}
                  fields={listOptions(
                    listFieldsFor(type, chartFields.categoryOptions),
                    form.metrics,
                  )}
                  areSeveralAllowed={
                    type.maxCategories !== type.minCategories &&
                    (isMultiCategoryMode || WITH_CATEGORIES.includes(type.id))
                  }
                />
              </ChartFormGroup>
            )}
            {hasStacks(type) && renderFlag('isStacked', localize('reports.showAsStackedChart'))}
            {!type.config.hideMetrics && (
              <ChartFormGroup
                isRequired
                title={withAxis('reports.selectDataMetric', type.config.metricAxisLabel)}
              >
                <ReportChartSettingMetricOptions
                  type={type}
                  change={change}
                  rows={form.metrics}
                  fields={listOptions(
                    listFieldsFor(type, chartFields.metricOptions),
                    form.categories,
                  )}
                  areSeveralAllowed={!WITH_ONE_METRIC.includes(type.id)}
                />
              </ChartFormGroup>
            )}
          </ChartFormGroup>
          <ChartFormGroup title={localize('reports.chartDisplay')}>
            <div className="c-chart-form__flags">
              {LOOKS.map(([name, text, axis]) =>
                renderFlag(name, withAxis(text, type.config[axis])),
              )}
              {form.isStacked &&
                renderFlag('showStackSumLabels', localize('reports.selectItemsToStackSumLabels'))}
            </div>
          </ChartFormGroup>
        </>
      )}
      <TextInputControl
        name="chartTitle"
        label={localize('reports.displayOptionsTitle')}
        required
        value={form.title}
        onChange={(title: string) => change(() => ({ title, isTitleOwn: true }))}
      />
      <p className="c-chart-form__generated">{generateChartTitle(form)}</p>
    </div>
  );
}

/**
 * These types offer several categories without the double click. The limits still apply: a type
 * with a minimum and a maximum of 1 gets no add button even if it is listed here.
 */
const WITH_CATEGORIES = ['VBAR', 'HBAR', 'LINE', 'EMHLINE'];
/**
 * These types get no buttons to add or delete a metric, whatever their `maxMetrics` says.
 */
const WITH_ONE_METRIC = ['PIE', 'HEATMAP'];
/**
 * Bar types offer stacking even if their config doesn't ask for it.
 */
const hasStacks = (type: ChartTypeOption) => type.config.canStacked || isBarType(type);

/**
 * Each entry joins a flag, its text key and the config property with the axis name, in the order
 * of the checkboxes. `as const` keeps the literal types, without which the entries couldn't serve
 * as a `ChartFlag` and as a key of the config. `showStackSumLabels` stands apart, since it is
 * shown only while the chart is stacked.
 */
const LOOKS = [
  ['showCategoryTitle', 'reports.selectItemsToDisplayCategoryTitle', 'categoryAxisLabel'],
  ['showMetricTitle', 'reports.selectItemsToDisplayMetricTitle', 'metricAxisLabel'],
  ['showCategoryLabels', 'reports.selectItemsToDisplayCategoryLabels', 'categoryAxisLabel'],
  ['showDataLabels', 'reports.selectItemsToDisplayDataLabels', 'metricAxisLabel'],
] as const;

/**
 * An empty axis name adds nothing, while the text "Category" with the axis "X" becomes "Category
 * (X)". The axis has to be a string, as `undefined` would be joined on as a word.
 */
const withAxis = (key: string, axis: string) => localize(key) + (axis && ` (${axis})`);
