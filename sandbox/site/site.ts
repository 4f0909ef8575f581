/** The company's site: the client, with the site's own pages, header and menu. */
import { startOnlineClient } from '../../ui/start/online';
import './layout/layout.css';
import { drawLayout } from './layout/drawLayout';
import { pages } from './sitePages';
import { addSiteTexts } from './siteTexts';

await addSiteTexts();
await startOnlineClient({ pages, modules: '#modules', drawLayout });
