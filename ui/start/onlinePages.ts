import { manifest, StaticBundleRef } from '@tovu/runtime';

const loadBlankViews = () => [import('../platform/app/shell/views/blankViews')];

/** The site's own pages, those that other teams build, and what the client shows between pages. */
export function collectPages(pages: StaticBundleRef[], modules: string) {
  const blank = ['blank', 'blank/loadingPage'].map(
    (path) => new StaticBundleRef(path, loadBlankViews),
  );
  const remote = manifest({ html: modules });
  return { ...remote, bundles: [...pages, ...blank, ...remote.bundles] };
}
