import type { ReactNode } from 'react';
import { InlineMessages } from '../../../ui/platform/components/messages/InlineMessages';
import './FormMessages.css';

interface FormMessagesProps {
  /** The reasons why an action has failed. */
  failures: string[];
  /** Messages that don't report a failure. */
  children?: ReactNode;
}

/** The result of clicking a button. Usually stands below the button, so that the button doesn't move. */
export const FormMessages = ({ failures, children }: FormMessagesProps) => (
  <InlineMessages className="site-form-messages">
    {failures.map((failure) => (
      <InlineMessages.Error key={failure}>{failure}</InlineMessages.Error>
    ))}
    {children}
  </InlineMessages>
);
