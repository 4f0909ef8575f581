import { createRoot, type Root } from 'react-dom/client';
import { InsightsPage } from './InsightsPage';

let root: Root | undefined;

/** The functions with which the client's shell shows and removes the page. */
export const insights = {
  load() {
    const feature = document.getElementById('_feature');
    if (!feature) return;
    root = createRoot(feature);
    root.render(<InsightsPage />);
  },
  unload() {
    root?.unmount();
    root = undefined;
  },
};
