import { classNames } from '../../../core/dom/domUtils';

interface ActionsPopoverSeparatorProps {
  /** The title of the group of actions that follows the separator. */
  text?: string;
  elClass?: string;
}

/** A line between two groups of a menu. */
export const ActionsPopoverSeparator = ({ text, elClass = '' }: ActionsPopoverSeparatorProps) => (
  // biome-ignore lint/a11y/useSemanticElements: an `hr` element can't contain the title.
  <div
    role="separator"
    aria-label={text}
    className={classNames('separator', text && 'has-text', elClass)}
    // The attribute isn't valid for this element, but tells the menu that a click here chooses no action.
    {...{ disabled: true }}
  >
    {text}
  </div>
);
