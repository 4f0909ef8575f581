/*
 * Builds the messages above a form from its model, once the options have stayed the same for a
 * pause. Each change of an option starts a timer. When it fires, `sortMessages` splits the model's
 * messages into errors and the rest, and `FluentFormMessages` draws them. The element is kept in
 * state, so until the next timer fires the hook returns the earlier one.
 */
import { memo, type ReactNode, useEffect, useState } from 'react';
import type { FormError } from '../../components/messages/FormError';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { shallowEqual } from '../../core/collections/listUtils';
import { withColon } from '../../core/text/punctuation';
import { distinctErrors } from '../../core/text/validators';
import { FormModel } from '../../forms/FormModel';
import type { FormMessage, FormNode } from '../../forms/pageModel';
import { listUnfinishedInput } from '../../forms/unfinishedInput';

/** In ms. The form's messages are updated this long after the last change, not while the user types. */
const PAUSE = 500;

interface MessagesOptions {
  fluentFormModel: FormNode;
  isShowMessages: boolean;
  /** Whether errors found by the client are shown, and not only those of the service. */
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
    // Changes at 0, 200 and 400 ms lead to one update, at 900 ms. `onDismissMessage` has to stay
    // the same function between renderings: a new one restarts the timer, and since an update
    // renders the caller again, the updates would go on without end.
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
  // Hidden messages are stored as `false`, which becomes `undefined` here. Hiding waits for the
  // pause too.
  return messages || undefined;
}

function sortMessages(fluentFormModel: FormNode, isErrorVisible: boolean) {
  const form = new FormModel(fluentFormModel);
  const all = form.getAllMessages();
  // The model's `internalFieldErrors` are left out of this list.
  const list: FormMessage[] = [...all.global, ...all.fieldErrors];
  // A message without a type counts as an error, in line with the default of `type` used for
  // drawing.
  const isError = ({ type }: FormMessage) => !type || type === 'error';
  const found = list.filter(isError);
  const ofClient = [
    ...found.filter(({ isServerError }) => !isServerError),
    ...listUnfinishedInput(form),
  ];
  // Errors from the service are kept whatever `isErrorVisible` says, and stand after those of the
  // client. With two client errors, one service error and `isErrorVisible` false, one error is
  // left.
  return {
    errors: [
      ...(isErrorVisible ? distinctErrors(ofClient) : []),
      ...found.filter(({ isServerError }) => isServerError),
    ],
    nonErrors: list.filter((message) => !isError(message)),
  };
}

interface FluentFormMessagesProps {
  errors: readonly FormMessage[];
  nonErrors: readonly FormMessage[];
  onDismissMessage?: (id?: FormMessage['id']) => void;
}

/** All messages of a form, which stand above its widgets. */
const FluentFormMessages = memo(
  function FluentFormMessages({ errors, nonErrors, onDismissMessage }: FluentFormMessagesProps) {
    // Errors with a template go to `InlineMessages.Validation` below, even if they have a text as
    // well. An error with neither isn't shown.
    const simple = errors.filter(({ template, message }) => !template && message);
    const items = [...simple, ...nonErrors].map((entry) => {
      const { id, type = 'error', message, fieldLabel, canDismiss } = entry;
      // Success messages can be closed even without `canDismiss`, but without a callback no
      // message can.
      const isClosable = onDismissMessage && (canDismiss || type === 'success');
      return {
        id,
        type,
        message: fieldLabel ? (
          <>
            <b>{withColon(fieldLabel)}</b> {message}
          </>
        ) : (
          message
        ),
        onDismiss: isClosable ? () => onDismissMessage(id) : undefined,
      };
    });
    return (
      <InlineMessages>
        <InlineMessages.Messages messages={items} />
        <InlineMessages.Validation
          errors={errors.filter(({ template }) => template).map(toFormError)}
        />
      </InlineMessages>
    );
  },
  (previous, next) =>
    previous.onDismissMessage === next.onDismissMessage &&
    shallowEqual(previous.errors, next.errors) &&
    shallowEqual(previous.nonErrors, next.nonErrors),
);

/** Converts a message to an error for the list above the form. Its parameters may be missing. */
const toFormError = ({ errorCode = '', template = '', parameters = [] }: FormMessage) =>
  ({ errorCode, template, parameters }) as FormError;
