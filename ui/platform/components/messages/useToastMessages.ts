import { useEffect, useState } from 'react';
import type { ToastKind, ToastMessage, ToastMessageRequest } from './toastTypes';

/** How long a toast has to be visible to count as seen, in ms. */
export const TOAST_VIEW_DELAY = 2000;
/** How often a toast's visibility is checked, in ms. */
const CHECK_INTERVAL = 500;

interface Queue {
  messages: readonly ToastMessage[];
  activeMsgId?: number;
}
const EMPTY: Queue = { messages: [] };

/** The queue of toasts, of which one is shown. */
export function useToastMessages() {
  const [queue, show] = useState(EMPTY);
  const [operations] = useState(() => createOperations(show));

  useEffect(() => {
    const active = queue.messages.find(({ id }) => id === queue.activeMsgId);
    if (!active) return undefined;
    let timeInView = 0;
    const timer = setInterval(() => {
      timeInView = isInView() ? timeInView + CHECK_INTERVAL : 0;
      if (timeInView < TOAST_VIEW_DELAY) return;
      clearInterval(timer);
      active.onView?.();
    }, CHECK_INTERVAL);
    return () => clearInterval(timer);
  }, [queue]);

  return { ...queue, ...operations };
}

/** Whether the toast is visible, since popups and side panels may cover it. */
function isInView() {
  const toast = document.querySelector('.c-toast');
  if (!toast) return false;
  const { left, top, width, height } = toast.getBoundingClientRect();
  return toast.contains(document.elementFromPoint(left + width / 2, top + height / 2));
}

/** The operations on the queue of toasts. Each uses the latest queue, even before the next rendering. */
function createOperations(show: (queue: Queue) => void) {
  let queue = EMPTY;
  let lastId = 0;
  const change = (next: Queue) => {
    queue = next;
    show(next);
  };

  const handleAddMessage = (request: ToastMessageRequest) => {
    lastId++;
    change({ messages: [...queue.messages, { ...request, id: lastId }], activeMsgId: lastId });
    return lastId;
  };

  const handleRemoveMessageById = (removedId: number) => {
    const index = queue.messages.findIndex(({ id }) => id === removedId);
    const removed = queue.messages[index];
    if (!removed) return;
    const messages = queue.messages.filter((message) => message !== removed);
    const neighbour = messages[index] ?? messages.at(-1);
    const isActive = queue.activeMsgId === removedId;
    change({ messages, activeMsgId: isActive ? neighbour?.id : queue.activeMsgId });
    removed.onRemove?.();
  };

  const handleRemoveAllMessages = () => {
    const { messages } = queue;
    // Clears the queue first, so that a toast that one of the callbacks adds isn't removed.
    change(EMPTY);
    for (const { onRemove } of messages) onRemove?.();
  };

  const handleTriggerMessageAction = ({ messageId, actionId }: ToastActionRequest) => {
    const message = queue.messages.find(({ id }) => id === messageId);
    if (!message) return;
    const { type, params } = message;
    message.onAction?.({ actionId, payload: { type, params } as ToastKind });
    handleRemoveMessageById(messageId);
  };

  const move = (step: number) => {
    const { messages, activeMsgId } = queue;
    const target = messages[messages.findIndex(({ id }) => id === activeMsgId) + step];
    if (target) change({ messages, activeMsgId: target.id });
  };

  return {
    handleAddMessage,
    handleRemoveMessageById,
    handleRemoveAllMessages,
    handleTriggerMessageAction,
    handleOpenNext: () => move(1),
    handleOpenPrev: () => move(-1),
  };
}

export interface ToastActionRequest {
  messageId: number;
  actionId: string;
}
