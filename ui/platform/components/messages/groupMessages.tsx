import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { INLINE_MESSAGES_TYPES, type InlineMessageType } from './inlineMessageConstants';
import {
  type InlineMessageItem,
  type InlineMessageProps,
  KIND_OF_TYPE,
  Messages,
} from './messageKinds';
import {
  collapseRequiredErrors,
  ValidationInlineMessages,
  type ValidationInlineMessagesProps,
} from './ValidationInlineMessages';

export type MessageElement = ReactElement<InlineMessageProps & { icon?: string }>;
type MessageGroups = Partial<Record<InlineMessageType, MessageElement[]>>;

/** Components are compared by name, since separately built parts of the client may contain copies. */
const TYPE_OF_KIND = new Map(
  Object.entries(KIND_OF_TYPE).map(([type, kind]) => [kind.displayName, type as InlineMessageType]),
);

/** Sorts the messages among a container's children by type. Other children are left out. */
export function groupMessages(children: ReactNode): MessageGroups {
  const groups: MessageGroups = {};
  const add = (type: InlineMessageType, message: MessageElement) => {
    groups[type] ??= [];
    const list = groups[type];
    // Whether the service has sent the same message before, so that this one needs another key.
    const isRepeated = list.some(({ key }) => key === message.key);
    list.push(
      isRepeated ? cloneElement(message, { key: `${message.key}|${list.length}` }) : message,
    );
  };
  for (const child of Children.toArray(children)) {
    if (isValidation(child)) {
      if (!child.props.errors.length) continue;
      const errors = collapseRequiredErrors(child.props.errors);
      // A later summary of errors comes before an earlier one, and all summaries before the other errors.
      groups.error = [
        <ValidationInlineMessages key={child.key} errors={errors} />,
        ...(groups.error ?? []),
      ];
    } else if (isKind<{ messages?: readonly InlineMessageItem[] }>(child, Messages)) {
      for (const [index, item] of (child.props.messages ?? []).entries()) {
        const type = isKnownType(item.type) ? item.type : INLINE_MESSAGES_TYPES.INFO;
        add(type, toElement(item, type, index));
      }
    } else if (isValidElement<InlineMessageProps>(child)) {
      const type = TYPE_OF_KIND.get(getName(child));
      if (type) add(type, child);
    }
  }
  return groups;
}

/** Whether the client knows a message's type. The service may send none, or a newer one. */
const isKnownType = (type?: string | null): type is InlineMessageType =>
  Object.hasOwn(KIND_OF_TYPE, type ?? '');

export const isValidation = (
  child: ReactNode,
): child is ReactElement<ValidationInlineMessagesProps> => isKind(child, ValidationInlineMessages);

function isKind<Props>(
  child: ReactNode,
  kind: { displayName: string },
): child is ReactElement<Props> {
  return isValidElement(child) && getName(child) === kind.displayName;
}

function getName({ type }: ReactElement) {
  return typeof type === 'string' ? undefined : (type as { displayName?: string }).displayName;
}

function toElement(
  { id = '', message, onDismiss }: InlineMessageItem,
  type: InlineMessageType,
  position: number,
) {
  const Kind = KIND_OF_TYPE[type];
  const content = typeof message === 'string' ? message : position;
  return (
    <Kind key={[id, type, content].join('|')} onDismiss={onDismiss}>
      {message}
    </Kind>
  );
}
