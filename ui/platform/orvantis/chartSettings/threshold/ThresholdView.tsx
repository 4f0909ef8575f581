/*
 * Shows and edits the threshold in a chart's edit state. The chart type's config decides which
 * groups appear: a single value with a colour, colour conditions, or display options. Without a
 * config or a threshold, a message with an add button takes their place. All edits go through
 * `change` as functions of the old state, and adding or removing a threshold resets
 * `valueConditions` in the same step, so that no conditions outlive the threshold they belonged
 * to.
 */
import { localize } from '@tovu/i18n';
import { ChartFormGroup } from '../../../charts/settings/ChartFormGroup';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { setAtPath } from '../../../core/collections/recordPaths';
import type { ThresholdType } from '../../contract/chartRecords';
import { DEFAULT_THRESHOLD_COLOR } from '../../contract/exploreSettings';
import { ValueInputComponent } from '../../controls/ValueInputComponent';
import { getTotalCaption } from '../../rules/aggregationCaptions';
import { findByUniqueName } from '../../rules/exploreUtils';
import { isCalculated, isSameMetric } from '../../rules/measureUtils';
import type { ChartEditProps } from '../EditPanelView';
import type { ChartFieldsSource, MetricRow } from '../model/ChartEditState';
import { getLayout } from '../model/layout';
import {
  getThresholdConfig,
  getThresholdMetrics,
  isThresholdSet,
  moveThreshold,
  NEW_THRESHOLD,
  NO_THRESHOLD,
} from '../model/threshold';
import { ThresholdColorCondition } from './ThresholdColorCondition';
import { ThresholdColorSelector } from './ThresholdColorSelector';
import { getThresholdFormat } from './thresholdFormat';
import '../../rules/texts';
import '../EditPanel.css';
import '../texts';

/**
 * The values are text keys, which are translated at rendering. `Record<ThresholdType, …>` makes
 * the compiler ask for an entry here when a threshold type is added.
 */
const THRESHOLD_TYPE_TEXTS: Readonly<
  Record<ThresholdType, { label: string; description: string }>
> = {
  REFERENCE_LINE: {
    label: 'reports.threshold.referenceLine.title',
    description: 'reports.threshold.referenceLine.description',
  },
  KPI: { label: 'charts.chart_type_kpi', description: 'reports.threshold.kpi.description' },
};

/**
 * The longest title, in characters, that the input accepts.
 */
const TITLE_MAX_LENGTH = 80;

/**
 * Each pair is a key in `displaySettings` and the text key of its checkbox. The key is also the
 * end of the path that gets stored: ticking the first box calls `set('displaySettings.showTitle',
 * true)`. A renamed key therefore has to change in the stored settings too.
 */
const DISPLAY_FLAGS = [
  ['showTitle', 'reports.threshold.thresholdTitle'],
  ['showMetricLabel', 'reports.metricLabel'],
  ['showValue', 'core.value'],
] as const;

/** The settings for a chart's threshold: a line at a value, or colours for values. */
export function ThresholdView({ state, change }: ChartEditProps) {
  const { type, threshold } = state;
  // There is no config for a chart type that can't have a threshold. The early return below covers
  // two cases: without a config the add button is disabled, and with one but no threshold yet it
  // stores `NEW_THRESHOLD`.
  const config = getThresholdConfig(type);
  if (!config || !isThresholdSet(threshold)) {
    return (
      <div className="c-edit-chart__no-threshold">
        <InlineMessages>
          <InlineMessages.StaticInfo>
            {localize(
              config
                ? 'reports.threshold.noThresholdConfigured'
                : 'reports.threshold.thresholdCanNotBeConfigured',
            )}
          </InlineMessages.StaticInfo>
        </InlineMessages>
        <StyledButton
          label={localize('reports.threshold.addThreshold')}
          disabled={!config}
          onClick={() => change(() => ({ threshold: NEW_THRESHOLD, valueConditions: [] }))}
        />
      </div>
    );
  }

  // Changes one setting inside the threshold, given its dotted path. `condition.value` and
  // `condition.color` are set separately, so entering a value doesn't carry along a colour from an
  // earlier render. The path is a plain string and the value is `unknown`, so the compiler won't
  // notice a misspelt path.
  const set = (path: string, value: unknown) =>
    change((old) => ({ threshold: setAtPath(old.threshold, path, value) }));
  // Either part may be absent from a threshold, hence the `?.` and the default colour below.
  const { condition, displaySettings } = threshold;
  // One format serves the single value and the values in the conditions, since both are compared
  // with the same metric.
  const format = getThresholdFormat(state);
  return (
    <>
      <ThresholdData state={state} change={change} />
      {config.hasValue && (
        <ChartFormGroup title={localize('core.value')} isRequired>
          <div className="c-edit-chart__value">
            <ValueInputComponent
              isControl
              required
              name="thresholdValue"
              label={localize('core.value')}
              ariaLabel={localize('core.value')}
              dataType={format.type?.toLowerCase()}
              formatSettings={format}
              aggregation={threshold.aggregation}
              value={condition?.value}
              onChange={(value) => set('condition.value', value)}
            />
            <ThresholdColorSelector
              color={condition?.color ?? DEFAULT_THRESHOLD_COLOR}
              paletteTitle={localize('reports.pivotPopups.colorPalettePickerPopup.thresholdColor')}
              onSelect={(color) => set('condition.color', color)}
            />
          </div>
        </ChartFormGroup>
      )}
      {config.hasValueSettings && (
        <ThresholdColorCondition state={state} change={change} format={format} />
      )}
      {config.thresholdDisplay && (
        <ChartFormGroup title={localize('reports.threshold.thresholdDisplay')}>
          <div className="c-chart-form__flags">
            {DISPLAY_FLAGS.map(([name, label]) => (
              <CheckBox
                key={name}
                name={name}
                label={localize(label)}
                checked={displaySettings?.[name]}
                onChange={(isOn) => set(`displaySettings.${name}`, isOn)}
              />
            ))}
          </div>
          {displaySettings?.showTitle && (
            <TextInputControl
              name="thresholdTitle"
              label={localize('reports.threshold.thresholdTitle')}
              required
              maxlength={TITLE_MAX_LENGTH}
              value={displaySettings.title}
              onChange={(title: string) => set('displaySettings.title', title)}
            />
          )}
        </ChartFormGroup>
      )}
      <IconButton
        iconName="icon-delete"
        modifiers="m-left-offset"
        buttonClasses="c-edit-chart__single-button"
        onClick={() => change(() => ({ threshold: NO_THRESHOLD, valueConditions: [] }))}
      >
        {localize('reports.threshold.removeThreshold')}
      </IconButton>
    </>
  );
}

