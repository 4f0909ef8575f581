/*
 * Renders the form for one custom column, from its mode and label to its expression. The form
 * doesn't hold the values itself: a field reports its changes through `onChange`, and the parent
 * passes the merged attributes back. The chosen type decides which fields appear, and changing it
 * resets the attributes that depend on it. The text area of the expression is shared with the
 * parent through `expressionRef`, so that text can be inserted from outside.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useEffect, useId, useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import {
  FormControl,
  type FormControlHandle,
} from '../../../components/formControls/control/FormControl';
import { TextAreaUnified } from '../../../components/formControls/inputs/TextAreaUnified';
import { TextInputControl } from '../../../components/formControls/inputs/TextInputControl';
import { Tooltip } from '../../../components/popovers/tooltips/Tooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectUnifiedControl } from '../../../components/selection/SelectUnifiedControl';
import { setTextCursorPositionToTheEnd } from '../../../core/dom/domUtils';
import { useEffectOnce } from '../../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { Device } from '../../../core/shell/Device';
import type { CompanyCurrency } from '../../../services/reports/CompanyCurrencyService';
import { CUSTOM_COLUMN_LABEL_MAX_LENGTH } from '../../model/columns/customColumnNaming';
import type { FormatsMap } from '../../model/formatTypeUtils';
import { TypeFormatsLookup } from '../settings/TypeFormatsLookup';
import { type ColumnModeProps, ColumnModeSwitch } from './ColumnModeSwitch';
import { findKnownCurrencyCode, getCustomColumnCurrencyOptions } from './customColumnCurrencyUtils';
import type { CustomColumnAttributes, CustomColumnError } from './customColumnsState';
import {
  getCustomColumnTypeOptions,
  getFormatListNames,
  hasFormatTypes,
  isMoneyDataType,
  isSumAllowed,
} from './customColumnTypeUtils';
import './texts';
import './SingleCustomColumnEditor.css';

/** Props that the editors of all custom columns share. */
export interface SharedEditorProps extends Omit<ColumnModeProps, 'isAdvancedMode'> {
  /**
   * Whether the switch between the basic and the advanced mode is shown.
   */
  isAdvancedCustomColumnEnabled?: boolean;
  /** The maximum length of an advanced column's expression. */
  maxExpressionLength: number;
  /**
   * The currency field needs both this and a type for money.
   */
  isMultiCurrencyEnabled: boolean;
  /**
   * The formats, grouped by the name of their list. The format field is disabled as long as no
   * fitting list has been added.
   */
  formatsMap?: FormatsMap;
  /**
   * Until the currencies are there, the currency field is shown but disabled.
   */
  currencyCodes?: readonly CompanyCurrency[];
  /**
   * Marks the expression field as the target while the pointer rests on an available expression.
   */
  isHighlightActiveExpression: boolean;
  /**
   * Receives the text area into which the popup inserts a chosen expression.
   */
  expressionRef: Ref<HTMLTextAreaElement>;
  /**
   * Lets the popup focus the form after an attempt to save wrong columns.
   */
  formRef: Ref<FormControlHandle>;
  /** Opens the available expressions on phones, where there is no room for them beside the editor. */
  onOpenCustomExpressions?: () => void;
}

interface SingleCustomColumnEditorProps extends SharedEditorProps {
  /**
   * The current values, which belong to the parent and are not modified here.
   */
  attributes: CustomColumnAttributes;
  /**
   * All errors of the column, including those that aren't to be shown yet.
   */
  errors: readonly CustomColumnError[];
  /**
   * For the template column, the list passes false whatever the popup's own value is.
   */
  displayErrors: boolean;
  /** Called with the changed attributes only. */
  onChange: (changes: Partial<CustomColumnAttributes>) => void;
}

