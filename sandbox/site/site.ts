/** The company's site: the client, with the site's own pages, header and menu. */
import { StaticBundleRef } from '@tovu/runtime';
import { AppShell } from '../../ui/platform/app/shell/AppShell';
import { classicHost } from '../../ui/platform/core/navigation/classicHost';
import { startOnlineClient } from '../../ui/start/online';
import { installRecognizer } from '../speech/SandboxRecognizer';
import './layout/layout.css';
import { renderLayout } from './layout/renderLayout';
import './prefetch';
import { dropReads, readAhead } from './parts/readAhead';
import { type PageLoader, sitePages } from './sitePages';

const pages = Object.entries(sitePages).map(
  ([path, load]) => new StaticBundleRef(path, (view) => [openPage(load, view)]),
);

async function openPage(load: PageLoader, view: string) {
  const page = await load(view);
  if (page.reads) await readAhead(page.reads);
  return page;
}

AppShell.viewChange(dropReads);
installRecognizer();
const start = startOnlineClient({ pages, modules: '#modules', renderLayout });
// Hides the placeholders of the header and the menu, since the classic site around the client has both.
document.body.classList.toggle('m-in-classic-host', classicHost.isInClassicHost());
await start;
