import type { FieldErrors } from '../../../../components/formControls/control/fieldErrors';

type Check = (value: string | null | undefined, props: object) => FieldErrors;

/** Adds a check of the order of two times to a time field. It runs after the field's own checks. */
export const checkOrder =
  (isWrong: (time?: string | null) => boolean, message: string) =>
  (time: string | null | undefined, props: object, checkField: Check): FieldErrors =>
    checkField(time, props) ?? (isWrong(time) ? [message] : null);
