import { bindPartsToForm } from '../formControls/control/bindPartsToForm';
import { AccountNationalIdNumbers } from './AccountNationalIdNumbers';
import { checkNationalIdNumbers } from './checkNationalIdNumbers';
import type { NationalIdNumbers } from './nationalIdNumbersUtils';

/** All identity numbers of an employee, bound to a form. */
export class AccountNationalIdNumbersControl extends bindPartsToForm<
  NationalIdNumbers,
  Parameters<typeof AccountNationalIdNumbers>[0]
>('AccountNationalIdNumbersControl', AccountNationalIdNumbers, checkNationalIdNumbers) {}
