import type { LookupTableSearchRequest } from '../../../components/lookups/lookupTable';
import { encodeQuery } from '../../../services/encodeQuery';
import { readListAddress } from '../../../services/lookups/encodePath';
import { readList } from '../../../services/lookups/searchList';
import { buildListQuery } from './buildListQuery';

interface ProfileAnswer {
  items?: object[] | null;
  _total_count?: number;
}

export const ProfileLookupDataService = {
  /** Reads profiles from a list that the field names. It lies below the REST base, whatever is named. */
  async getLookupData(
    address: string,
    request: Partial<LookupTableSearchRequest>,
    parameters: object = {},
  ) {
    const { path, query } = readListAddress(address);
    if (!path) throw new Error(`"${address}" is no list of the service.`);
    const filter = { ...query, ...parameters };
    return readList<ProfileAnswer>(`/${path}`, encodeQuery(buildListQuery(request, filter)));
  },
};
