import { BaseService } from '../../core/http/BaseService';
import type { Query, RequestOptions } from '../../core/http/requestTypes';
import { encodeQuery } from '../encodeQuery';
import { ScreenMetadata } from './ScreenMetadata';

type Answer = Parameters<typeof ScreenMetadata.fromResponse>[0];

/** Loads the service's settings for the controls of a screen. They aren't cached. */
class ScreenMetadataServiceClass extends BaseService {
  async load(screenId: string, query?: Query, options?: RequestOptions) {
    return load(this, screenId, query, options);
  }

  /** Loads the settings with a request that a component can abort when it unmounts. */
  abortableLoad(screenId: string, query?: Query, options?: RequestOptions) {
    const client = BaseService.createAbortableInstance();
    return {
      promise: load(client, screenId, query, options),
      abortRequest: () => client.abortRequestsAndDestroy(),
    };
  }
}

async function load(
  client: BaseService,
  screenId: string,
  query?: Query,
  options?: RequestOptions,
) {
  const path = `/ui/screen/${encodeURIComponent(screenId)}`;
  return ScreenMetadata.fromResponse(
    await client.get<Answer>(path, encodeQuery(query), undefined, options),
  );
}

export const ScreenMetadataService = new ScreenMetadataServiceClass();
