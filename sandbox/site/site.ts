/** The company's site: the client, with the site's own pages, header and menu. */
import { StaticBundleRef } from '@tovu/runtime';
import { startOnlineClient } from '../../ui/start/online';
import { whenFirstPageIsReady } from '../../ui/start/whenFirstPageIsReady';
import { installRecognizer } from '../speech/SandboxRecognizer';
import './layout/layout.css';
import { drawLayout } from './layout/drawLayout';
import './prefetch';
import { loadOtherPages, sitePages } from './sitePages';

const pages = Object.entries(sitePages).map(
  ([path, load]) => new StaticBundleRef(path, (view) => [load(view)]),
);

installRecognizer();
await startOnlineClient({ pages, modules: '#modules', drawLayout });
whenFirstPageIsReady().then(loadOtherPages).catch(console.error);
