/*
 * Renders the active toast of a queue, with an optional action and buttons that lead to its
 * neighbours. The queue lives elsewhere: messages and active id come in as props, and clicks go
 * out through callbacks. `toastTemplates` turns the active message into content, `useToastPlace`
 * provides the class for its place, and `getStyle` takes the colours from the theme. Paging needs
 * care for the focus, because the clicked button may be missing on the next toast.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useRef } from 'react';
import { flushSync } from 'react-dom';
import { classNames } from '../../core/dom/domUtils';
import { buildMessage } from '../../core/text/messages';
import { IconButton } from '../buttons/IconButton';
import { NoPresetStylesButton } from '../buttons/NoPresetStylesButton';
import { Icon } from '../icons/Icon';
import { withBackgroundDecider } from '../theming/themeSurfaces';
import { type ThemedProps, withThemedStyles } from '../theming/withThemedStyles';
import {
  TOAST_TRACKING_IDS,
  TOAST_TYPE,
  type ToastContent,
  type ToastKind,
  type ToastMessage,
} from './toastTypes';
import type { ToastActionRequest } from './useToastMessages';
import { useToastPlace } from './useToastPlace';
import './ToastMessagesView.css';
import '../buttons/texts';
import './texts';

interface ToastMessagesViewProps {
  className?: string;
  /**
   * In the order in which they are paged through: "Previous" leads towards the start, "Next"
   * towards the end.
   */
  allMessages: readonly ToastMessage[];
  /**
   * An id that isn't in `allMessages` makes the view render nothing.
   */
  activeMessageId: number;
  /** Removes all toasts. */
  onClose: () => void;
  /**
   * Removes one toast. It is reached only through the `onCloseMessage` that a generic toast's
   * getter receives, as the close button removes all.
   */
  onRemoveMessageById: (id: number) => void;
  /**
   * Gets the id of the toast along with the action, so the receiver can find the message and its
   * callbacks.
   */
  onAction: (action: ToastActionRequest) => void;
  onGoToNext: () => void;
  onGoToPrev: () => void;
}

function ToastMessagesViewBase({
  className,
  allMessages,
  activeMessageId,
  onClose,
  onRemoveMessageById,
  onAction,
  onGoToNext,
  onGoToPrev,
}: ToastMessagesViewProps) {
  // Serves two purposes: `useToastPlace` receives it to work out the place, and `turn` finds the
  // toast's parent through it.
  const element = useRef<HTMLDivElement>(null);
  const place = useToastPlace(element);
  // Without a match the index is -1, so `message` is undefined and the view ends at the early
  // return below.
  const index = allMessages.findIndex(({ id }) => id === activeMessageId);
  const message = allMessages[index];
  const onCloseMessage = () => onRemoveMessageById(activeMessageId);
  /** Shows another toast, and focuses its button at the same position as the clicked one. */
  const turn = (go: () => void, position: 0 | -1) => {
    // The parent is read before the switch, so the search for buttons doesn't depend on this
    // toast's element still being in the page.
    const area = element.current?.parentElement;
    // Renders the other toast at once. With a normal, later update the query below would still
    // find the old buttons.
    flushSync(go);
    // 0 takes the first paging button and -1 the last. On the second of three toasts these are
    // "Previous" and "Next". On the first toast only "Next" exists, so going back with 0 lands
    // there and the keyboard user keeps a focused button.
    [...(area?.querySelectorAll<HTMLElement>('.c-action-item.m-nav') ?? [])].at(position)?.focus();
  };
  // Worked out on each rendering, so a generic toast's getter runs again each time and should have
  // no side effects.
  const content = message && toastTemplates({ ...message, onCloseMessage });
  // Has to stay below the hooks, which React needs to run in the same order on each rendering.
  if (!content) return null;

  const { icon, title, description, action } = content;
  // With three toasts, index 0 has only "Next", index 1 has both buttons, and index 2 only
  // "Previous". A single toast has neither, and no page number.
  const total = allMessages.length;
  return (
    <div ref={element} className={classNames('c-toast', place, className)}>
      <div className="c-toast__icon">
        <Icon icon={icon} size={2} />
      </div>
      <div className="c-toast__content">
        <div className="c-toast__header">
          <div className="c-toast__title">{title}</div>
          <div className="c-toast__close-btn">
            <IconButton
              iconName="icon-waived"
              modifiers="m-small-items m-cm-dark"
              ariaLabel={localize('actions.close')}
              trackingId={TOAST_TRACKING_IDS.TOAST_CLOSE}
              onClick={onClose}
            />
          </div>
        </div>
        <div className="c-toast__body">{description}</div>
        <div className="c-toast__footer">
          <div className="c-toast__footer-actions">
            {action && (
              <ToastButton
                look="m-toast"
                trackingId={action.trackingId}
                onClick={() => onAction({ actionId: action.actionId, messageId: activeMessageId })}
              >
                {action.label}
              </ToastButton>
            )}
            {index > 0 && (
              <ToastButton
                look="m-nav"
                trackingId={TOAST_TRACKING_IDS.TOAST_PREVIOUS}
                onClick={() => turn(onGoToPrev, 0)}
              >
                {localize('actions.previous')}
              </ToastButton>
            )}
            {index < total - 1 && (
              <ToastButton
                look="m-nav"
                trackingId={TOAST_TRACKING_IDS.TOAST_NEXT}
                onClick={() => turn(onGoToNext, -1)}
              >
                {localize('core.next')}
              </ToastButton>
            )}
          </div>
          <div className="c-toast__footer-carousel">
            {total > 1 && buildMessage(localize('core.pageNofM'), index + 1, total)}
          </div>
        </div>
      </div>
      {/* Strips along the toast's outer edges, where a click removes all toasts. For the mouse only. */}
      <div className="c-toast__close-area m-bottom" aria-hidden="true" onClick={onClose} />
      <div className="c-toast__close-area m-right" aria-hidden="true" onClick={onClose} />
    </div>
  );
}

