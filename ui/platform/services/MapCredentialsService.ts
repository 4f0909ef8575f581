import { AnswerCache } from './AnswerCache';
import { DataService } from './DataService';

interface MapConfig {
  map_browser_key?: string;
  map_client_id?: string;
}

export interface MapCredentials {
  serverKey?: string;
  clientId?: string;
}

/** If the request fails, no dialog opens: the map just stays empty. */
const QUIET = { isReturnErrors: true, canShowOfflineModal: false };

/** Loads the company's keys for the external service that renders maps. */
class MapCredentialsServiceClass extends DataService {
  private readonly credentials = new AnswerCache<MapCredentials>();

  getMapClientId() {
    return this.credentials.read('mapCredentials', async () => {
      const address = '/ui/bootstrap/google/map-config';
      const config = await this.read<MapConfig>(address, undefined, undefined, QUIET);
      return { serverKey: config.map_browser_key, clientId: config.map_client_id };
    });
  }
}

export const MapCredentialsService = new MapCredentialsServiceClass();
