import { IllustrativeIcon } from '../icons/IllustrativeIcon';
import type { IllustrationName } from '../icons/illustrations/illustrationNames';
import { PageNotice, type PageNoticeProps } from './PageNotice';

interface EmptyNoticeProps extends PageNoticeProps {
  illustration: IllustrationName;
}

/** Stands where a page has nothing to show yet, and says how to get it; small places have `NoData`. */
export const EmptyNotice = ({ illustration, ...props }: EmptyNoticeProps) => (
  <PageNotice {...props} picture={<IllustrativeIcon iconName={illustration} />} />
);
