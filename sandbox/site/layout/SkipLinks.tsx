import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import {
  SKIP_TO_CONTENT_LIST_UPDATE,
  type SkipToContentLink,
  SkipToContentService,
} from '../../../ui/platform/components/wrappers/SkipToContentService';
import { focusFirstFocusableItemInContainer } from '../../../ui/platform/core/dom/focusableItems';
import { layoutScrolling } from '../../../ui/platform/core/scrolling/layoutScrolling';
import { focusPage } from './keepFocus';
import './SkipLinks.css';
import './texts';

/** Links that skip the menu, to the page or one of its regions. They are visible when focused. */
export const SkipLinks = () => (
  <div className="site-skip">
    <button type="button" onClick={focusPage}>
      {localize('site.skipToPage')}
    </button>
    {useRegions().map((region) => (
      <button key={region.id} type="button" onClick={() => openRegion(region)}>
        {localize('site.skipTo', { region: region.title })}
      </button>
    ))}
  </div>
);

function openRegion({ containerElem, onCustomClick }: SkipToContentLink) {
  if (onCustomClick) return onCustomClick();
  focusFirstFocusableItemInContainer(containerElem);
  layoutScrolling.scrollLayoutIntoView({ element: containerElem, extraSpace: 20 });
}

function useRegions() {
  const [regions, setRegions] = useState<readonly SkipToContentLink[]>([]);
  useEffect(() => {
    // `SkipToContentService` always changes the same list, so a copy is needed to render the changes.
    const follow = () => setRegions([...SkipToContentService.contentLinksList]);
    follow();
    SkipToContentService.subscribe(SKIP_TO_CONTENT_LIST_UPDATE, follow);
    return () => {
      SkipToContentService.unsubscribe(SKIP_TO_CONTENT_LIST_UPDATE, follow);
    };
  }, []);
  return regions;
}
