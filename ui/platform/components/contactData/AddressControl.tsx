import type { AddressRecord } from '../../services/address/AddressService';
import { getDefaultCountry } from '../../services/address/AddressService';
import { bindPartsToForm } from '../formControls/control/bindPartsToForm';
import {
  type AddressChangeOptions,
  AddressContainer,
  type AddressContainerProps,
} from './AddressContainer';
import { checkAddress } from './checkAddress';

/** An address that is bound to a form. */
export class AddressControl extends bindPartsToForm<AddressRecord, AddressContainerProps>(
  'AddressControl',
  AddressContainer,
  checkAddress,
) {
  static readonly getDefaultCountry = getDefaultCountry;

  override onChange(
    address: AddressRecord,
    _name?: string,
    _fullName?: string,
    { isOnUserChange }: AddressChangeOptions = { isOnUserChange: true },
  ) {
    this.takeValue(address, isOnUserChange);
  }
}
