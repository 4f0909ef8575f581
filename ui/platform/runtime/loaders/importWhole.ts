/** What has come or is on its way, by its address. */
const files = new Map<string, Promise<void>>();

/**
 * Runs an `import()` once all its files are there. Some browsers never ask again for a module that failed
 * to load, nor for those that import it, so no import may start that could fail.
 *
 * The build puts this around each `import()` and names the files: the scripts, the largest first, and
 * styles. They are relative to the importer, or to the client's folder.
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

/** Into the browser's cache. A link that preloads won't do: its failure is remembered, too. */
async function loadScript(address: string) {
  // Those of the phone are at hand, and only some shells let a page fetch them.
  if (!address.startsWith('http')) return;
  if (!(await fetchWhole(address))) throw new Error(`Failed to load script: ${address}`);
  // It is compiled while others are on their way. Firefox would import those at once, which could fail.
  if (!navigator.userAgent.includes('Firefox/')) addLink('modulepreload', address);
}

async function fetchWhole(address: string) {
  try {
    const answer = await fetch(address);
    await answer.arrayBuffer();
    // A network that wants people to sign in first answers with a page of its own.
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

/** Without them nothing runs, so nobody has to wait for them. */
function noteFilesOfPage() {
  for (const { href } of document.querySelectorAll<HTMLLinkElement>('link[href]')) {
    files.set(href, Promise.resolve());
  }
  for (const { src } of document.querySelectorAll<HTMLScriptElement>('script[src]')) {
    files.set(src, Promise.resolve());
  }
}
