import type { FocusEvent } from 'react';
import { FieldModel } from '../../forms/FieldModel';
import type { RendererProps } from '../frame/fieldContract';

/** Props with which a date input gets back its half-typed text, such as after another tab was open. */
export const keepUnfinished = ({
  fieldModel,
  updateField,
}: Pick<RendererProps<unknown>, 'fieldModel' | 'updateField'>) => ({
  unfinishedText: new FieldModel(fieldModel).getUnfinishedText(),
  onBlur: ({ target }: FocusEvent<HTMLInputElement>) =>
    updateField((field) => field.setUnfinishedText(target.value || undefined), {
      isOnUserChange: false,
    }),
});
