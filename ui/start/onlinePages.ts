import { manifest, StaticBundleRef } from '@tovu/runtime';

const loadBlankViews = () => [import('../platform/app/shell/views/blankViews')];

/** The client's own pages, those of other teams, and those for an empty menu or while a page loads. */
export function collectPages(pages: StaticBundleRef[], modules: string) {
  const blank = ['blank', 'blank/loadingPage'].map(
    (path) => new StaticBundleRef(path, loadBlankViews),
  );
  const remote = manifest({ html: modules });
  return { ...remote, bundles: [...pages, ...blank, ...remote.bundles] };
}
