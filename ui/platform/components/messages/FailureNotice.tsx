import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { Icon } from '../icons/Icon';
import { PageNotice, type PageNoticeProps } from './PageNotice';
import './texts';

interface FailureNoticeProps extends PageNoticeProps {
  /** Adds a "Try again" button to the notice. Called when the user clicks this button. */
  onTryAgain?: ComponentProps<typeof StyledButton>['onClick'];
}

/** Replaces content that couldn't be loaded, and says what happened and what to do. */
export const FailureNotice = ({ onTryAgain, buttons, ...props }: FailureNoticeProps) => (
  <PageNotice
    {...props}
    role="alert"
    picture={
      <span className="c-page-notice__sign">
        <Icon icon="icon-exception" />
      </span>
    }
    buttons={
      onTryAgain ? (
        <>
          {buttons}
          <StyledButton label={localize('actions.tryAgain')} onClick={onTryAgain} />
        </>
      ) : (
        buttons
      )
    }
  />
);
