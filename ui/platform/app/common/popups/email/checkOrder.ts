import type { FieldErrors } from '../../../../components/formControls/control/fieldErrors';

type Check = (value: string | null | undefined, props: object) => FieldErrors;

/** A time field's check, after which nothing but the order of two moments can be wrong. */
export const checkOrder =
  (isWrong: (time?: string | null) => boolean, message: string) =>
  (time: string | null | undefined, props: object, checkField: Check): FieldErrors =>
    checkField(time, props) ?? (isWrong(time) ? [message] : null);
