/*
 * Passes all kinds of the `identity` part to `renderKinds`.
 */
import { FIELD_KINDS } from './fieldKinds';
import { renderKinds } from './renderKinds.example';

export const IdentityNumbersAndPasswords = () => renderKinds(FIELD_KINDS.identity);
