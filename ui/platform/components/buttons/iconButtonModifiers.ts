import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';

/** A name outside the list only brings a warning, since screens add looks of their own. */
const validator = new ModifiersValidator(
  {
    // The glyph's size.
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
    // Its shape and colour.
    'm-box': true,
    'm-border': true,
    'm-square': true,
    'm-squircle': true,
    'm-radius-0': true,
    'm-monochrome': true,
    'm-monochrome-low': true,
    // A long label ends in dots.
    'm-no-wrap': true,
    'm-blue': true,
    'm-cm-dark': true,
    // Its room at the edge of what it stands in.
    'm-left-offset': true,
    'm-right-offset': true,
    'm-offset': true,
    // What it is, and the state it shows.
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
  // A button that stands for a colour has that in a class of its own.
  validator.getModifiers(names.filter((name) => /^m-(?!color-)/.test(name)));
  return names;
}

/** By the sides on which a button gives up its padding. */
export const OFFSET_MODIFIERS = {
  LEFT: 'm-left-offset',
  RIGHT: 'm-right-offset',
  BOTH: 'm-offset',
} as const;
