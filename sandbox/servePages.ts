import { readdir, readFile } from 'node:fs/promises';
import type { Server } from 'node:http';
import { join, resolve } from 'node:path';
import express, { type Express } from 'express';
import { LOCALES } from '../ui/platform/runtime/stores/pageLocale';
import { buildScript } from './buildScript';
import { driveFiles } from './drive/files';
import { servePdf } from './pdf/servePdf';
import { serveProduct } from './serveProduct';
import { getTimeAhead } from './service/clock';
import type { HomePage } from './service/pages/homePage';
import { html as markup } from './service/pages/html';

const root = resolve(import.meta.dirname, '..');

/** The pages by address, each with its source and its built file. */
const PAGES = {
  '/': { source: 'sandbox/phone/frame.html', built: 'sandbox/sandbox/phone/frame.html' },
  '/gallery/': {
    source: 'sandbox/gallery/gallery.html',
    built: 'sandbox/sandbox/gallery/gallery.html',
  },
  '/app/': { source: 'ui/start/phone.html', built: 'phone/phone.html' },
  '/ta/:company.home': { source: 'sandbox/site/site.html', built: 'online/sandbox/site/site.html' },
  '/ta/:company.classic': {
    source: 'sandbox/site/host/host.html',
    built: 'online/sandbox/site/host/host.html',
  },
} as const;

/**
 * The script tag with the phone's simulator, for pages that can run on the simulated phone. It must run
 * before their first script. It also sets the page's clock to the service's time, which the component gallery
 * and the page around the phone need, too. A page of the company's site without a referrer was opened in a
 * browser, not by the app.
 */
function getPhoneScript(address: string, referrer?: string) {
  const isSite = address.endsWith('.home');
  const ahead = getTimeAhead();
  const isInTime = Boolean(ahead) && ['/', '/gallery/'].includes(address);
  if (!isSite && address !== '/app/' && !isInTime) return '';
  if (isSite && !referrer && !ahead) return "<script>window.name = ''</script>";
  return `<script src="/sandbox/shell.js"${ahead ? ` data-ahead="${ahead}"` : ''}></script>`;
}

/** Serves the built client, or in development its sources with hot reload. */
export async function servePages(app: Express, server: Server) {
  const isDev = process.env.NODE_ENV === 'development';
  const buildSimulator = () => buildScript('phone/simulator/index.ts');
  const simulator = isDev ? undefined : await buildSimulator();
  app.get('/sandbox/shell.js', async (_request, response) => {
    response.type('js').send(simulator ?? (await buildSimulator()));
  });
  serveMaps(app, isDev);
  serveDrive(app, isDev);
  servePdf(app);
  serveScript(app, isDev, '/sandbox/signing/bundle.js', 'signing/signingScript.ts');
  serveScript(app, isDev, '/sandbox/desk/client.js', 'desk/deskScript.ts');

  const render = isDev ? await serveSources(app, server) : serveBuild(app);
  for (const [address, page] of Object.entries(PAGES)) {
    app.get(address, async (request, response) => {
      const html = fillIn(await render(page, request.originalUrl), response.locals.homePage);
      const script = getPhoneScript(address, request.get('referer'));
      response.type('html').send(html.replace('<head>', `<head>${script}`));
    });
  }
}

/** Serves the script of a simulated service. It is built at the first request, as few pages need it. */
function serveScript(app: Express, isDev: boolean, address: string, entry: string) {
  let script: Promise<string> | undefined;
  app.get(address, async (_request, response) => {
    if (!script || isDev) script = buildScript(entry);
    response.type('js').send(await script);
  });
}

/** Serves the simulated service for users' files, with the files' content. */
function serveDrive(app: Express, isDev: boolean) {
  serveScript(app, isDev, '/sandbox/drive/api.js', 'drive/driveScript.ts');
  app.get('/sandbox/drive/files/:id', (request, response) => {
    const file = driveFiles.find(({ id }) => id === request.params.id);
    response.type('text').send(file?.content);
  });
}

