const LOADED = 'data-loaded';

/** Loads an outside script once for the page, and resolves with its element. */
export function loadScript(address: string) {
  let existing = findScript(address);
  if (existing?.getAttribute(LOADED) === 'false') {
    // Removes a script that has failed to load, since it would never fire another event.
    existing.remove();
    existing = undefined;
  }
  if (existing?.getAttribute(LOADED) === 'true') return Promise.resolve(existing);

  const script = existing ?? document.createElement('script');
  const loaded = new Promise<HTMLScriptElement>((resolve, reject) => {
    script.addEventListener('load', () => {
      script.setAttribute(LOADED, 'true');
      resolve(script);
    });
    script.addEventListener('error', () => {
      script.setAttribute(LOADED, 'false');
      reject(new Error(`Failed to load script: ${address}`));
    });
  });
  if (!existing) {
    script.async = true;
    script.src = address;
    document.head.append(script);
  }
  return loaded;
}

/** Removes a script that is no longer needed, so that the next `loadScript` loads it again. */
export function removeScript(address: string) {
  findScript(address)?.remove();
}

function findScript(address: string) {
  return [...document.scripts].find((script) => script.getAttribute('src') === address);
}
