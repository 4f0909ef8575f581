import type { FunctionComponent, ReactNode } from 'react';
import { INLINE_MESSAGES_TYPES, type InlineMessageType } from './inlineMessageConstants';

export interface InlineMessageProps {
  children?: ReactNode;
  /** Called once the message is closed. Errors can't be closed, and most others only with this callback. */
  onDismiss?: () => void;
}

function createKind<Props extends InlineMessageProps>(name: string): FunctionComponent<Props> {
  const Kind = ({ children }: Props) => <div className="c-inline-messages__item">{children}</div>;
  Kind.displayName = name;
  return Kind;
}

export const ErrorInlineMessage = createKind('ErrorInlineMessage');
export const WarningInlineMessage = createKind('WarningInlineMessage');
export const InfoInlineMessage = createKind('InfoInlineMessage');
export const StaticInfoInlineMessage = createKind('StaticInfoInlineMessage');
export const SuccessInlineMessage = createKind('SuccessInlineMessage');
export const SuccessInlineMessagePersistent = createKind('SuccessInlineMessagePersistent');
/** `icon` is the class of the icon before the message's text. */
export const GlobalInlineMessage = createKind<InlineMessageProps & { icon?: string }>(
  'GlobalInlineMessage',
);

export const KIND_OF_TYPE = {
  [INLINE_MESSAGES_TYPES.ERROR]: ErrorInlineMessage,
  [INLINE_MESSAGES_TYPES.WARNING]: WarningInlineMessage,
  [INLINE_MESSAGES_TYPES.INFO]: InfoInlineMessage,
  [INLINE_MESSAGES_TYPES.STATIC_INFO]: StaticInfoInlineMessage,
  [INLINE_MESSAGES_TYPES.SUCCESS]: SuccessInlineMessage,
  [INLINE_MESSAGES_TYPES.PERSISTENT_SUCCESS]: SuccessInlineMessagePersistent,
  [INLINE_MESSAGES_TYPES.GLOBAL]: GlobalInlineMessage,
} satisfies Record<InlineMessageType, FunctionComponent<InlineMessageProps>>;

export interface InlineMessageItem {
  id?: number | string;
  /** The message's type. A missing or unknown type counts as "info". */
  type?: InlineMessageType | null;
  message?: ReactNode;
  onDismiss?: () => void;
}

/** Declares messages by records. `InlineMessages` reads the props and renders the messages. */
export const Messages = (_props: { messages?: readonly InlineMessageItem[] }) => null;
Messages.displayName = 'Messages';