interface ToastButtonProps {
  /**
   * Becomes a class of the button. `turn` searches for `m-nav` to move the focus, so the action's
   * button must not use it.
   */
  look: 'm-toast' | 'm-nav';
  trackingId?: string;
  onClick: () => void;
  children: ReactNode;
}

/**
 * `c-action-item` is half of the selector in `turn`; renaming it here alone would break the focus
 * after paging.
 */
const ToastButton = ({ look, ...props }: ToastButtonProps) => (
  <NoPresetStylesButton {...props} isThemeEnabled={false} buttonClasses={`c-action-item ${look}`} />
);

/** The toast's colours from the theme, as variables for the style sheet. */
function getStyle({ theme: { main, isDarkBackground } }: ThemedProps) {
  // The font colours have to contrast with the toast's surface, so a dark background takes the
  // light set.
  const font = main?.fonts?.[isDarkBackground ? 'light' : 'dark'];
  // All or nothing: without a surface colour or a matching font no variable is set, so ink and
  // surface never come from different sources.
  if (!main?.secondaryColor || !font) return undefined;
  return `
--toast-surface: ${main.secondaryColor};
--toast-ink: ${font.main};
--toast-ink-hover: ${font.hover};`;
}

/** The visible toast, with buttons that lead to the other toasts in the queue. */
export const ToastMessagesView = withBackgroundDecider((theme) => theme.main?.secondaryColor)(
  withThemedStyles(getStyle)(ToastMessagesViewBase),
);
ToastMessagesView.displayName = 'ToastMessagesView';

/**
 * What the templates need: the type with its params, and a way for the content to close its own
 * toast.
 */
type Toast = ToastKind & { id: number; onCloseMessage: () => void };

/** The toast's content in the current language. `undefined` for an unknown type. */
function toastTemplates(toast: Toast): ToastContent | undefined {
  switch (toast.type) {
    case TOAST_TYPE.GENERIC:
      // The caller supplies the whole content here, already in the right language; nothing is
      // localized for it.
      return toast.params.getter({ onCloseMessage: toast.onCloseMessage });
    case TOAST_TYPE.AUTOMATED_ROLE_CHANGE:
      return {
        icon: 'icon-pxp',
        title: localize('core.automatedRoleChange.toastTitle'),
        description: localize('core.automatedRoleChange.toastDescription'),
        action: {
          label: localize('actions.learnMore'),
          actionId: 'learnMore',
          trackingId: TOAST_TRACKING_IDS.TOAST_LEARN_MORE,
        },
      };
    // "Dismiss" needs no handler: its action goes through `onAction` like others, and the queue
    // removes a toast after reporting its action.
    case TOAST_TYPE.UNSUPPORTED_BROWSER:
      return {
        icon: 'icon-error-message-filled',
        title: localize('core.nonSupportedBrowserTitle'),
        description: localize('core.nonSupportedBrowserMsg'),
        action: {
          label: localize('core.dismiss'),
          actionId: 'close',
          trackingId: TOAST_TRACKING_IDS.TOAST_DISMISS,
        },
      };
    default:
      // The cast is needed because the cases above cover all declared types, which leaves `never`
      // here. Only a value that bypasses the type check arrives.
      console.error(`Provider not found ${(toast as Toast).type}`);
      return undefined;
  }
}
