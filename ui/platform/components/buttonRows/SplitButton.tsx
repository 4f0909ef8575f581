/*
 * Picks the modern or the classic split button on each render and passes on the props that both
 * share.
 */
import { hasNewLook } from '../../core/user/companyLook';
import { ActionsPopoverSeparator } from '../popovers/menus/ActionsPopoverSeparator';
import { SplitButton2 } from './SplitButton2';
import { SplitButtonOld } from './SplitButtonOld';
import type { ClassicSplitButtonProps, SplitButton2Props } from './SplitButtonProps';

/** A main action, with a menu of further ones beside it. */
export function SplitButton({
  className,
  buttonRef,
  modifiers,
  ...props
}: ClassicSplitButtonProps & SplitButton2Props) {
  // The modifiers go only to the modern look, className and buttonRef only to the classic one.
  return hasNewLook() ? (
    <SplitButton2 {...props} modifiers={modifiers} />
  ) : (
    <SplitButtonOld {...props} className={className} buttonRef={buttonRef} />
  );
}
SplitButton.Separator = ActionsPopoverSeparator;
