/** The company's site: the client, with the site's own pages, header and menu. */
import { startOnlineClient } from '../../ui/start/online';
import { addClientTexts } from './clientTexts/addClientTexts';
import './layout/layout.css';
import { drawLayout } from './layout/drawLayout';
import { pages } from './sitePages';

await addClientTexts();
await startOnlineClient({ pages, modules: '#modules', drawLayout });
