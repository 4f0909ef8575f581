/*
 * Draws the fields for the settings of one column: format, width, alignment, label and, for some
 * columns, a module's own form. The values come from a shared draft, and each change goes straight
 * back to it, so the fields keep no copy of their own. Errors are computed outside and passed in
 * as lists, where an empty list means that the field is valid. The format list and the extra form
 * load separately, each with its own spinner and retry, so the remaining fields can be used in the
 * meantime.
 */
import { localize } from '@tovu/i18n';
import { useId, useState } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { NumInput } from '../../../components/formControls/numbers/NumInput';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { sortRows, takePage } from '../../../components/lookups/searchInMemory';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import { LoadFailure } from '../../../components/messages/LoadFailure';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import { Device } from '../../../core/shell/Device';
import type { TypeFormat } from '../../../services/reports/TypeFormatsService';
import { ColumnAlignment } from '../../model/columns/columnAlignment';
import { defineColPopupTitle } from '../../model/formatTypeUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { COLUMN_WIDTHS } from './columnValues';
import type { ExtraSettings } from './ExtraColumnSettingsService';
import { FieldInlineError } from './FieldInlineError';
import { FormatLookup, type FormatLookupProps, findFormats } from './FormatLookup';
import type { useColumnDraft } from './useColumnDraft';
import type { useColumnFormats } from './useColumnFormats';
import type { useExtraSettings } from './useExtraSettings';
import './texts';

/**
 * Handed to the input as its maximum length. A label isn't checked against it anywhere else here.
 */
const MAX_LABEL_LENGTH = 35;

export interface ColumnSettingsFieldsProps {
  column: ReportColumn;
  draft: ReturnType<typeof useColumnDraft>;
  formats: ReturnType<typeof useColumnFormats>;
  /**
   * `hasForm` decides whether the extra section appears at all. The section itself doesn't need
   * the flag, so its own props omit it.
   */
  extra: ExtraColumnSettingsProps['extra'] & { hasForm: boolean };
  fieldsErrors: Record<'format' | 'width', readonly string[]>;
}

/**
 * Three fields are conditional: the format needs a known data type, the width is left out on
 * hybrid devices, and the extra section needs a form. Alignment and label are shown for every
 * column. Each handler passes only the value that changed to `draft.changeValues`.
 */
export function ColumnSettingsFields(props: ColumnSettingsFieldsProps) {
  const { column, draft, extra } = props;
  const { alignment, label } = draft.values;
  return (
    <LayoutColumns isForm layout={1}>
      {props.formats.colDataType && <FormatField {...props} />}
      {!Device.hybrid && <WidthField {...props} />}
      <RadioButtonGroup
        label={localize('reports.alignment')}
        name="alignment"
        value={alignment}
        onChange={(value) => draft.changeValues({ alignment: String(value) })}
      >
        {Object.values(ColumnAlignment).map((choice) => (
          <RadioButtonGroup.RadioButton
            key={choice.value}
            value={choice.value}
            label={choice.label}
          />
        ))}
      </RadioButtonGroup>
      <TextInput
        name="label"
        label={localize('reports.customLabel', [column.label || ''])}
        maxlength={MAX_LABEL_LENGTH}
        value={label}
        onChange={(text) => draft.changeValues({ label: text })}
      />
      {extra.hasForm && (
        <div className="c-column-setting-popup__extra-settings">
          <ExtraColumnSettings draft={draft} extra={extra} />
        </div>
      )}
    </LayoutColumns>
  );
}

/**
 * Only an explicit `formattable: false` disables the lookup; a column without that property keeps
 * it enabled.
 */
function FormatField({ column, draft, formats, fieldsErrors }: ColumnSettingsFieldsProps) {
  const errorId = useId();
  // Checked before the missing list below. Otherwise a failed load that left no formats would show
  // the spinner with no way to try again.
  if (formats.hasFailed) {
    return <LoadFailure text="reports.formatsNotLoaded" onTryAgain={formats.reload} />;
  }
  if (!formats.formats) return <Spinner size={1} />;
  // The lookup refers to the message by id only if there are errors, so that assistive technology
  // isn't pointed to an empty description.
  const errors = fieldsErrors.format;
  return (
    <>
      <FormatsLookupContainer
        name="format"
        formats={formats.formats}
        colDataType={formats.colDataType}
        format_string={draft.values.format_string}
        isError={errors.length > 0}
        isDisabled={column.formattable === false}
        ariaDescribedby={errors.length > 0 ? errorId : undefined}
        onColumnFormatChange={(format_string) => draft.changeValues({ format_string })}
      />
      <FieldInlineError id={errorId} errors={errors} />
    </>
  );
}