/** The threshold's type, and the metric to which the threshold applies. */
function ThresholdData({ state, change }: ChartEditProps) {
  const { type, metrics, threshold, source } = state;
  // The empty defaults satisfy the types, as the caller renders this part just when there is a
  // config. Lists with fewer than two entries leave nothing to choose, so their selects are
  // disabled.
  const { thresholdTypes = [], conditions = [] } = getThresholdConfig(type) ?? {};
  // The chart type has a say in which of its metrics can carry a threshold, so this may be a
  // shorter list than `metrics`.
  const offered = getThresholdMetrics(type, metrics);
  // Name and aggregation are compared together, because one field can be in the chart twice, for
  // example as a sum and as an average. A threshold without a metric is looked up under an empty
  // name.
  const chosen = offered.find((metric) =>
    isSameMetric(metric, {
      uniqueName: threshold.metric ?? '',
      aggregation: threshold.aggregation,
    }),
  );
  // The metric can't be chosen in a stacked layout either, however many are offered. The
  // condition's select has no `onChange`: it shows the stored condition without changing it.
  return (
    <ChartFormGroup title={localize('reports.data')}>
      <ContextInfoWithTooltip
        styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
        textTitle={localize('reports.threshold.thresholdType')}
        text={<ThresholdTypes types={thresholdTypes} />}
      >
        <SelectUnified
          label={localize('reports.threshold.thresholdType')}
          required
          disabled={thresholdTypes.length < 2}
          options={thresholdTypes.map((value) => ({
            value,
            label: localize(THRESHOLD_TYPE_TEXTS[value].label),
          }))}
          value={threshold.type}
          onChange={(chosenType) =>
            change((old) => ({
              threshold: { ...old.threshold, type: chosenType as ThresholdType },
            }))
          }
        />
      </ContextInfoWithTooltip>
      <SelectUnified
        label={localize('reports.metricS')}
        required
        disabled={offered.length < 2 || getLayout(state).isStacked}
        options={offered.map((metric) => ({
          value: String(metric.id),
          label: nameMetric(metric, source),
        }))}
        value={String(chosen?.id)}
        onChange={(id) =>
          change((old) => {
            // Options carry ids as strings, so ids are compared as strings. The search runs over
            // the metrics of the old state rather than those of the last render.
            const metric = old.metrics.find((one) => String(one.id) === id);
            // Changing the metric goes through `moveThreshold`, which gets the whole old state and
            // not just the threshold. If the metric has gone in the meantime, the empty object
            // changes nothing.
            return metric ? moveThreshold(old, metric) : {};
          })
        }
      />
      <SelectUnified
        label={localize('core.condition')}
        required
        disabled={conditions.length < 2}
        options={conditions.map((value) => ({
          value,
          label: localize('reports.threshold.constantValue'),
        }))}
        value={threshold.condition?.type}
      />
    </ChartFormGroup>
  );
}

/**
 * The tooltip's content: a title and a description for each type that the chart allows, in the
 * config's order.
 */
const ThresholdTypes = ({ types }: { types: readonly ThresholdType[] }) =>
  types.map((type) => (
    <p key={type}>
      <strong>{localize(THRESHOLD_TYPE_TEXTS[type].label)}</strong>
      <br />
      {localize(THRESHOLD_TYPE_TEXTS[type].description)}
    </p>
  ));

/**
 * The label of a metric in the select. Since the same field can be offered with several
 * aggregations, the aggregation is part of the label, except for calculated fields, which go by
 * their name alone.
 */
function nameMetric({ uniqueName, aggregation }: MetricRow, { fields }: ChartFieldsSource) {
  const field = findByUniqueName(fields, uniqueName);
  // A field that the source doesn't have is shown by its unique name, so that the option isn't
  // blank.
  const name = field?.name ?? uniqueName;
  return field && isCalculated(field) ? name : getTotalCaption(name, aggregation);
}
