import { bindPartsToForm } from '../formControls/control/bindPartsToForm';
import { checkPhoneNumbers } from './checkPhoneNumbers';
import { PhoneNumberContainer, type PhoneNumberContainerProps } from './PhoneNumberContainer';
import type { PhoneNumbers } from './phoneNumbers';

/** The phone numbers of an employee, bound to a form. */
export class PhoneNumbersControl extends bindPartsToForm<PhoneNumbers, PhoneNumberContainerProps>(
  'PhoneNumbersControl',
  PhoneNumberContainer,
  checkPhoneNumbers,
) {}
