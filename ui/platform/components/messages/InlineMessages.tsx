/*
 * Sorts message elements into groups by type and renders the groups in a fixed order, whatever the
 * order of the children. `groupMessages` collects the elements, `GROUPS` says how each type looks
 * and closes, and `InlineMessagesGroup` shows the result and handles closing. The first message of
 * a group speaks for all of it: it provides the key, a missing icon, and the answer to whether an
 * "onDemand" group can be closed. The message elements are also attached to `InlineMessages`, so
 * callers need just one import.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { hasNewMessageLook } from '../../core/user/companyLook';
import {
  CancelTheme,
  ColorModeOffComp,
  LightBackgroundThemingComp,
} from '../theming/themeSurfaces';
import { groupMessages } from './groupMessages';
import { InlineMessagesGroup } from './InlineMessagesGroup';
import { INLINE_MESSAGES_TYPES, type InlineMessageType } from './inlineMessageConstants';
import * as kinds from './messageKinds';
import { ValidationInlineMessages } from './ValidationInlineMessages';
import '../icons/glyphStyles';
import './InlineMessages.css';

/**
 * How one type of message is shown. A type without an entry in `GROUPS` is never rendered, even if
 * there are messages of it.
 */
interface GroupLook {
  type: InlineMessageType;
  modifier: string;
  /** When the user can close a group of messages. "onDemand": if its first message has `onDismiss`. */
  dismissal: 'always' | 'onDemand' | 'never';
  isClosingItself?: boolean;
  /** The icon of a group of messages. By default, the icon of the group's first message. */
  icon?: string;
  /**
   * Replaces `icon` for companies without the new look. If it is absent, as for errors and
   * warnings, `icon` serves both looks.
   */
  oldIcon?: string;
}

const SUCCESS = {
  modifier: 'm-success',
  icon: 'icon-success',
  oldIcon: 'icon-outlined-success',
} as const;
const INFO = { icon: 'icon-announcement', oldIcon: 'icon-info-announcement' } as const;
const TYPES = INLINE_MESSAGES_TYPES;

/** The groups of messages, in the order in which they are shown. */
const GROUPS: readonly GroupLook[] = [
  { ...SUCCESS, type: TYPES.SUCCESS, dismissal: 'always', isClosingItself: true },
  { ...SUCCESS, type: TYPES.PERSISTENT_SUCCESS, dismissal: 'onDemand' },
  {
    type: TYPES.ERROR,
    modifier: 'm-error',
    dismissal: 'never',
    icon: 'icon-error-message-filled',
  },
  {
    type: TYPES.WARNING,
    modifier: 'm-warning',
    dismissal: 'onDemand',
    icon: 'icon-attention-filled',
  },
  { ...INFO, type: TYPES.STATIC_INFO, modifier: 'm-static_info', dismissal: 'never' },
  { ...INFO, type: TYPES.INFO, modifier: 'm-info', dismissal: 'onDemand' },
  { type: TYPES.GLOBAL, modifier: 'm-global', dismissal: 'always' },
];

interface InlineMessagesProps {
  /** Message elements, such as `InlineMessages.Error`; empty ones are skipped. */
  children?: ReactNode;
  /**
   * Added to the wrapper just like `className`; if both are given, both apply. It is renamed in
   * the component because the helper that joins classes has the same name.
   */
  classNames?: string;
  className?: string;
  isIncludeMargin?: boolean;
  hasRoundedCorners?: boolean;
}

/** Messages that are part of a page, form, card or popup. */
export function InlineMessages({
  children,
  classNames: extraClasses = '',
  className,
  isIncludeMargin,
  hasRoundedCorners = false,
}: InlineMessagesProps) {
  const isNewLook = hasNewMessageLook();
  const groups = groupMessages(children);
  // The wrapper is rendered even when there are no messages. The status region is thus already in
  // the page when a message arrives, which screen readers rely on to announce it.
  return (
    <div
      role="status"
      className={classNames(
        'c-inline-messages',
        extraClasses,
        isIncludeMargin && 'm-margin-bottom',
        hasRoundedCorners && 'm-rounded',
        !isNewLook && 'm-inline-messages-new-styles-disabled',
        className,
      )}
    >
      <CancelTheme>
        <LightBackgroundThemingComp>
          <ColorModeOffComp>
            {GROUPS.map(({ type, modifier, dismissal, isClosingItself = false, icon, oldIcon }) => {
              const messages = groups[type];
              const first = messages?.[0];
              if (!first) return null;
              // The key ties the closed state to the first message: while that stays the same, a
              // closed group stays closed, and another first message mounts an open one. For the
              // icon, a success in the old look gets "icon-outlined-success", an error keeps its
              // only icon, and a global message falls through to its own `icon` prop.
              return (
                <InlineMessagesGroup
                  key={`${type}|${first.key}`}
                  messages={messages}
                  modifier={modifier}
                  icon={(isNewLook ? icon : (oldIcon ?? icon)) ?? first.props.icon}
                  isDismissible={
                    dismissal === 'always' ||
                    (dismissal === 'onDemand' && Boolean(first.props.onDismiss))
                  }
                  isClosingItself={isClosingItself}
                  isNewLook={isNewLook}
                />
              );
            })}
          </ColorModeOffComp>
        </LightBackgroundThemingComp>
      </CancelTheme>
    </div>
  );
}
// These assignments are what makes `<InlineMessages.Error>` and the like work; tests and examples
// use them too.
InlineMessages.INLINE_MESSAGES_TYPES = INLINE_MESSAGES_TYPES;
InlineMessages.Error = kinds.ErrorInlineMessage;
InlineMessages.Validation = ValidationInlineMessages;
InlineMessages.Warning = kinds.WarningInlineMessage;
InlineMessages.Info = kinds.InfoInlineMessage;
InlineMessages.StaticInfo = kinds.StaticInfoInlineMessage;
InlineMessages.Success = kinds.SuccessInlineMessage;
InlineMessages.SuccessPersistent = kinds.SuccessInlineMessagePersistent;
InlineMessages.Global = kinds.GlobalInlineMessage;
InlineMessages.Messages = kinds.Messages;
