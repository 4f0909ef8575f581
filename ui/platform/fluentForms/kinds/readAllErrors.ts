import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import { describeFieldErrors } from '../frame/describeFieldErrors';

/** For fields whose errors are visible even before the form shows errors. */
export function readAllErrors({ fieldModel }: { fieldModel: FieldNode }) {
  const field = new FieldModel(fieldModel).setIsErrorVisible();
  const errors = describeFieldErrors(field);
  return { error: field.hasErrors(), errors, isErrorIconShown: errors.length > 0 };
}
