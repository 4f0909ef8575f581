import { type ReactNode, useId } from 'react';
import { ChoiceErrors } from '../../components/formControls/inputs/ChoiceErrors';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import { describeFieldErrors } from './describeFieldErrors';

/**
 * Around a control with several parts, which marks those that are wrong by itself: says below it what is
 * wrong with the value as a whole.
 */
export function FieldParts({
  fieldModel,
  isToldInFull,
  children,
}: {
  fieldModel: FieldNode;
  /** The parts say nothing themselves. */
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
    // biome-ignore lint/a11y/useSemanticElements: a fieldset brings a look of its own.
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
