/*
 * Reads the regions of one country, with their states, from the analytics service.
 */
import { DataService, EXPLAINED_IN_PLACE } from '../../../../services/DataService';
import { encodeQuery } from '../../../../services/encodeQuery';
import type { Regions } from './placeChoices';

const PATH = '/ui/analytics/benchmarks/external/v2/demographics/geographical';

class GeographyServiceClass extends DataService {
  async getRegionStateData(country: string) {
    // An empty country is refused before any request is sent, and the caller gets a rejected
    // promise because the method is async.
    if (!country) throw new Error('getRegionStateData: selectedCountry is required');
    const query = encodeQuery({ country });
    const answer = await this.read<{ Regions?: Regions | null }>(
      PATH,
      query,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    // Missing or null regions become an empty list.
    return answer.Regions ?? [];
  }
}

export const GeographyService = new GeographyServiceClass();
