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

/** The company's keys for the outside service that draws maps. */
class MapCredentialsServiceClass extends DataService {
  private readonly credentials = new AnswerCache<MapCredentials>();

  getMapClientId() {
    return this.credentials.read('mapCredentials', async () => {
      const config = await this.read<MapConfig>('/ui/bootstrap/google/map-config');
      return { serverKey: config.map_browser_key, clientId: config.map_client_id };
    });
  }
}

export const MapCredentialsService = new MapCredentialsServiceClass();
