/*
 * Passes all kinds of the `richText` part to `renderKinds`.
 */
import { FIELD_KINDS } from './fieldKinds';
import { renderKinds } from './renderKinds.example';

export const Letters = () => renderKinds(FIELD_KINDS.richText);
