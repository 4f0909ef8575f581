/** The client's scripts and style sheets that are loaded or still loading, by address. */
const files = new Map<string, Promise<void>>();

/**
 * Runs an `import()` after all its files are loaded. Some browsers never request a module again after it has
 * failed to load, nor the modules that import it, so an import mustn't start while it can still fail.
 *
 * The build wraps each `import()` in this function and lists the files: scripts from large to small, then
 * styles. Their names are relative to the importer, or to the client's folder.
 */
export async function importWhole<Part>(
  load: () => Promise<Part>,
  names: readonly string[] = [],
  importer = new URL(import.meta.env.BASE_URL, location.href).href,
): Promise<Part> {
  if (!files.size) noteFilesOfPage();
  await Promise.all(names.map((name) => loadFile(new URL(name, importer).href)));
  return load();
}

function loadFile(address: string) {
  const known = files.get(address);
  if (known) return known;
  const loading = address.endsWith('.css') ? loadStyles(address) : loadScript(address);
  files.set(address, loading);
  loading.catch(() => files.delete(address));
  return loading;
}

/** Caches a script with `fetch`, since browsers never repeat a preloading link that has failed. */
async function loadScript(address: string) {
  // Skips the phone app's scripts, which are local files that only some shells let a page fetch.
  if (!address.startsWith('http')) return;
  if (!(await fetchWhole(address))) throw new Error(`Failed to load script: ${address}`);
  // Compiles the script early, except in Firefox, where this also loads its imports, which may fail.
  if (!navigator.userAgent.includes('Firefox/')) addLink('modulepreload', address);
}

async function fetchWhole(address: string) {
  try {
    const answer = await fetch(address);
    await answer.arrayBuffer();
    // An HTML page isn't the script, but comes from a network that requires signing in.
    return answer.ok && !answer.headers.get('content-type')?.includes('html');
  } catch {
    return false;
  }
}

function loadStyles(address: string) {
  return new Promise<void>((resolve, reject) => {
    const link = addLink('stylesheet', address);
    link.onload = () => resolve();
    link.onerror = () => {
      link.remove();
      reject(new Error(`Unable to preload CSS for ${address}`));
    };
  });
}

function addLink(rel: string, address: string) {
  const link = document.createElement('link');
  Object.assign(link, { rel, crossOrigin: '', href: address });
  document.head.append(link);
  return link;
}

/** Marks the files in the page's HTML as loaded, since the client can't run without them. */
function noteFilesOfPage() {
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[href]')) {
    files.set(href, Promise.resolve());
  }
  for (const { src } of document.querySelectorAll<HTMLScriptElement>('script[src]')) {
    files.set(src, Promise.resolve());
  }
}
