/*
 * Connects the state of the toasts, kept by `useToastMessages`, to the view that shows them and to
 * code outside React. That code adds and removes toasts through the `toastMessagesApi` ref, while
 * the view calls the same removal functions when the user closes something.
 */
import { ThemeProvider } from '@tovu/runtime';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import { CompactOn } from '../density/Density';
import { ToastMessagesView } from './ToastMessagesView';
import type { ToastMessageRequest } from './toastTypes';
import { useToastMessages } from './useToastMessages';

export interface ToastMessagesApi {
  addToastMessage: (request: ToastMessageRequest) => number;
  removeToastMessageById: (id: number) => void;
  removeAllToastMessages: () => void;
}

interface ToastContainerProps {
  toastMessagesApi: Ref<ToastMessagesApi>;
  /** Called once toasts can be added. */
  onInit: () => void;
}

export function ToastContainer({ toastMessagesApi, onInit }: ToastContainerProps) {
  const {
    messages,
    activeMsgId,
    handleAddMessage: addToastMessage,
    handleRemoveMessageById: removeToastMessageById,
    handleRemoveAllMessages: removeAllToastMessages,
    handleTriggerMessageAction,
    handleOpenNext,
    handleOpenPrev,
  } = useToastMessages();
  // React fills the ref before it runs effects, so the functions are in place when `onInit` is
  // called below.
  useImperativeHandle(
    toastMessagesApi,
    () => ({ addToastMessage, removeToastMessageById, removeAllToastMessages }),
    [addToastMessage, removeToastMessageById, removeAllToastMessages],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `onInit` is called once, after mounting.
  useEffect(onInit, []);

  // Compares with undefined, so an id of 0 would still count as a toast. The component stays
  // mounted without toasts, which keeps the ref usable.
  if (activeMsgId === undefined) return null;
  // With the active id as its key, the view is mounted anew whenever another toast becomes active,
  // and keeps no state from the one before.
  return (
    <ThemeProvider>
      <CompactOn>
        <ToastMessagesView
          key={activeMsgId}
          allMessages={messages}
          activeMessageId={activeMsgId}
          onClose={removeAllToastMessages}
          onRemoveMessageById={removeToastMessageById}
          onAction={handleTriggerMessageAction}
          onGoToNext={handleOpenNext}
          onGoToPrev={handleOpenPrev}
        />
      </CompactOn>
    </ThemeProvider>
  );
}
