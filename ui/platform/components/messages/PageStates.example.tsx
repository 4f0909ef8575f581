/*
 * Shows the notices that take the place of a page: one for a failure with its own title and
 * buttons, one for a failure with only a text, and one for a page that is still empty.
 */
import { Button2 } from '../buttons/Button2';
import { EmptyNotice } from './EmptyNotice';
import { FailureNotice } from './FailureNotice';

export const PageThatDidNotLoad = () => (
  <FailureNotice
    title="This page couldn’t be loaded"
    buttons={
      <>
        <Button2 primary label="Try again" />
        <Button2 label="Reload page" />
      </>
    }
  >
    Check your connection, then try again.
  </FailureNotice>
);

/**
 * Passes no title or buttons, to show what `FailureNotice` makes of a text alone.
 */
export const PageThatBroke = () => (
  <FailureNotice>The timesheet of Bjørn Åström could not be read.</FailureNotice>
);

export const PageWithNothingYet = () => (
  <EmptyNotice
    illustration="airplane"
    title="No time off is planned"
    buttons={<Button2 primary label="Plan time off" />}
  >
    Your requests appear here, with what became of them.
  </EmptyNotice>
);
