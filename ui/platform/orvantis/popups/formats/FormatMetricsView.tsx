/*
 * Draws the form for one metric's number format, used by both the table popup and the chart panel.
 * It keeps no state: the values come from the model, and each input reports its edit through the
 * model's functions, which leads to a new format and a new render. The metric's aggregation limits
 * the types on offer, and the format in turn decides which settings appear below them. Validity is
 * only displayed here; blocking the save button is up to the parent.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { NoData } from '../../../components/display/NoData';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { CheckBox } from '../../../components/selection/CheckBox';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import type { MetricFormatType } from '../../contract/tableRecords';
import type { FormatField } from '../../formats/formatServices';
import {
  COMPANY_DEFAULT_FORMAT_FIELDS,
  MetricFormatService,
} from '../../formats/MetricFormatService';
import { FORMAT_SELECTS, type FormatSelectField, getFormatTypeOptions } from './formatOptions';
import type { MetricFormatModel } from './useMetricFormat';
import './FormatMetrics.css';
import './texts';

const CURRENCY_SYMBOL_MAX_LENGTH = 5;

/** The settings of a number format, in the order in which the form shows them. */
const FIELDS = [
  ...(['isTimeDecimal', 'textAlign', 'thousandsSeparator', 'decimalSeparator'] as const),
  ...(['decimalPlaces', 'currencySymbol', 'positiveCurrencyFormat'] as const),
  ...(['negativeCurrencyFormat', 'negativeNumberFormat', 'nullValue'] as const),
];

interface FormatMetricsViewProps {
  model: MetricFormatModel;
  /** Whether the format belongs to a chart, which has no alignment. */
  isChart?: boolean;
}

/** The form for the number format of a metric. */
export function FormatMetricsView({ model, isChart }: FormatMetricsViewProps) {
  const { metrics, metric, format } = model;
  // Without a metric there is nothing to edit, and the code below relies on one being selected.
  if (!metric) return <NoData message={localize('reports.pivotPopups.format.noMetrics')} />;
  const typeOptions = getFormatTypeOptions(metric.aggregation);
  // The service decides which settings apply to this format, and FIELDS only decides their order.
  // A setting missing from FIELDS is not shown even if it is available.
  const available = MetricFormatService.getAvailableFields(format, isChart);
  // The saved type may not be on offer for this aggregation. If it is MONEY and the options hold
  // only NUMBER, find returns undefined and the select shows NUMBER. The format itself keeps its
  // type until the user picks another one.
  const shownType = typeOptions.find(({ value }) => value === format.type)?.value ?? 'NUMBER';
  return (
    <ContextBaseInputFullWidth>
      <LayoutColumns isForm layout={1}>
        <SelectUnified
          label={localize('reports.metricS')}
          options={metrics}
          labelFieldName="name"
          valueFieldName="uniqueName"
          value={metric.uniqueName}
          onChange={model.selectMetric}
        />
        <div className="c-format-cells-popup-reset-settings">
          <CheckBox
            label={localize('reports.useCompOrUserDefaultSettings')}
            checked={format.isUseCompDefaults}
            onChange={(isUseCompDefaults) => model.change({ isUseCompDefaults })}
          />
          <IconButton
            iconName="icon-update"
            ariaLabel={localize('reports.resetToDefault')}
            title={localize('reports.resetToDefault')}
            isDisabled={model.isDefault}
            onClick={model.reset}
          />
        </div>
        <SelectUnified
          label={localize('reports.pivotPopups.format.formatAs')}
          options={typeOptions}
          value={shownType}
          onChange={(type) => model.changeType(type as MetricFormatType)}
        />
        {FIELDS.filter((field) => available.includes(field)).map((field) => (
          <FormatInput key={field} field={field} model={model} />
        ))}
      </LayoutColumns>
    </ContextBaseInputFullWidth>
  );
}

interface FormatInputProps {
  /**
   * The type is derived from FIELDS, so a setting added there without an input of its own or an
   * entry in FORMAT_SELECTS fails type checking at the FormatSelect call.
   */
  field: (typeof FIELDS)[number];
  model: MetricFormatModel;
}

/**
 * The wider element type lets includes accept any setting of the form, not just those that follow
 * the company.
 */
const OF_COMPANY: readonly FormatField[] = COMPANY_DEFAULT_FORMAT_FIELDS;

/**
 * Chooses the input for a setting: radio buttons for the time notation, text inputs for the
 * currency symbol and the text for empty cells, and a select for the rest.
 */
function FormatInput({ field, model: { format, change } }: FormatInputProps) {
  // While the format follows the defaults, changeFormat overwrites these settings again, so
  // editing them would have no effect. The text for empty cells doesn't receive this flag and
  // stays editable.
  const disabled = format.isUseCompDefaults && OF_COMPANY.includes(field);
  // The question is the reverse of the setting: it asks whether hours are shown with minutes. With
  // isTimeDecimal false, "Yes" is selected, and choosing "No" passes hasMinutes as false and so
  // sets isTimeDecimal to true.
  if (field === 'isTimeDecimal') {
    return (
      <RadioButtonGroup
        name={field}
        label={localize('employee.totalHoursWithMinutes')}
        value={!format.isTimeDecimal}
        isHorizontalAlignment
        isLeftAlignment
        isDisabled={disabled}
        onChange={(hasMinutes) => change({ isTimeDecimal: !hasMinutes })}
      >
        <RadioButtonGroup.RadioButton value={true} label={localize('core.yes')} />
        <RadioButtonGroup.RadioButton value={false} label={localize('core.no')} />
      </RadioButtonGroup>
    );
  }
  // The error reflects the validity of the whole format, the same check that disables the parents'
  // save buttons. Clearing the symbol therefore marks this input and blocks saving at once.
  if (field === 'currencySymbol') {
    return (
      <TextInput
        label={localize('reports.currencySymbol')}
        value={format.currencySymbol}
        maxlength={CURRENCY_SYMBOL_MAX_LENGTH}
        isRequired
        disabled={disabled}
        error={!MetricFormatService.isValidFormat(format)}
        onChange={(currencySymbol) => change({ currencySymbol })}
      />
    );
  }
  if (field === 'nullValue') {
    return (
      <TextInput
        label={localize('reports.nullValue')}
        value={format.nullValue}
        onChange={(nullValue) => change({ nullValue })}
      />
    );
  }
  // The three settings with their own inputs are ruled out above, so the type left here matches
  // the keys of FORMAT_SELECTS.
  return <FormatSelect field={field} disabled={disabled} format={format} change={change} />;
}

/**
 * Select options carry strings, but decimalPlaces is kept as a number, so "2" is stored as 2 and
 * "-1" as -1. The other settings are stored exactly as their option's value.
 */
const FormatSelect = ({
  field,
  disabled,
  format,
  change,
}: Pick<MetricFormatModel, 'format' | 'change'> & {
  field: FormatSelectField;
  disabled?: boolean;
}) => (
  <SelectUnified
    label={localize(FORMAT_SELECTS[field].label)}
    options={FORMAT_SELECTS[field].getOptions(format)}
    value={format[field]}
    disabled={disabled}
    onChange={(value) => change({ [field]: field === 'decimalPlaces' ? Number(value) : value })}
  />
);
