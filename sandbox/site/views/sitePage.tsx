import type { ReactElement, ReactNode } from 'react';
import { ComponentElementView } from '../../../ui/platform/app/shell/views/ComponentElementView';
import { withDirtyStateWarning } from '../../../ui/platform/components/wrappers/withDirtyStateWarning';

const Guarded = withDirtyStateWarning()(({ children }: { children: ReactNode }) => children);

/**
 * Creates a page of the site, which scrolls as a whole and warns before unsaved changes are lost. The client
 * finds the page in its module by the last part of the route.
 */
export function sitePage(page: ReactElement) {
  return new ComponentElementView.Builder(<Guarded>{page}</Guarded>)
    .setIsDesktopScrollingEnabled(true)
    .build();
}
