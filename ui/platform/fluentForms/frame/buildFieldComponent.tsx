import { memo, useLayoutEffect } from 'react';
import { isEmptyValue } from '../../components/formControls/control/checks';
import type { FieldErrors } from '../../components/formControls/control/fieldErrors';
import { buildFormErrors } from '../../components/formControls/control/formErrorUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { describeFieldErrors } from './describeFieldErrors';
import { drawLabelLink } from './drawLabelLink';
import { ALL_ADDITIONS, drawAdditions } from './FieldAdditions';
import { FieldLayout } from './FieldLayout';
import type {
  FieldComponent,
  FieldOptions,
  FieldProps,
  InputSettings,
  RendererProps,
} from './fieldContract';
import { ReadOnlyField } from './ReadOnlyField';
import { READ_ONLY_FORMATTERS } from './readOnlyFormatters';
import { useFieldChanges } from './useFieldChanges';

/**
 * Makes a field out of a renderer: puts the library's additions around it, draws it read-only where the
 * field can't be changed, and sees to it that no change is lost.
 */
export function buildFieldComponent<Value = unknown, Settings = Record<string, unknown>>(
  options: FieldOptions<Value, Settings>,
): FieldComponent {
  const { Component, additions = ALL_ADDITIONS, isCustomReadOnlyView } = options;

  function Field(props: FieldProps) {
    const renderer = useRendererProps<Value, Settings>(props);
    const { fieldModel } = renderer;
    const isDrawn = isCustomReadOnlyView || fieldModel._display?.isEditable;
    return (
      <FieldLayout model={fieldModel} className={options.getClassModificator?.(fieldModel)}>
        {drawAdditions(
          additions,
          fieldModel,
          isDrawn ? <Component {...renderer} /> : drawReadOnly(renderer, options),
        )}
      </FieldLayout>
    );
  }
  Field.displayName = options.name;
  return memo(Field);
}

function drawReadOnly<Value, Settings>(
  { input, fieldModel, labelLink }: RendererProps<Value, Settings>,
  { formatReadOnlyValue, isReadOnlyLabelPlain }: FieldOptions<Value, Settings>,
) {
  const { name, value, _display } = fieldModel;
  return (
    <ReadOnlyField
      name={name}
      label={_display?.label}
      labelLink={isReadOnlyLabelPlain ? undefined : labelLink}
      isRequired={input.required}
      isInvalid={input.error}
      errors={input.errors}
      isErrorIconShown={input.isErrorIconShown}
      // The service may send null.
      uiTypeProps={_display?.uiTypeProps ?? undefined}
      value={formatReadOnlyValue ? formatReadOnlyValue(value as Value, fieldModel) : value}
    />
  );
}

/** What every renderer gets. */
function useRendererProps<Value, Settings>({
  fieldModel: drawnModel,
  onChangeFieldModel: report,
}: FieldProps): RendererProps<Value, Settings> {
  const { shownModel, updateField } = useFieldChanges(drawnModel, report);
  const field = new FieldModel(shownModel);
  const onChange = useEvent((value: Value, config?: unknown) =>
    updateField((newest) => newest.setValue(value), readConfig(config)),
  );
  const onInternalErrorsChange = useEvent((errors?: FieldErrors, _name?: string, text?: string) =>
    updateField((newest) => {
      const found = buildFormErrors(errors, newest.getName(), newest.getTextLabel());
      const next = deepEqual(found, newest.getInternalErrors())
        ? newest
        : newest.setInternalErrors(found);
      return text === undefined ? next : next.setUnfinishedText(text);
    }),
  );
  // Of what was half typed in an input that was here before, such as on another tab, only the text of dates
  // and lists is kept. Without it the new input tells of no errors, and has the value from before the typing.
  const forgetUnfinished = useEvent(() => {
    const isContinued = field.getIsEditable() && field.getUnfinishedText();
    if (isContinued || !field.getInternalErrors().length) return;
    updateField(
      (newest) =>
        (isEmptyValue(newest.getValue())
          ? newest.revertValueToTheInitialState()
          : newest
        ).setInternalErrors([]),
      { isOnUserChange: false },
    );
  });
  useLayoutEffect(forgetUnfinished, [forgetUnfinished]);
  const onChangeFieldModel = useEvent((next: FieldNode, config?: OnChangeConfig) =>
    updateField(
      (newest) => new FieldModel(carryChanges(shownModel, next, newest.toPlainObject())),
      config,
    ),
  );

  const settings = (field.getUiTypeProps() ?? {}) as Settings & {
    displayLabel?: unknown;
    underneathText?: InputSettings<Value>['underneathText'];
  };
  const labelLink = drawLabelLink(shownModel._display);
  const errors = describeFieldErrors(field);
  return {
    fieldModel: shownModel,
    settings,
    labelLink,
    updateField,
    onChange,
    onInternalErrorsChange,
    onChangeFieldModel,
    input: {
      name: field.getName(),
      value: field.getValue() as Value | undefined,
      label: labelLink ?? field.getLabel(),
      displayLabel: settings.displayLabel !== false,
      required: Boolean(field.getIsRequired()),
      disabled: !field.getIsEnabled(),
      isReadOnly: !field.getIsEditable(),
      error: field.getIsErrorVisible() && field.hasErrors(),
      errors,
      isErrorIconShown: errors.length > 0,
      underneathText: settings.underneathText,
      onChange,
      onInternalErrorsChange,
      unfinishedText: field.getUnfinishedText(),
    },
  };
}

/** Inputs give their name behind the value. */
const readConfig = (config: unknown) =>
  typeof config === 'object' && config ? (config as OnChangeConfig) : undefined;

/** For a renderer that draws the explanation itself. */
export const buildFieldComponentWithoutTooltip = <Value, Settings>(
  options: FieldOptions<Value, Settings>,
) =>
  buildFieldComponent({
    ...options,
    additions: ALL_ADDITIONS.filter((addition) => addition !== 'contextInfoTooltip'),
  });

/** For a field in which one browses a list of the service. */
export const buildLookupFieldComponent = <Value, Settings>(
  options: FieldOptions<Value, Settings>,
) =>
  buildFieldComponent({
    additions: ['contextInfoTooltip'],
    formatReadOnlyValue: READ_ONLY_FORMATTERS.DEFAULT,
    ...options,
  });

/** Lays over a field what somebody changed in an earlier state of it. */
const carryChanges = (from: FieldNode, to: FieldNode, onto: FieldNode): FieldNode => ({
  ...onto,
  ...pickChanges(from, to),
  _display: { ...onto._display, ...pickChanges(from._display ?? {}, to._display ?? {}) },
});

const pickChanges = <T extends object>(from: T, to: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(to).filter(([key, value]) => !Object.is(from[key as keyof T], value)),
  ) as Partial<T>;
