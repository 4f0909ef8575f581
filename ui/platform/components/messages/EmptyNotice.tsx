import { useRef } from 'react';
import { useEmptyAnswer } from '../display/useEmptyAnswer';
import { IllustrativeIcon } from '../icons/IllustrativeIcon';
import type { IllustrationName } from '../icons/illustrations/illustrationNames';
import { PageNotice, type PageNoticeProps } from './PageNotice';

interface EmptyNoticeProps extends PageNoticeProps {
  illustration: IllustrationName;
}

/** Replaces a page's content while there is none, and says how to add some. Small areas use `NoData`. */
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
