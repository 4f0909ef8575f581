import { Fragment, type ReactNode, type RefObject } from 'react';
import { Icon } from '../../icons/Icon';
import { Tooltip } from './Tooltip';
import { MESSAGE_ICONS, type TooltipMessagesType } from './tooltipConstants';

interface InputIconWithTooltipProps {
  isVisible?: boolean;
  messages?: readonly ReactNode[];
  messagesType: TooltipMessagesType;
  /** The form's field that the messages are about, and beside which they are shown. */
  relatedInputRef?: RefObject<Element | null>;
  rootToIgnoreOutsideClickRef?: RefObject<Element | null>;
}

/** The icon of a field with errors or warnings, with a tooltip that contains the messages. */
export function InputIconWithTooltip({
  isVisible,
  messages = [],
  messagesType,
  relatedInputRef,
  rootToIgnoreOutsideClickRef,
}: InputIconWithTooltipProps) {
  if (!isVisible) return null;
  const text = joinMessages(messages);
  const mark = (
    <Icon icon={MESSAGE_ICONS[messagesType]} className={`c-message-icon m-${messagesType}`} />
  );
  if (!text.length) return mark;
  return (
    <Tooltip
      text={text}
      contentStyle={messagesType}
      relativeToElementRef={relatedInputRef}
      rootToIgnoreOutsideClickRef={rootToIgnoreOutsideClickRef}
    >
      {mark}
      <span className="u-visually-hidden">{text}</span>
    </Tooltip>
  );
}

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
