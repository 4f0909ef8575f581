import { Icon } from '../icons/Icon';
import { PageNotice, type PageNoticeProps } from './PageNotice';

/** Stands in place of what didn't come, and says what happened and what to do. */
export const FailureNotice = (props: PageNoticeProps) => (
  <PageNotice
    {...props}
    role="alert"
    picture={
      <span className="c-page-notice__sign">
        <Icon icon="icon-exception" />
      </span>
    }
  />
);
