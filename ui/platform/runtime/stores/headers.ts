import { atom } from 'nanostores';

/** Headers that the hosting page adds to every request of the client. */
export const $headers = atom<Record<string, string> | undefined>(undefined);
