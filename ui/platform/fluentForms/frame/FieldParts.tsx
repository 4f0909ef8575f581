import { type ReactNode, useId } from 'react';
import { ChoiceErrors } from '../../components/formControls/inputs/ChoiceErrors';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import { describeFieldErrors } from './describeFieldErrors';

/**
 * Wraps a control with several parts that mark their own errors. The errors of the value as a whole are shown
 * below the control.
 */
export function FieldParts({
  fieldModel,
  isToldInFull,
  children,
}: {
  fieldModel: FieldNode;
  /** Whether errors of single parts are also listed below the control, since the parts show no texts. */
  isToldInFull?: boolean;
  children: ReactNode;
}) {
  const id = useId();
  const field = new FieldModel(fieldModel);
  const { name, _display } = fieldModel;
  const errors = _display?.errors?.filter(
    ({ fieldName }) => isToldInFull || !fieldName || fieldName === name,
  );
  const texts = describeFieldErrors(field, errors);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset has its own look.
    <div
      role="group"
      aria-label={field.getTextLabel() || undefined}
      aria-describedby={texts.length ? id : undefined}
    >
      {children}
      <ChoiceErrors id={id} errors={texts} />
    </div>
  );
}
