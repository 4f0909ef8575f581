/*
 * Renders a message with an icon in place of a list that has no entries. The company's look
 * decides the icon and a class for the older style, while the flags add a class each. The element
 * of the text is also handed to useEmptyAnswer through a ref.
 */
import { type ReactNode, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { hasNewMessageLook } from '../../core/user/companyLook';
import '../icons/glyphStyles';
import { useEmptyAnswer } from './useEmptyAnswer';
import './NoData.css';

interface NoDataProps {
  /** Explains what the empty list would contain, and how to add it. */
  message?: ReactNode;
  /**
   * Takes precedence over the company's look in the choice of the icon, but not of the style
   * class.
   */
  isWarning?: boolean;
  hasNoBorder?: boolean;
  isRounded?: boolean;
}

/** Shown instead of an empty list. */
export function NoData({ message, isWarning, hasNoBorder, isRounded }: NoDataProps) {
  const text = useRef<HTMLSpanElement>(null);
  useEmptyAnswer(text);
  // The extra class marks the older look, so it is added when this is false.
  const isNewLook = hasNewMessageLook();
  const icon = isNewLook ? 'icon-announcement' : 'icon-info-announcement';
  return (
    <div
      className={classNames(
        'c-no-data',
        !isNewLook && 'm-inline-messages-new-styles-disabled',
        isWarning && 'm-warning',
        hasNoBorder && 'm-no-border',
        isRounded && 'm-rounded',
      )}
    >
      <i
        className={classNames('c-no-data__icon', isWarning ? 'icon-attention-filled' : icon)}
        aria-hidden="true"
      />
      <span ref={text} className="c-no-data__text">
        {message}
      </span>
    </div>
  );
}
