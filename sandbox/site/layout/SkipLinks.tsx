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

/** Past the menu to the page, or to one of its regions; shown to who comes here by keyboard. */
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
    // It is always the same list, which changes.
    const follow = () => setRegions([...SkipToContentService.contentLinksList]);
    follow();
    SkipToContentService.subscribe(SKIP_TO_CONTENT_LIST_UPDATE, follow);
    return () => {
      SkipToContentService.unsubscribe(SKIP_TO_CONTENT_LIST_UPDATE, follow);
    };
  }, []);
  return regions;
}
