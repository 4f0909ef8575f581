import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';

/** An unknown modifier only causes a warning, since screens define modifiers of their own. */
const validator = new ModifiersValidator(
  {
    // The icon's size.
    'm-smallest-icon': true,
    'm-extra-small-icon': true,
    'm-small-icon': true,
    'm-big-icon': true,
    // The button's size.
    'm-compact': true,
    'm-small-items': true,
    'm-smallest': true,
    'm-small': true,
    'm-large': true,
    'm-large-font': true,
    // The button's shape and colour.
    'm-box': true,
    'm-border': true,
    'm-square': true,
    'm-squircle': true,
    'm-radius-0': true,
    'm-monochrome': true,
    'm-monochrome-low': true,
    // Truncates a long label.
    'm-no-wrap': true,
    'm-blue': true,
    'm-cm-dark': true,
    // Aligns the button with the edge of its container.
    'm-left-offset': true,
    'm-right-offset': true,
    'm-offset': true,
    // The button's purpose, and the state that it shows.
    'm-close-button': true,
    'm-dropdown-control': true,
    'm-expand-button': true,
    'm-only-icons': true,
    'm-state': true,
    'm-status-pending': true,
    'm-active': true,
    'm-status-error': true,
    'm-visible-on-select': true,
    'm-unread': true,
    'm-marked': true,
  },
  true,
);

/** An icon button's modifiers as a list; other classes may stand among them. */
export function readIconButtonModifiers(modifiers?: ModifiersValue) {
  const names = joinClassNames(modifiers).split(' ').filter(Boolean);
  // Validates all modifiers except those named after a colour, such as `m-color-red`.
  validator.getModifiers(names.filter((name) => /^m-(?!color-)/.test(name)));
  return names;
}

/** Modifiers by the side on which a button has no padding. */
export const OFFSET_MODIFIERS = {
  LEFT: 'm-left-offset',
  RIGHT: 'm-right-offset',
  BOTH: 'm-offset',
} as const;
