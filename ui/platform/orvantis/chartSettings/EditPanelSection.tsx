/*
 * Renders the settings tab, from the limits of the chart type down to the chart's title.
 * PIVOT_CHART_TYPE_CONFIG decides how many fields fit and which optional parts appear, and
 * getLayout decides whether stacking and a single axis are on offer. The section keeps no state:
 * its controls show what is in state and report edits through change, mostly as functions of the
 * state at that moment. MetricsInputSection serves twice, for the drawn metrics and for those of
 * the tooltip.
 */
import { localize } from '@tovu/i18n';
import { ChartFormGroup } from '../../charts/settings/ChartFormGroup';
import { IconButton } from '../../components/buttons/IconButton';
import { Template } from '../../components/display/Template';
import { TextInputControl } from '../../components/formControls/inputs/TextInputControl';
import { ContextInfoWithTooltip } from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../components/selection/CheckBox';
import type { ChartDisplaySettings, VisibilityKey } from '../contract/chartRecords';
import {
  CHART_LIMIT_MESSAGES,
  COLOR_RANGE_PRESETS,
  PIVOT_CHART_TYPE_CONFIG,
} from '../rules/chartTypes';
import { DimensionsInputSection } from './DimensionsInputSection';
import type { ChartEditProps } from './EditPanelView';
import { MetricsInputSection } from './MetricsInputSection';
import { getLayout } from './model/layout';
import './EditPanel.css';
import './texts';

/**
 * Typed as a full Record, so a new VisibilityKey doesn't compile until it has a label here.
 */
const DISPLAY_VISIBILITY_LABELS: Readonly<Record<VisibilityKey, string>> = {
  metricsTitle: 'reports.selectItemsToDisplayMetricTitle',
  dimensionsTitle: 'reports.dimensionTitle',
  metricsLabel: 'reports.metricLabel',
  dimensionsLabel: 'reports.dimensionLabel',
  legend: 'reports.showLegend',
};

