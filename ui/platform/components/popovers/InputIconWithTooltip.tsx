/*
 * Renders an icon for a field's warnings or errors, and wraps it in a tooltip if there is
 * something to say. The tooltip's text is repeated in a visually hidden element, so that screen
 * readers find it without the tooltip being opened. Without usable messages the bare icon remains.
 */
import { Fragment, type ReactNode, type RefObject } from 'react';
import { Icon } from '../icons/Icon';
import { Tooltip } from './Tooltip';
import { STYLE, TOOLTIP_MESSAGES_TYPE, type TooltipMessagesType } from './tooltipConstants';

/**
 * A message type needs an entry here, since the component destructures the entry without a check.
 */
const LOOKS = {
  [TOOLTIP_MESSAGES_TYPE.WARNING]: { icon: 'icon-attention-filled', contentStyle: STYLE.WARNING },
  [TOOLTIP_MESSAGES_TYPE.ERROR]: { icon: 'icon-error-message-filled', contentStyle: STYLE.ERROR },
};

interface InputIconWithTooltipProps {
  isVisible?: boolean;
  messages?: readonly ReactNode[];
  messagesType: TooltipMessagesType;
  /** The field, which the messages are shown beside. */
  relatedInputRef?: RefObject<Element | null>;
  rootToIgnoreOutsideClickRef?: RefObject<Element | null>;
}

/** The mark of a field with errors or warnings, which tells what they are. */
export function InputIconWithTooltip({
  isVisible,
  messages = [],
  messagesType,
  relatedInputRef,
  rootToIgnoreOutsideClickRef,
}: InputIconWithTooltipProps) {
  if (!isVisible) return null;
  const { icon, contentStyle } = LOOKS[messagesType];
  const text = joinMessages(messages);
  const mark = <Icon icon={icon} className={`c-message-icon m-${messagesType}`} />;
  if (!text.length) return mark;
  return (
    <Tooltip
      text={text}
      contentStyle={contentStyle}
      relativeToElementRef={relatedInputRef}
      rootToIgnoreOutsideClickRef={rootToIgnoreOutsideClickRef}
    >
      {mark}
      <span className="u-visually-hidden">{text}</span>
    </Tooltip>
  );
}

/**
 * Drops blank strings and empty values, then joins the rest: 'Too short', ' ', null and 'Required'
 * become "Too short. Required". Filtering comes first, so that a dropped message leaves no stray
 * separator.
 */
function joinMessages(messages: readonly ReactNode[]) {
  const taken = messages.filter((message) => {
    return typeof message === 'string' ? message.trim() : message;
  });
  return taken.map((message, index) => (
    <Fragment key={index}>
      {index > 0 && '. '}
      {message}
    </Fragment>
  ));
}
