/** The company's site: the client, with the site's own pages, header and menu. */
import { startOnlineClient } from '../../ui/start/online';
import './layout/layout.css';
import { pages } from './pages';
import { addSiteTexts } from './siteTexts';

const layout = import('./layout/drawLayout');
await addSiteTexts();
await startOnlineClient({
  pages,
  modules: '#modules',
  drawLayout: async () => (await layout).drawLayout(),
});