/** The fields of a custom column: its label, format and expression. */
export function SingleCustomColumnEditor({
  attributes,
  errors,
  displayErrors,
  onChange,
  isAdvancedCustomColumnEnabled,
  isMultiCurrencyEnabled,
  formatsMap,
  currencyCodes,
  formRef,
  ...props
}: SingleCustomColumnEditorProps) {
  // These attributes depend on each other. A new type clears the format, keeps the currency only
  // if it is a type for money, and keeps the sum only where one is allowed. A summed money column
  // that becomes text, for example, loses its format and currency, and also its sum if text allows
  // none. A new currency clears the format too.
  const { data_type, currency_code, format_string, do_sum, isAdvancedMode } = attributes;
  const isWithCurrency = isMultiCurrencyEnabled && isMoneyDataType(data_type);
  // If this gives no code, the select shows an empty choice, which goes away once a currency is
  // chosen. A change to another money type passes on this code and not the raw `currency_code`.
  const currency = findKnownCurrencyCode(currencyCodes, currency_code);
  // Joins the formats of the lists that fit the attributes. A list that hasn't been loaded adds
  // nothing, so without any loaded list the result is [] and the field is disabled.
  const formats = getFormatListNames(attributes, isMultiCurrencyEnabled).flatMap((list) =>
    Object.values(formatsMap?.[list] ?? {}),
  );
  // Refers to the row and not to the input. `querySelector` takes the first input in it, so the
  // label must stay the first field of the row.
  const label = useRef<HTMLDivElement>(null);
  // Runs only on mounting, so clearing the label later doesn't move the focus. On mobile devices
  // the focus stays where it is, as it could open the keyboard on the screen.
  useEffectOnce(() => {
    // In a new column, the label gets the focus.
    if (!attributes.label && !Device.mobile) label.current?.querySelector('input')?.focus();
  });
  const isWrong = (field: CustomColumnError['field']) =>
    errors.some((error) => error.field === field);
  // `props` holds the shared props that aren't used here and passes them to the mode switch and
  // the expression field. The mode itself comes from the column's attributes.
  return (
    <ContextBaseInputFullWidth>
      <FormControl ref={formRef} className="c-custom-column__form" displayErrors={displayErrors}>
        {isAdvancedCustomColumnEnabled && (
          <ColumnModeSwitch {...props} isAdvancedMode={isAdvancedMode} />
        )}
        <div ref={label} className="c-custom-column__row">
          <TextInputControl
            name="label"
            label={localize('core.label')}
            value={attributes.label}
            maxlength={CUSTOM_COLUMN_LABEL_MAX_LENGTH}
            isRequired
            onChange={(label) => onChange({ label })}
          />
          <SelectUnifiedControl
            name="data_type"
            label={localize('core.type')}
            value={data_type}
            options={getCustomColumnTypeOptions()}
            onChange={(type) =>
              onChange({
                data_type: String(type),
                format_string: '',
                currency_code: isMoneyDataType(String(type)) ? currency : undefined,
                // Drops the sum for types that can't have one, since they show no checkbox to deselect it.
                do_sum: isSumAllowed(String(type)) ? do_sum : undefined,
              })
            }
          />
        </div>
        <div className="c-custom-column__content">
          {isWithCurrency && (
            <SelectUnifiedControl
              name="currency_code"
              label={localize('reports.currencyCode')}
              value={currency ?? ''}
              options={getCustomColumnCurrencyOptions(currencyCodes)}
              allowEmpty={!currency}
              disabled={!currencyCodes}
              isRequired
              onChange={(code) => onChange({ format_string: '', currency_code: String(code) })}
            />
          )}
          {hasFormatTypes(data_type) && (
            <div className="c-custom-column__row">
              <TypeFormatsLookup
                name="format"
                formatValue={format_string}
                formatType={data_type}
                formats={formats}
                isDisabled={!formats.length}
                hasError={isWrong('format_string')}
                onChange={(format) => onChange({ format_string: format })}
              />
              {isSumAllowed(data_type) && (
                <CheckBox
                  name="do_sum"
                  label={localize('reports.sum')}
                  checked={do_sum}
                  modifiers="m-field-height"
                  onChange={(isSummed) => onChange({ do_sum: isSummed })}
                />
              )}
            </div>
          )}
          <ExpressionField
            {...props}
            expression={attributes.expression}
            isAdvancedMode={isAdvancedMode}
            displayErrors={displayErrors}
            error={errors.find(({ field }) => field === 'expression')}
            onChange={(expression) => onChange({ expression })}
          />
        </div>
      </FormControl>
    </ContextBaseInputFullWidth>
  );
}

