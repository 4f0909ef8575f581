/*
 * Joins two parts in one gallery, `plain` kinds before `numbers`.
 */
import { FIELD_KINDS } from './fieldKinds';
import { renderKinds } from './renderKinds.example';

export const PlainFields = () => renderKinds([...FIELD_KINDS.plain, ...FIELD_KINDS.numbers]);
