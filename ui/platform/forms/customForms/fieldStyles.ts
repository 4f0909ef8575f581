/*
 * Derives how a field looks and behaves from its data: its font, whether its tooltip appears, and
 * whether a signature may be given yet. The functions keep no state and leave their arguments
 * unchanged.
 */
import type { CSSProperties } from 'react';
import {
  CUSTOM_FORM_FIELD_TYPE,
  type CustomFormAccess,
  type CustomFormField,
  type CustomFormFont,
  type CustomFormPage,
  isSameId,
} from './customFormTypes';

export { inPx as toPx } from '../../core/dom/domUtils';

/** The font that the form's designer has chosen for a field's value, or for its label. */
export function getFieldFontStyle(
  { field_font, label_font }: { field_font?: CustomFormFont; label_font?: CustomFormFont },
  which?: 'field' | (string & {}),
): CSSProperties {
  const font = which === 'field' ? field_font : label_font;
  if (!font) return {};
  const { text_color, font_size, font_face, font_style = '' } = font;
  // Only the first "_" becomes a blank: "Courier_New" gives "Courier New". A style text that holds
  // both words yields bold italics.
  return {
    color: text_color,
    fontSize: font_size,
    fontFamily: font_face?.replace('_', ' '),
    fontStyle: font_style.includes('ITALIC') ? 'ITALIC' : undefined,
    fontWeight: font_style.includes('BOLD') ? ('BOLD' as CSSProperties['fontWeight']) : undefined,
  };
}

export function isFieldTooltipShown(
  { type, tooltip, disabled, _access }: Partial<CustomFormField>,
  isMobileOnlyContainer?: boolean,
  isDisabled?: boolean,
) {
  if (!tooltip || isDisabled || isMobileOnlyContainer) return false;
  // A label's tooltip depends on `formItemEditable` alone, while other fields show theirs unless
  // they are disabled.
  return type === CUSTOM_FORM_FIELD_TYPE.LABEL ? Boolean(_access?.formItemEditable) : !disabled;
}

/** A signature can't be edited until the required fields that it covers are filled in. */
export function getSignFieldAccess(
  pages: readonly Pick<CustomFormPage, 'fields'>[],
  { id, _access }: Pick<CustomFormField, 'id' | '_access'>,
): CustomFormAccess | undefined {
  // Looks through all pages, since a signature may cover fields on other pages. Only null,
  // undefined and an empty text count as open; 0 and `false` count as filled in.
  const isOpen = pages.some(({ fields }) =>
    fields.some(
      ({ id: other, required, sign_field_id, value }) =>
        other !== id && required && isSameId(sign_field_id, id) && (value ?? '') === '',
    ),
  );
  return isOpen ? { edit: false, skip_sign_field_validation: true } : _access;
}