interface ExpressionFieldProps
  extends Pick<
    SharedEditorProps,
    | 'maxExpressionLength'
    | 'isHighlightActiveExpression'
    | 'expressionRef'
    | 'onOpenCustomExpressions'
  > {
  expression?: string;
  /**
   * Whether the maximum length applies; a basic column shows no hint about it.
   */
  isAdvancedMode: boolean;
  displayErrors: boolean;
  /**
   * The first error of the expression, if there is one. Further ones aren't shown here.
   */
  error?: CustomColumnError;
  onChange: (expression: string) => void;
}

function ExpressionField({
  expression,
  isAdvancedMode,
  displayErrors,
  error,
  maxExpressionLength,
  isHighlightActiveExpression,
  expressionRef,
  onOpenCustomExpressions,
  onChange,
}: ExpressionFieldProps) {
  // The visible label is a separate element because icons and a button stand beside it. This id
  // links the text area to it for screen readers.
  const labelId = useId();
  // Two places need the same text area: the effect below, and the popup through `expressionRef`.
  const [field, setField] = useSharedRef(expressionRef);
  // With the cursor at the end, text that is inserted before the user has clicked into the field
  // continues the expression. The effect must not depend on the text, or the cursor would jump to
  // the end while the user types in the middle.
  useEffect(() => {
    if (field.current) setTextCursorPositionToTheEnd(field.current);
  }, [field]);
  // An error with `isShowInLabel` appears at once, as an icon with its message and as the error
  // state of the text area. Other errors only mark the text area, and not before `displayErrors`
  // is true.
  const ownError = error?.isShowInLabel ? error.message : undefined;
  // A maximum of 60 gives a hint in advanced mode but none in basic mode. An infinite maximum
  // gives none in either.
  const hasLimit = isAdvancedMode && Number.isFinite(maxExpressionLength);
  // The label row shows either the error or the hint about the length, and the error takes
  // precedence. The button for adding an expression depends only on whether its callback is given,
  // which the popup does on mobile.
  return (
    <div className="c-custom-column__expression">
      <div className="c-custom-column__expression-label">
        <span id={labelId}>{localize('reports.expression')}</span>
        {ownError ? (
          <Tooltip text={ownError} contentStyle="error" isTabbable={false}>
            <IconButton
              iconName="icon-error-message-filled"
              modifiers="m-small-icon m-status-error"
              ariaLabel={ownError}
              trackingId="1239060f-d9f4-4db2-b09b-879db67ed337"
            />
          </Tooltip>
        ) : (
          hasLimit && (
            <Tooltip
              text={localize('reports.expressionLength', [maxExpressionLength])}
              isTabbable={false}
            >
              <IconButton
                iconName="icon-question"
                modifiers="m-small-icon"
                ariaLabel={localize('core.additionalInformation')}
                trackingId="395228f9-ccf0-4f61-a528-522314425f7c"
              />
            </Tooltip>
          )
        )}
        {onOpenCustomExpressions && (
          <IconButton
            iconName="icon-plus"
            modifiers="m-small-icon"
            trackingId="0b6bf921-1968-4fd1-b4b6-6e10c98d96f3"
            onClick={onOpenCustomExpressions}
          >
            {localize('reports.addExpression')}
          </IconButton>
        )}
      </div>
      <TextAreaUnified
        name="expression"
        labelledBy={labelId}
        displayLabel={false}
        value={expression}
        hasAttention={isHighlightActiveExpression}
        error={Boolean(ownError || (displayErrors && error))}
        inputRef={setField}
        onChange={onChange}
      />
    </div>
  );
}
