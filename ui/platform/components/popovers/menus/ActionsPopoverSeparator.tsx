import { classNames } from '../../../core/dom/domUtils';

interface ActionsPopoverSeparatorProps {
  /** The title of the group that follows. */
  text?: string;
  elClass?: string;
}

/** A line between two groups of a menu. */
export const ActionsPopoverSeparator = ({ text, elClass = '' }: ActionsPopoverSeparatorProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a line element can't hold the title.
  <div
    role="separator"
    aria-label={text}
    className={classNames('separator', text && 'has-text', elClass)}
    // No property of such an element, but by the attribute a menu knows that nothing was chosen.
    {...{ disabled: true }}
  >
    {text}
  </div>
);
