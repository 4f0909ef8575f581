import {
  type AddressRecord,
  getDefaultCountry,
  withCountry,
} from '../../services/address/withCountry';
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

  /** Without a country, validates the address with the default one, which the field shows. */
  override validate(address: AddressRecord | null | undefined, props: object) {
    return super.validate(withCountry(address), props);
  }

  override onChange(
    address: AddressRecord,
    _name?: string,
    _fullName?: string,
    { isOnUserChange }: AddressChangeOptions = { isOnUserChange: true },
  ) {
    this.takeValue(address, isOnUserChange);
  }
}
