/*
 * Builds what the error dialog shows for a failed request. `readServerMessages` extracts the
 * messages, and the first usable kind is rendered: messages for users, then system errors, then a
 * general sentence. An empty list of system errors leads to the request's id or status instead.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { escapeHTML } from '../text/escapeHTML';
import { withColon } from '../text/punctuation';
import {
  readServerMessages,
  type ServerFailure,
  type SystemMessage,
  type UserMessage,
} from './serverMessages';
import './texts';

/** The content of the error dialog for a failed request. */
export function renderServerMessages(failure: ServerFailure): ReactNode {
  const { user_messages, errors } = readServerMessages(failure);
  if (user_messages?.length) return renderUserMessages(user_messages);
  // The mere presence of `user_messages`, even as an empty list, rules out system errors: with
  // both lists empty, only the general sentence appears, without a status.
  if (errors && !user_messages) return renderSystemErrors(errors, failure);
  return localize('core.serverError');
}

/** Renders the service's messages as plain text, since they may contain markup. */
export function renderUserMessages(messages: UserMessage[]) {
  // The severity picks the icon's class: "WARN" gives `msg-warn-icon`.
  return messages.map(({ severity, text }, index) => (
    <div className="error-item" key={index}>
      <i className={`msg-${severity.toLowerCase()}-icon`} /> {escapeHTML(text)}{' '}
    </div>
  ));
}

export function renderSystemErrors(errors: SystemMessage[], failure: ServerFailure = {}) {
  if (!errors.length) return renderRequestDetails(failure);
  // The message is rendered as it is, since React escapes it. Key "E1" with "Too late" reads "[E1]
  // Too late"; without a key, the brackets are left out.
  return errors.map(({ key, message }, index) => (
    <div className="error-item" key={index}>
      {key && `[${key}]`} {message}
    </div>
  ));
}

/** For failures without messages: the data by which support finds the request. */
function renderRequestDetails(failure: ServerFailure) {
  // A failure may be a bare response body without this method. Without an id, the status is shown,
  // as in "500 Oops".
  const requestId = failure.getResponseHeader?.('RequestId');
  return (
    <>
      <div className="error-item">
        <i className="msg-error-icon" /> {localize('core.serverError')}
      </div>
      <div className="code-title">
        {requestId ? (
          <>
            <span>{withColon(localize('core.requestId'))}</span>
            {requestId}
          </>
        ) : (
          <>
            <span>{withColon(localize('core.errorCode'))}</span> {failure.status}{' '}
            {failure.statusText}
          </>
        )}
      </div>
    </>
  );
}
