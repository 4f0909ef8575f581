/*
 * Shows the `records` kinds except those in `CONTACT_KINDS`, which have their own gallery, and all
 * `dated` kinds.
 */
import { CONTACT_KINDS } from './ContactFields.example';
import { FIELD_KINDS } from './fieldKinds';
import { renderKinds } from './renderKinds.example';

export const ValuesOfSeveralParts = () =>
  renderKinds(FIELD_KINDS.records.filter((uiType) => !CONTACT_KINDS.includes(uiType)));
export const DatedValues = () => renderKinds(FIELD_KINDS.dated);
