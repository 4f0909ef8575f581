import type { ReactElement, ReactNode } from 'react';
import { ComponentElementView } from '../../../ui/platform/app/shell/views/ComponentElementView';
import { withDirtyStateWarning } from '../../../ui/platform/components/wrappers/withDirtyStateWarning';

const Guarded = withDirtyStateWarning()(({ children }: { children: ReactNode }) => children);

/**
 * A page of the site: it scrolls as a whole, and asks before unsaved entries are lost. The client finds
 * it in its module by the last part of its route.
 */
export function sitePage(page: ReactElement) {
  return new ComponentElementView.Builder(<Guarded>{page}</Guarded>)
    .setIsDesktopScrollingEnabled(true)
    .build();
}
