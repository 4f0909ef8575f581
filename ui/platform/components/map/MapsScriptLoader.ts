import { getSiteSettings } from '../../core/shell/siteSettings';
import { randomString } from '../../core/text/stringUtils';
import type { MapCredentials } from '../../services/MapCredentialsService';

/** Loads the script of the maps service: once for the page, and again only after a failure. */
class MapsScriptLoaderClass {
  private loading?: Promise<void>;

  load(credentials: MapCredentials) {
    this.loading ??= loadMapsScript(credentials).catch((error) => {
      this.loading = undefined;
      throw error;
    });
    return this.loading;
  }
}

export const MapsScriptLoader = new MapsScriptLoaderClass();

async function loadMapsScript({ serverKey, clientId }: MapCredentials) {
  if (!serverKey && !clientId) {
    console.error('No Google Maps credentials available');
    throw 'No credentials';
  }
  const { maps } = getSiteSettings();
  if (!maps) throw 'No maps service';

  const callback = `gmap_cb_${randomString(6)}`;
  const query = new URLSearchParams(serverKey ? { key: serverKey } : { client: clientId ?? '' });
  query.set('callback', callback);
  const script = document.createElement('script');
  script.async = true;
  script.src = `${maps.address}?${query}`;
  try {
    await new Promise((resolve, reject) => {
      // The script calls this function once it has also loaded its further files.
      Object.assign(globalThis, { [callback]: resolve });
      script.onerror = () => reject('The maps service could not be loaded');
      document.body.append(script);
    });
  } catch (error) {
    script.remove();
    throw error;
  } finally {
    Reflect.deleteProperty(globalThis, callback);
  }
}