function WidthField({ draft, fieldsErrors }: ColumnSettingsFieldsProps) {
  const errorId = useId();
  // Focus hides just the message and the reference to it. `NumInput` still gets its error state
  // from the full `errors`, so a width outside the range is marked while the user types and
  // explained after the field is left.
  const [isFocused, setIsFocused] = useState(false);
  const errors = fieldsErrors.width;
  // While the user is typing, no errors are shown.
  const shownErrors = isFocused ? [] : errors;
  return (
    <>
      <ContextInfoWithTooltip
        text={localize('reports.validWidthRange', COLUMN_WIDTHS)}
        styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
      >
        <NumInput
          name="width"
          label={localize('reports.widthInPixels')}
          fraction={0}
          negative={false}
          value={draft.values.width}
          error={errors.length > 0}
          ariaDescribedby={shownErrors.length > 0 ? errorId : undefined}
          onChange={(width) => draft.changeValues({ width })}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
      </ContextInfoWithTooltip>
      <FieldInlineError id={errorId} errors={shownErrors} />
    </>
  );
}

interface ExtraColumnSettingsProps {
  draft: ReturnType<typeof useColumnDraft>;
  extra: Omit<ReturnType<typeof useExtraSettings>, 'hasForm'> & {
    /** The values of further settings, which some columns have, including the user's changes. */
    settings?: ExtraSettings;
  };
}

/** A module's form with further settings of some columns. If it fails, the other fields still work. */
function ExtraColumnSettings({ draft, extra }: ExtraColumnSettingsProps) {
  const { isLoading, loaded, settings = {} } = extra;
  // Comes before the check of `loaded`, which is also missing during loading and would then look
  // like a failure.
  if (isLoading) return <Spinner size={1} />;
  if (!loaded) {
    const tryAgain = () => {
      // Clears what the earlier form left in the draft before loading again: its failure, its
      // unsaved changes and its last verdict on validity. Without this, a stale `isExtraValid:
      // false` would outlive the form that reported it, and the new form would start with the old
      // changes.
      draft.update({ hasFormFailed: false, extraChanges: {}, isExtraValid: true });
      extra.reload();
    };
    return <LoadFailure text="reports.extraSettingsNotLoaded" onTryAgain={tryAgain} />;
  }
  const { Form, uiMetadata } = loaded;
  // An error thrown while the form renders stops at this boundary and is noted in the draft, so
  // the fields above stay on the screen. The form reports values and validity through separate
  // callbacks, because a change can be stored while it is still invalid.
  return (
    <ErrorBoundary onCatch={() => draft.update({ hasFormFailed: true })}>
      <Form
        extraSettings={settings}
        uiMetadata={uiMetadata}
        onExtraSettingsChange={draft.changeExtra}
        onExtraSettingsValid={(isExtraValid) => draft.update({ isExtraValid })}
      />
    </ErrorBoundary>
  );
}

interface FormatsLookupContainerProps
  extends Pick<FormatLookupProps, 'name' | 'isError' | 'isDisabled' | 'ariaDescribedby'> {
  /**
   * The list itself may be missing, which is treated like an empty one.
   */
  formats: { items?: readonly TypeFormat[] };
  /** The column's format type, as a list with one item. */
  colDataType?: readonly string[] | null;
  format_string?: string;
  onColumnFormatChange: (format: string) => void;
}

/**
 * One shared array, so that a missing list doesn't become a new array on each render.
 */
const NONE: readonly TypeFormat[] = [];

/** A field for the format of a column that isn't a custom column. */
function FormatsLookupContainer({
  formats: { items = NONE },
  colDataType,
  format_string,
  onColumnFormatChange,
  ...props
}: FormatsLookupContainerProps) {
  // The search works on the formats in memory, and its order matters: filter by `display_name`,
  // then sort, then cut out the page. Paging first would search and sort a single page only. With
  // 30 matches and pages of 10, the second page holds the matches 11 to 20 in sorted order.
  // Without a data type, or without a title for it, `kind` is undefined.
  return (
    <FormatLookup
      {...props}
      formats={items}
      value={format_string}
      kind={defineColPopupTitle(colDataType?.[0])?.[0]}
      searchTable={(request) =>
        takePage(
          sortRows(findFormats(items, request.q, ['display_name']), request.sorting),
          request,
        )
      }
      onChange={onColumnFormatChange}
    />
  );
}
