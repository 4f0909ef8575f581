import type {
  CustomFormField,
  CustomFormPage,
} from '../../../../ui/platform/forms/customForms/customFormTypes';
import { getSignFieldAccess } from '../../../../ui/platform/forms/customForms/fieldStyles';

export const isSignature = ({ type }: CustomFormField) => type === 'SIGN';

/** Whether a click is enough to change the field's value. */
export const isChoice = ({ type }: CustomFormField) =>
  type === 'CHECKBOX' || type === 'RADIO_BUTTON';

/** Disables signature fields until the fields that they sign are filled in. */
export const lockSignatures = (pages: CustomFormPage[]) =>
  pages.map((page) => ({
    ...page,
    fields: page.fields.map((field) => {
      if (!isSignature(field)) return field;
      const _access = getSignFieldAccess(pages, field);
      return { ...field, _access, disabled: _access?.edit === false };
    }),
  }));

/** Required fields that are still empty. Of a group of radio buttons, only the first is included. */
export function findOpenFields(pages: readonly CustomFormPage[]) {
  const names = new Set<string | undefined>();
  return pages.flatMap(({ number, fields }) =>
    fields.flatMap((field) => {
      const isOpen = field.required && !isSignature(field) && (field.value ?? '') === '';
      if (!isOpen || names.has(field.name)) return [];
      names.add(field.name);
      return { page: number, field };
    }),
  );
}
