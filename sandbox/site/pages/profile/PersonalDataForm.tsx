/*
 * Edits the user's birth date, address, phone numbers and national id numbers in one form with its
 * own save buttons. `useSavedForm` holds the values, and each control passes back just its own
 * field through `change`. Reasons for a refused save are split up: those about a field go to its
 * control, the others to the save buttons.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { AddressControl } from '../../../../ui/platform/components/contactData/AddressControl';
import { PhoneNumbersControl } from '../../../../ui/platform/components/contactData/PhoneNumbersControl';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import type { FieldErrorsMap } from '../../../../ui/platform/components/formControls/control/fieldErrors';
import { DatePickerControl } from '../../../../ui/platform/components/formControls/dates/DatePickerControl';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { AccountNationalIdNumbersControl } from '../../../../ui/platform/components/nationalIds/AccountNationalIdNumbersControl';
import { type PersonalData, savePersonalData } from '../../data/personalData';
import type { Refusal } from '../../data/siteService';
import { SaveActions } from '../../parts/SaveActions';
import { useSavedForm } from '../../parts/useSavedForm';
import './PersonalDataForm.css';
import './texts';

export function PersonalDataForm({ stored }: { stored: PersonalData }) {
  // `save` is taken out because it is passed to the buttons by name; what remains in `form`
  // supplies the form's props, the count of discards and the rest of the buttons' props.
  const { data, refusal, change, save, ...form } = useSavedForm(stored, savePersonalData);
  // The date picker has `discards` as its key, so a discard mounts it anew with the stored date
  // and drops what was typed. It works with '' for no date, while the data uses null, so the value
  // is converted both ways. The composite controls expect errors by the names of their parts: for
  // 'address', `toPartErrors` turns the key 'address.city' into 'city' and leaves out 'phones.0'.
  // The list of id types is copied before the extra property is set, so the form's data isn't
  // modified.
  return (
    <FormControl {...form.formProps}>
      <LayoutColumns isForm layout={2}>
        <DatePickerControl
          key={form.discards}
          name="birth_date"
          label={localize('site.personal.birthDate')}
          value={data.birth_date ?? ''}
          errors={refusal.fields.birth_date}
          onChange={(birth_date) => change({ birth_date: birth_date || null })}
        />
      </LayoutColumns>
      <Part title={localize('site.personal.address')}>
        <AddressControl
          name="address"
          isRequired
          layoutWrapperProps={{ layout: 2 }}
          value={data.address}
          errors={toPartErrors(refusal, 'address')}
          onChange={(address) => change({ address })}
        />
      </Part>
      <Part title={localize('site.personal.phones')}>
        <PhoneNumbersControl
          name="phones"
          value={data.phones}
          errors={toPartErrors(refusal, 'phones')}
          onChange={(phones) => change({ phones })}
        />
      </Part>
      <Part title={localize('site.personal.numbers')}>
        <AccountNationalIdNumbersControl
          name="national_id_numbers"
          isCanMask
          isMaskedControl
          // To need none is an answer here.
          configSet={Object.assign([...data.national_id_types], { isNoIdNeededEnabled: true })}
          value={data.national_id_numbers}
          errors={toPartErrors(refusal, 'national_id_numbers')}
          onChange={(national_id_numbers) => change({ national_id_numbers })}
        />
      </Part>
      <SaveActions {...form} save={save} failures={refusal.others}>
        {localize('site.personal.saved')}
      </SaveActions>
    </FormControl>
  );
}

/**
 * The title serves as the visible heading and as the section's accessible name.
 */
const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="site-personal-data__part" aria-label={title}>
    <h2>{title}</h2>
    {children}
  </section>
);

/** What the service has against parts of one field. */
const toPartErrors = ({ fields }: Refusal, name: string): FieldErrorsMap =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([field]) => field.startsWith(`${name}.`))
      .map(([field, errorCodes]) => [field.slice(name.length + 1), { errorCodes, fieldLabel: '' }]),
  );
