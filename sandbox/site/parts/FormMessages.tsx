import type { ReactNode } from 'react';
import { InlineMessages } from '../../../ui/platform/components/messages/InlineMessages';
import './FormMessages.css';

interface FormMessagesProps {
  /** Why it couldn't be done. */
  failures: string[];
  /** Other messages. */
  children?: ReactNode;
}

/** What came of a press of a button. It stands below that, so that nothing moves away from the pointer. */
export const FormMessages = ({ failures, children }: FormMessagesProps) => (
  <InlineMessages className="site-form-messages">
    {failures.map((failure) => (
      <InlineMessages.Error key={failure}>{failure}</InlineMessages.Error>
    ))}
    {children}
  </InlineMessages>
);
