import { useCallback, useEffect, useRef, useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { type SkipToContentLink, SkipToContentService, skipLinkIds } from './SkipToContentService';

interface Region extends Pick<SkipToContentLink, 'onCustomClick'> {
  /** The region's title, or a function if the page's texts may not be loaded yet. */
  title: string | (() => string);
}

/** Lets keyboard users jump to a component: to the element that gets `setSkipToContentRef`. */
export function WithSkipToContent({ title, onCustomClick }: Region) {
  const useRegion = () => {
    const [id] = useState(() => skipLinkIds.nextId());
    const held = useRef<HTMLElement>(null);
    const setSkipToContentRef = useCallback(
      (containerElem: HTMLElement | null) => {
        if (!containerElem || containerElem === held.current) return;
        held.current = containerElem;
        SkipToContentService.addLinkToList({
          id,
          title: typeof title === 'function' ? title() : title,
          onCustomClick,
          /** The region's current element, which may have replaced the first one, as in a narrower window. */
          get containerElem() {
            return (!containerElem.isConnected && held.current) || containerElem;
          },
        });
      },
      [id],
    );
    useEffect(() => () => SkipToContentService.removeLinkFromList(id), [id]);
    return { setSkipToContentRef };
  };
  return wrapper('WithSkipToContent', useRegion);
}
