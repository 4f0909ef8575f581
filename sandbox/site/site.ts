/** The company's site: the client, with the site's own pages, header and menu. */
import { StaticBundleRef } from '@tovu/runtime';
import { AppShell } from '../../ui/platform/app/shell/AppShell';
import { startOnlineClient } from '../../ui/start/online';
import { whenFirstPageIsReady } from '../../ui/start/whenFirstPageIsReady';
import { installRecognizer } from '../speech/SandboxRecognizer';
import './layout/layout.css';
import { renderLayout } from './layout/renderLayout';
import './prefetch';
import { dropReads, readAhead } from './parts/readAhead';
import { loadOtherPages, type PageLoader, sitePages } from './sitePages';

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
await startOnlineClient({ pages, modules: '#modules', renderLayout });
whenFirstPageIsReady().then(loadOtherPages).catch(console.error);
