import { type ReactNode, useEffect, useState } from 'react';
import { distinctErrors } from '../../core/text/validators';
import { FormModel } from '../../forms/FormModel';
import type { FormMessage, FormNode } from '../../forms/pageModel';
import { listUnfinishedInput } from '../../forms/unfinishedInput';
import { FluentFormMessages } from './FluentFormMessages';

/** In ms after the last change; while somebody types, messages stay as they are. */
const PAUSE = 500;

interface MessagesOptions {
  fluentFormModel: FormNode;
  isShowMessages: boolean;
  /** Until then, only the service's errors are shown. */
  isErrorVisible: boolean;
  onDismissMessage?: (id?: FormMessage['id']) => void;
}

export function useFluentFormMessages({
  fluentFormModel,
  isShowMessages,
  isErrorVisible,
  onDismissMessage,
}: MessagesOptions) {
  const [messages, setMessages] = useState<ReactNode>();
  useEffect(() => {
    const timer = setTimeout(() => {
      setMessages(
        isShowMessages && (
          <FluentFormMessages
            {...sortMessages(fluentFormModel, isErrorVisible)}
            onDismissMessage={onDismissMessage}
          />
        ),
      );
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [fluentFormModel, isErrorVisible, isShowMessages, onDismissMessage]);
  return messages || undefined;
}

function sortMessages(fluentFormModel: FormNode, isErrorVisible: boolean) {
  const form = new FormModel(fluentFormModel);
  const all = form.getAllMessages();
  const list: FormMessage[] = [...all.global, ...all.fieldErrors];
  const isError = ({ type }: FormMessage) => !type || type === 'error';
  const found = list.filter(isError);
  const ofClient = [
    ...found.filter(({ isServerError }) => !isServerError),
    ...listUnfinishedInput(form),
  ];
  return {
    errors: [
      ...(isErrorVisible ? distinctErrors(ofClient) : []),
      ...found.filter(({ isServerError }) => isServerError),
    ],
    nonErrors: list.filter((message) => !isError(message)),
  };
}
