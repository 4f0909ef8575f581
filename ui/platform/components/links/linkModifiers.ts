/*
 * Names the classes that change a link's look and builds the validator from the same object, so a
 * class added to the list is known to the validator too.
 */
import { ModifiersValidator } from '../../core/react/ModifiersValidator';

/**
 * These belong in `modifiers`: `SimpleLink` checks `classNames` for them and a warning is logged.
 */
export const LINK_MODIFIERS = {
  HEADING_XS: 'm-heading-xs',
  COPY_SM: 'm-copy-sm',
  DATA_SM: 'm-data-sm',
  WEB_FORM: 'm-web-form',
  TRUNCATED: 'm-truncated',
  BLOCK: 'm-block',
  BOX: 'm-box',
  PRE_LARGE: 'm-pre-large',
  LARGE: 'm-large',
  FONT_16: 'm-font-16',
  ICON: 'm-icon',
  UNDERLINE: 'm-underline',
  CM_DARK: 'm-cm-dark',
  BTN_HEIGHT: 'm-btn-height',
  LARGE_MOBILE: 'm-large-mobile',
  MONOCHROME: 'm-monochrome',
} as const;

/** Classes that aren't listed are applied too, with a warning. */
export const linkModifiersValidator = new ModifiersValidator(
  Object.fromEntries(Object.values(LINK_MODIFIERS).map((name) => [name, true])),
  true,
);