/** Serves the simulated maps service, with the image of its small marker. */
function serveMaps(app: Express, isDev: boolean) {
  serveScript(app, isDev, '/sandbox/maps/api/js', 'maps/mapsScript.ts');
  app.get('/images/googlemap/red-small-dot2.png', (_request, response) => {
    response.type('svg').send(
      `<svg xmlns="http://www.w3.org/2000/svg" width="14" height="14">
        <circle cx="7" cy="7" r="6" fill="#c5352b" stroke="#fff" stroke-width="2"/></svg>`,
    );
  });
}

/** Adds the service's attributes and title to a page, and selects the scripts in the page's language. */
function fillIn(html: string, page?: HomePage) {
  if (!page) return html;
  const locale = page.attributes['data-lang'];
  const attributes = Object.entries(page.attributes).map(
    ([name, value]) => markup` ${name}="${value}"`,
  );
  return html
    .replace('<html lang="en">', () => markup`<html${attributes}>`.text)
    .replace(/<title>.*?<\/title>/, () => markup`<title>${page.title}</title>`.text)
    .replaceAll('/client/en-US/', `/client/${LOCALES.includes(locale) ? locale : 'en-US'}/`);
}

type Page = (typeof PAGES)[keyof typeof PAGES];

/** Modules that are built separately. Their names have no version, so browsers check for changes. */
const modules = express.static(join(root, 'dist/online/@modules'));

async function serveSources(app: Express, server: Server) {
  const { buildModules } = await import('../tools/buildModules.js');
  await buildModules();
  app.use('/@modules/', modules);
  const { createServer } = await import('vite');
  const vite = await createServer({
    root,
    appType: 'custom',
    server: { middlewareMode: { server }, hmr: { server } },
  });
  app.use(vite.middlewares);
  return async ({ source }: Page, url: string) => {
    const html = await readFile(join(root, source), 'utf8');
    // Scripts are named relative to the page's source, not to the address it is served at.
    const folder = `/${source.slice(0, source.lastIndexOf('/') + 1)}`;
    return vite.transformIndexHtml(url, html.replaceAll('src="./', `src="${folder}`));
  };
}

function serveBuild(app: Express) {
  app.use('/ta/client/@modules/', modules);
  app.get('/app/files.js', async ({ query }, response) => {
    const locale = LOCALES.find((known) => known === query.locale) ?? 'en-US';
    response.type('js').send(await writeFileKeeper(locale));
  });
  app.use('/app/', serveProduct(join(root, 'dist/phone')));
  app.use('/ta/client/', serveProduct(join(root, 'dist/online')));
  app.use('/sandbox/pages/', serveProduct(join(root, 'dist/sandbox')));
  return ({ built }: Page) => readFile(join(root, 'dist', built), 'utf8');
}

/**
 * The script of a service worker that stores the app's files, so that the app opens without a network. On a
 * real phone, these files are part of the app. The start page's first script is always among the English ones.
 */
async function writeFileKeeper(locale: string) {
  const folders = [...new Set(['en-US', locale, 'assets'])].map(async (folder) =>
    (await readdir(join(root, 'dist/phone', folder))).map((name) => `/app/${folder}/${name}`),
  );
  const files = ['/app/', '/sandbox/shell.js', ...(await Promise.all(folders)).flat()];
  return `
    const files = ${JSON.stringify(files)};
    const keep = async () => {
      await caches.delete('app');
      await (await caches.open('app')).addAll(files);
    };
    const find = (request) => caches.match(request, { ignoreSearch: true, ignoreVary: true });
    addEventListener('install', (event) => event.waitUntil(keep()));
    addEventListener('fetch', (event) => {
      if (!files.includes(new URL(event.request.url).pathname)) return;
      event.respondWith(fetch(event.request).catch(async () => (await find(event.request)) ?? Response.error()));
    });
  `;
}
