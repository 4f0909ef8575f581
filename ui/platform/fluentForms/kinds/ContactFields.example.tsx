import { UiType } from '../../forms/UiType';
import { renderKinds } from './renderKinds.example';

/** These fields list all countries, and take as long to render as all other record fields together. */
export const CONTACT_KINDS: readonly UiType[] = [
  UiType.ADDRESS,
  UiType.PHONE_NUMBER,
  UiType.ADD_ENTRY,
];

export const AddressesPhonesAndPayments = () => renderKinds(CONTACT_KINDS);
