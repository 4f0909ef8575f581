import { useRef } from 'react';
import { useEmptyAnswer } from '../display/useEmptyAnswer';
import { IllustrativeIcon } from '../icons/IllustrativeIcon';
import type { IllustrationName } from '../icons/illustrations/illustrationNames';
import { PageNotice, type PageNoticeProps } from './PageNotice';

interface EmptyNoticeProps extends PageNoticeProps {
  illustration: IllustrationName;
}

/** Stands where a page has nothing to show yet, and says how to get it; small places have `NoData`. */
export function EmptyNotice({ illustration, ...props }: EmptyNoticeProps) {
  const words = useRef<HTMLDivElement>(null);
  useEmptyAnswer(words);
  return (
    <PageNotice
      {...props}
      wordsRef={words}
      picture={<IllustrativeIcon iconName={illustration} />}
    />
  );
}
