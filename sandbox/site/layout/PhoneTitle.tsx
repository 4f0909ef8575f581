import type { ReactNode } from 'react';
import { BackButton } from '../../../ui/platform/components/buttons/BackButton';
import { pageTitleOnPhone } from '../../../ui/platform/components/pageLayout/pageTitleOnPhone';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { place } from './place';
import './PhoneTitle.css';

interface PhoneTitleProps {
  /** Shown in place of the title and the back button, for pages that render these themselves. */
  children?: ReactNode;
}

/** The back button and the title of a page that doesn't render them itself on phones. */
export function PhoneTitle({ children }: PhoneTitleProps) {
  const page = useObservableValue(pageTitleOnPhone);
  const route = useObservableValue(place);
  if (!page) return children;
  const { title, hasBackButton, backButtonFallback } = page;
  return (
    <>
      {hasBackButton && (
        <BackButton key={route} isHideLabel isShowDisabled={false} fallback={backButtonFallback} />
      )}
      <h1 id="feature-title" className="site-phone-title">
        {title}
      </h1>
    </>
  );
}
