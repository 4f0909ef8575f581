/*
 * Passes the kinds of three parts to `drawKinds`, with one export for each part.
 */
import { drawKinds } from './drawKinds.example';
import { FIELD_KINDS } from './fieldKinds';

export const IdentityNumbersAndPasswords = () => drawKinds(FIELD_KINDS.identity);
export const ValuesOfSeveralParts = () => drawKinds(FIELD_KINDS.records);
export const DatedValues = () => drawKinds(FIELD_KINDS.dated);
