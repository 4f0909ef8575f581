import { UiType } from '../../forms/UiType';
import { drawKinds } from './drawKinds.example';

/** They list all countries, and take as long as all other records together. */
export const CONTACT_KINDS: readonly UiType[] = [
  UiType.ADDRESS,
  UiType.PHONE_NUMBER,
  UiType.ADD_ENTRY,
];

export const AddressesPhonesAndPayments = () => drawKinds(CONTACT_KINDS);
