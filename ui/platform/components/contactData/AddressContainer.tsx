import { useEffect, useMemo, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useEditedRecord } from '../../core/react/hooks/useEditedRecord';
import { AddressService } from '../../services/address/AddressService';
import {
  type AddressRecord,
  getDefaultCountry,
  withCountry,
} from '../../services/address/withCountry';
import {
  areErrorsEqual,
  type FieldErrors,
  type FieldErrorsMap,
  hasFieldErrors,
  isCodeList,
} from '../formControls/control/fieldErrors';
import { AddressView, type AddressViewProps } from './AddressView';
import { useZipSearch } from './useZipSearch';

export interface AddressChangeOptions {
  /** False if the zip code of an address that was just opened has filled in fields. */
  isOnUserChange: boolean;
}

type OfView =
  'layoutWrapperProps' | 'isRequired' | 'isDisabled' | 'isReadOnly' | 'isCountryHidden' | 'errors';

export interface AddressContainerProps extends Pick<AddressViewProps, OfView> {
  /** An address without a country gets the default one. */
  value?: AddressRecord | null;
  name?: string;
  /** The prefix of the names of the address's fields, as `onChange` receives them. */
  fieldPath?: string;
  /** Whether states and cities are looked up by zip code. */
  isEnabledZipSearch?: boolean;
  /**
   * Receives the whole address. `fullName` is the changed field in capitals, or empty if a zip code has
   * filled in fields.
   */
  onChange?: (
    address: AddressRecord,
    name: string | undefined,
    fullName: string,
    options?: AddressChangeOptions,
  ) => void;
  /** Receives errors while fields contain text that matches none of their options, and null afterwards. */
  onInternalErrorsChange?: (errors: FieldErrorsMap | null) => void;
}

/** The fields of an address. Which ones there are depends on the country. */
export function AddressContainer({
  value,
  name,
  fieldPath = '',
  isEnabledZipSearch = true,
  layoutWrapperProps,
  onChange,
  onInternalErrorsChange,
  ...ofView
}: AddressContainerProps) {
  const given = useMemo(() => withCountry(value), [value]);
  const { record: address, isOwners, getNewest, change } = useEditedRecord<AddressRecord>(given);
  const { country } = address;
  const layout = useMemo(() => AddressService.getAddressFieldSettings(country), [country]);

  const report = (key: string, update: (old: AddressRecord) => AddressRecord) =>
    onChange?.(change(update), name, (fieldPath ? `${fieldPath}.${key}` : key).toUpperCase());
  const changeField = useEvent((text: string, key: string) =>
    report(key, (old) => ({ ...old, [key]: text })),
  );
  const changeCountry = useEvent((next: string) => {
    const fields = AddressService.getAddressFieldSettings(next);
    const empty = Object.fromEntries(fields.map(({ key }) => [key, '']));
    report('country', () => ({ ...empty, country: next }));
  });

  const textErrors = useRef<FieldErrorsMap>({});
  const reportTextErrors = (errors: FieldErrorsMap) => {
    if (areErrorsEqual(errors, textErrors.current)) return;
    textErrors.current = errors;
    onInternalErrorsChange?.(hasFieldErrors(errors) ? errors : null);
  };
  const changeTextErrors = useEvent((errors: FieldErrors, key: string) => {
    const { [key]: _before, ...others } = textErrors.current;
    const fieldLabel = layout.find((field) => field.key === key)?.label ?? '';
    const own = isCodeList(errors) ? { [key]: { errorCodes: errors, fieldLabel } } : {};
    reportTextErrors({ ...others, ...own });
  });
  const forgetTextErrors = useEvent(() => reportTextErrors({}));
  // biome-ignore lint/correctness/useExhaustiveDependencies(country): the fields of another country start without typed text.
  useEffect(() => forgetTextErrors(), [country, forgetTextErrors]);

  const { states, cities } = useZipSearch({
    address,
    isOwners,
    isEnabled: isEnabledZipSearch && !ofView.isDisabled && !ofView.isReadOnly,
    getNewest,
    fill: useEvent((found, isOfOwner) => {
      const options = isOfOwner ? { isOnUserChange: false } : undefined;
      onChange?.(
        change((old) => ({ ...old, ...found })),
        name,
        '',
        options,
      );
    }),
  });

  return (
    <AddressView
      {...ofView}
      address={address}
      layout={layout}
      states={states}
      cities={cities}
      layoutWrapperProps={{ isForm: true, classNames: 'm-bottom-align', ...layoutWrapperProps }}
      onChange={changeField}
      onTextErrorsChange={onInternalErrorsChange && changeTextErrors}
      onCountryChanged={changeCountry}
    />
  );
}
AddressContainer.displayName = 'AddressContainer';
AddressContainer.getDefaultCountry = getDefaultCountry;
