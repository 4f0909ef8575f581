import { atom } from 'nanostores';

/** Headers for all requests to the service, which `setup` has added, such as `Accept-Language`. */
export const $headers = atom<Record<string, string> | undefined>(undefined);
