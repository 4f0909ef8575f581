/*
 * Turns a renderer and its options into a memoized field component. `useRendererProps` derives
 * everything that the renderer gets from the field's current model, and its callbacks send changes
 * back through `updateField`. `Field` then draws either the renderer or the read-only view, puts
 * the additions around it, and the layout around those. The callbacks work on the `newest` state
 * that `updateField` hands them, not on the model of the last render, which may be out of date
 * when they run.
 */
import { memo, useLayoutEffect } from 'react';
import { isEmptyValue } from '../../components/formControls/control/checks';
import type { FieldErrors } from '../../components/formControls/control/fieldErrors';
import { buildFormErrors } from '../../components/formControls/control/formErrorUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import { deepEqual } from '../../runtime/objects/objectUtils';
import { describeFieldErrors } from './describeFieldErrors';
import { ALL_ADDITIONS, renderAdditions } from './FieldAdditions';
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
import { renderLabelLink } from './renderLabelLink';
import { useFieldChanges } from './useFieldChanges';

/**
 * Creates a field from a renderer: wraps it in the library's additions, renders read-only fields, and makes
 * sure that no change is lost.
 */
export function buildFieldComponent<Value = unknown, Settings = Record<string, unknown>>(
  options: FieldOptions<Value, Settings>,
): FieldComponent {
  const { Component, additions = ALL_ADDITIONS, isCustomReadOnlyView } = options;

  // Each call of the builder creates a new component type. Call it once, outside of rendering, or
  // React would mount the field anew and drop its state.
  function Field(props: FieldProps) {
    const renderer = useRendererProps<Value, Settings>(props);
    const { fieldModel } = renderer;
    // A missing `_display` counts as read-only. A renderer with `isCustomReadOnlyView` is drawn in
    // both cases and has to look at `input.isReadOnly` itself.
    const isRendered = isCustomReadOnlyView || fieldModel._display?.isEditable;
    return (
      <FieldLayout model={fieldModel} className={options.getClassModificator?.(fieldModel)}>
        {renderAdditions(
          additions,
          fieldModel,
          isRendered ? <Component {...renderer} /> : renderReadOnly(renderer, options),
        )}
      </FieldLayout>
    );
  }
  Field.displayName = options.name;
  // Skips drawing while the props are the same objects, so a parent has to pass stable callbacks
  // and keep the models of unchanged fields.
  return memo(Field);
}

/**
 * The formatter also gets missing values, despite the cast to `Value`. If it returns a blank text,
 * null or undefined, `ReadOnlyField` shows '--' instead.
 */
function renderReadOnly<Value, Settings>(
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
      // The service may send `null` for these settings.
      uiTypeProps={_display?.uiTypeProps ?? undefined}
      value={formatReadOnlyValue ? formatReadOnlyValue(value as Value, fieldModel) : value}
    />
  );
}

function useRendererProps<Value, Settings>({
  fieldModel: renderedModel,
  onChangeFieldModel: report,
}: FieldProps): RendererProps<Value, Settings> {
  // From here on only `shownModel` counts. The model from the props serves just as input for this
  // hook.
  const { shownModel, updateField } = useFieldChanges(renderedModel, report);
  const field = new FieldModel(shownModel);
  const onChange = useEvent((value: Value, config?: unknown) =>
    updateField((newest) => newest.setValue(value), readConfig(config)),
  );
  // The second argument is ignored, since errors are stored under the field's own name.
  const onInternalErrorsChange = useEvent((errors?: FieldErrors, _name?: string, text?: string) =>
    updateField((newest) => {
      // Inputs may report the same errors repeatedly. Equal errors keep `newest` as it is, so they
      // don't produce a changed model.
      const found = buildFormErrors(errors, newest.getName(), newest.getTextLabel());
      const next = deepEqual(found, newest.getInternalErrors())
        ? newest
        : newest.setInternalErrors(found);
      // Undefined means that the input says nothing about half-typed text, so the stored text
      // stays. An empty string is a report of its own and replaces it.
      return text === undefined ? next : next.setUnfinishedText(text);
    }),
  );
  // When a field is mounted again, such as after another tab was open, only dates and lists restore
  // half-typed text. Other inputs have lost their text: their errors are removed, and an empty value returns
  // to its initial state.
  const forgetUnfinished = useEvent(() => {
    // A read-only field has no input in which the text could be finished, so its errors are
    // dropped even if such text is stored.
    const isContinued = field.getIsEditable() && field.getUnfinishedText();
    // Without internal errors there is nothing to forget, and mounting a form reports no change.
    if (isContinued || !field.getInternalErrors().length) return;
    // A value that isn't empty is kept and only loses the errors. With `isOnUserChange: false`,
    // `isToValidate` in the form's hook says no, so merely mounting a field doesn't validate the
    // form.
    updateField(
      (newest) =>
        (isEmptyValue(newest.getValue())
          ? newest.revertValueToTheInitialState()
          : newest
        ).setInternalErrors([]),
      { isOnUserChange: false },
    );
  });
  // Relies on `useEvent` returning the same function at each render. Otherwise this would run
  // again after later renders and remove errors while the user is typing.
  useLayoutEffect(forgetUnfinished, [forgetUnfinished]);
  // A renderer passes a whole field that it built from `shownModel`. Storing it as it is would
  // undo anything newer, so only its differences are applied: if it changed the value while new
  // errors came in, both are kept.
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
  const labelLink = renderLabelLink(shownModel._display);
  const errors = describeFieldErrors(field);
  // The label is shown unless the setting is exactly `false`, so a missing setting or null keeps
  // it.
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

/** Some inputs pass their name as the second argument of `onChange`, and not a config. */
const readConfig = (config: unknown) =>
  typeof config === 'object' && config ? (config as OnChangeConfig) : undefined;

/** Creates a field whose renderer shows the field's tooltip itself. */
export const buildFieldComponentWithoutTooltip = <Value, Settings>(
  options: FieldOptions<Value, Settings>,
) =>
  buildFieldComponent({
    ...options,
    additions: ALL_ADDITIONS.filter((addition) => addition !== 'contextInfoTooltip'),
  });

/** Creates a field in which the user browses a list of the service. */
export const buildLookupFieldComponent = <Value, Settings>(
  options: FieldOptions<Value, Settings>,
) =>
  buildFieldComponent({
    additions: ['contextInfoTooltip'],
    formatReadOnlyValue: READ_ONLY_FORMATTERS.DEFAULT,
    ...options,
  });

/** Applies the changes between two states of a field to a newer state. */
const carryChanges = (from: FieldNode, to: FieldNode, onto: FieldNode): FieldNode => ({
  ...onto,
  ...pickChanges(from, to),
  _display: { ...onto._display, ...pickChanges(from._display ?? {}, to._display ?? {}) },
});

/**
 * Compares one level deep with `Object.is`: from `{ value: 1, name: 'a' }` to `{ value: 2, name:
 * 'a' }` gives `{ value: 2 }`. A new array or object counts as changed even if its content is
 * equal, and is taken over whole. Only keys of `to` are looked at, so clearing a setting takes an
 * explicit undefined, not a left-out key.
 */
const pickChanges = <T extends object>(from: T, to: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(to).filter(([key, value]) => !Object.is(from[key as keyof T], value)),
  ) as Partial<T>;
