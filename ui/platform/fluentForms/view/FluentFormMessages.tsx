/*
 * Sorts a form's messages into two groups and shows them together. Errors with a template go to
 * the validation part; other errors come first in the plain list, followed by the non-errors.
 * Rendering is skipped while both lists hold the same entries and the handler is the same, so a
 * changed message has to be a new object.
 */
import { memo } from 'react';
import type { FormError } from '../../components/messages/FormError';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { shallowEqual } from '../../core/collections/listUtils';
import { withColon } from '../../core/text/punctuation';
import type { FormMessage } from '../../forms/pageModel';

interface FluentFormMessagesProps {
  errors: readonly FormMessage[];
  nonErrors: readonly FormMessage[];
  /** Gets the id of a message that was closed. */
  onDismissMessage?: (id?: FormMessage['id']) => void;
}

/** All that the form has to say, above its widgets. */
export const FluentFormMessages = memo(
  function FluentFormMessages({ errors, nonErrors, onDismissMessage }: FluentFormMessagesProps) {
    // An error with neither template nor text is left out here and below, as there is nothing to
    // show.
    const simple = errors.filter(({ template, message }) => !template && message);
    const items = [...simple, ...nonErrors].map((entry) => {
      const { id, type = 'error', message, fieldLabel, canDismiss } = entry;
      // A success can be closed even without `canDismiss`, other types only with it, and nothing
      // can be closed when no handler is given.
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

/** What hosts write themselves may lack the parameters. */
const toFormError = ({ errorCode = '', template = '', parameters = [] }: FormMessage) =>
  ({ errorCode, template, parameters }) as FormError;
