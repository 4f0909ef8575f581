/*
 * Shows FailureNotice in two forms, one with a title and buttons and one with text alone.
 */
import { Button2 } from '../../../components/buttons/Button2';
import { FailureNotice } from './FailureNotice';

export const PageThatDidNotLoad = () => (
  <FailureNotice
    title="This page didn’t load"
    buttons={
      <>
        <Button2 primary label="Try again" />
        <Button2 label="Reload the page" />
      </>
    }
  >
    Check your connection, then try again.
  </FailureNotice>
);

/**
 * Without a title and buttons, the icon and text remain.
 */
export const PageThatBroke = () => (
  <FailureNotice>The timesheet of Bjørn Åström could not be read.</FailureNotice>
);