/** The settings for a chart's metrics and dimensions, and for how the chart shows them. */
export function EditPanelSection({ state, change }: ChartEditProps) {
  const { type, source, metrics, dimensions, displaySettings, name } = state;
  // The limits serve three purposes: they appear in the text at the top, bound the rows of each
  // section, and choose the singular title where only one metric fits.
  const config = PIVOT_CHART_TYPE_CONFIG[type];
  // The check boxes show these computed values and not the raw displaySettings, whereas a click
  // writes to displaySettings. getLayout reads the whole state, so the two may differ.
  const { canBeStacked, isStacked, canHaveOneAxis, isOneAxis } = getLayout(state);
  // Puts the old settings first, because the result stands for all of displaySettings. With
  // reversedColoring on, ticking the stacked box thus gives { reversedColoring: true, isStacked:
  // true }; without the spread, the reversed colours would be gone. The merge is shallow, so
  // whoever changes visibility must spread its old keys too, as the check boxes below do.
  const display = (changes: ChartDisplaySettings) =>
    change((old) => ({ displaySettings: { ...old.displaySettings, ...changes } }));
  // The box around the two layout flags is left out if neither applies, so no empty group remains.
  // The tooltip's metrics get no chartType, since the bubble explanations belong to the drawn
  // metrics only. Which visibility boxes appear depends on the number of dimensions and on
  // stacking, so the list can change while the user edits the rows above. A key that isn't in
  // visibility yet gives checked as undefined.
  return (
    <>
      <p className="c-edit-chart__limits" data-test="text">
        <Template template={localize(CHART_LIMIT_MESSAGES[type])}>
          <Template.Parameter name="metricsAmount">
            <strong>{config.maxMetrics}</strong>
          </Template.Parameter>
          <Template.Parameter name="dimensionsAmount">
            <strong>{config.maxDimensions}</strong>
          </Template.Parameter>
        </Template>
      </p>
      <MetricsInputSection
        title={localize(config.maxMetrics === 1 ? 'reports.metricS' : 'reports.metrics')}
        fields={source.fields}
        metrics={metrics}
        minimum={config.minMetrics}
        maximum={config.maxMetrics}
        chartType={type}
        onChange={(getMetrics) => change((old) => ({ metrics: getMetrics(old.metrics) }))}
      />
      <DimensionsInputSection
        fields={source.fields}
        dimensions={dimensions}
        chartType={type}
        onChange={(getDimensions) =>
          change((old) => ({ dimensions: getDimensions(old.dimensions) }))
        }
      />
      {(canBeStacked || canHaveOneAxis) && (
        <div className="c-chart-form__flags">
          {canBeStacked && (
            <CheckBox
              name="isStacked"
              label={localize('reports.showAsStackedChart')}
              checked={isStacked}
              onChange={(isOn) => display({ isStacked: isOn })}
            />
          )}
          {canHaveOneAxis && (
            <ContextInfoWithTooltip text={localize('reports.oneAxisTooltip')}>
              <CheckBox
                name="isOneAxis"
                label={localize('reports.showWithSingleAxis')}
                checked={isOneAxis}
                onChange={(isOn) => display({ isOneAxis: isOn })}
              />
            </ContextInfoWithTooltip>
          )}
        </div>
      )}
      <ColorRange
        colors={COLOR_RANGE_PRESETS[type]}
        isReversed={displaySettings.reversedColoring}
        onReverse={(reversedColoring) => display({ reversedColoring })}
      />
      {config.tooltipSettings && (
        <MetricsInputSection
          title={
            <ContextInfoWithTooltip text={localize('reports.kpiTooltipSettingsTooltip')}>
              {localize('reports.tooltip')}
            </ContextInfoWithTooltip>
          }
          fields={source.fields}
          metrics={state.tooltipMetrics}
          minimum={config.tooltipSettings.mitTooltipMetrics}
          maximum={config.tooltipSettings.maxTooltipMetrics}
          onChange={(getMetrics) =>
            change((old) => ({ tooltipMetrics: getMetrics(old.tooltipMetrics) }))
          }
        />
      )}
      <ChartFormGroup title={localize('reports.chartDisplay')}>
        <div className="c-chart-form__flags">
          {config
            .getVisibilitySettings({ dimensionsCount: dimensions.length, isStacked })
            .map((key) => (
              <CheckBox
                key={key}
                name={key}
                label={localize(DISPLAY_VISIBILITY_LABELS[key])}
                checked={displaySettings.visibility?.[key]}
                onChange={(isOn) =>
                  display({ visibility: { ...displaySettings.visibility, [key]: isOn } })
                }
              />
            ))}
        </div>
      </ChartFormGroup>
      <TextInputControl
        name="name"
        label={localize('reports.chartTitle')}
        required
        value={name}
        onChange={(title: string) => change(() => ({ name: title }))}
      />
    </>
  );
}

interface ColorRangeProps {
  /**
   * Undefined for a chart type without a preset.
   */
  colors?: { minColor: string; maxColor: string };
  /**
   * Undefined counts as not reversed, so a chart that never had the setting shows the preset
   * order.
   */
  isReversed?: boolean;
  /**
   * Receives the new value, not the one before the click.
   */
  onReverse: (isReversed: boolean) => void;
}

/** Shows which colours the lowest and the highest values have, and lets the user swap the colours. */
function ColorRange({ colors, isReversed = false, onReverse }: ColorRangeProps) {
  // Types without a colour range get no group at all, not even its title.
  if (!colors) return null;
  const { minColor, maxColor } = colors;
  // The words for lowest and highest stay in place and only the gradient turns. With “to left”, it
  // starts with minColor at the right end, beside “highest”, so the lowest values then stand next
  // to maxColor. The two colours themselves are never exchanged.
  const direction = isReversed ? 'to left' : 'to right';
  // The icon looks the same in both states, so aria-pressed tells screen readers whether the
  // colours are swapped.
  return (
    <ChartFormGroup title={localize('editor.Color')}>
      <div className="c-edit-chart__colors">
        <span>{localize('reports.lowest')}</span>
        <span
          className="c-edit-chart__color-bar"
          style={{ background: `linear-gradient(${direction}, ${minColor}, ${maxColor})` }}
        />
        <span>{localize('reports.highest')}</span>
        <IconButton
          iconName="icon-split"
          ariaLabel={localize('reports.reverseColors')}
          title={localize('reports.reverseColors')}
          aria-pressed={isReversed}
          onClick={() => onReverse(!isReversed)}
        />
      </div>
    </ChartFormGroup>
  );
}
