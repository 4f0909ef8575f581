import { CONTACT_KINDS } from './ContactFields.example';
import { drawKinds } from './drawKinds.example';
import { FIELD_KINDS } from './fieldKinds';

export const ValuesOfSeveralParts = () =>
  drawKinds(FIELD_KINDS.records.filter((uiType) => !CONTACT_KINDS.includes(uiType)));
export const DatedValues = () => drawKinds(FIELD_KINDS.dated);
