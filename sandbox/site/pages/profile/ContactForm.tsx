/*
 * Edits an employee's name, email and phone, and saves them as part of the page's form group.
 * `useSavedForm` holds the values and calls the functions given here to save or reload them;
 * `useGroupedForm` wraps it under the name 'contact', so that the page's save buttons can reach
 * it.
 */
import { localize } from '@tovu/i18n';
import { UserLoader } from '../../../../ui/platform/app/shell/user/UserLoader';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { TextInputControl } from '../../../../ui/platform/components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { type ContactData, loadPerson, type Person, saveContactData } from '../../data/people';
import { FormMessages } from '../../parts/FormMessages';
import { useGroupedForm } from '../../parts/useFormGroup';
import { useSavedForm } from '../../parts/useSavedForm';
import './texts';

interface ContactFormProps {
  person: Person;
  /** Called with the request that saves the employee's contact data. */
  onSave?: (saving: Promise<Person>) => void;
}

/** If the service refuses a save, the form keeps its values and shows the reasons above them. */
export function ContactForm({ person, onSave }: ContactFormProps) {
  // Takes the initial values, the function that saves, and the one that loads the current values
  // again.
  const form = useSavedForm(
    toContactData(person),
    async (entries, known) => {
      const saving = saveContactData(person.account_id, entries, known);
      // The pending request is handed over before it is awaited, so the caller can follow its
      // failure too.
      onSave?.(saving);
      const stored = await saving;
      // Updates the user's name in the site's header and menu, since it may have changed.
      UserLoader.updateUser().catch(console.error);
      // Reached only after a successful save. A failed update of the header is merely logged and
      // doesn't make the save fail.
      return toContactData(stored);
    },
    async () => toContactData(await loadPerson(person.account_id)),
  );
  const save = useGroupedForm('contact', form);
  const { data, refusal, change } = form;
  // Ties an input to one field: typing in the phone field calls `change` with `phone` alone.
  const field = (name: keyof ContactData) => ({
    name,
    value: data[name],
    label: localize(`site.profile.${name}`),
    onChange: (value: string) => change({ [name]: value }),
  });
  return (
    <FormControl {...form.formProps} onSubmit={save}>
      <FormMessages failures={refusal.others} />
      <LayoutColumns isForm layout={2} noMaxWidth>
        <TextInputControl {...field('first_name')} required />
        <TextInputControl {...field('last_name')} />
        <TextInputControl {...field('email')} type="email" required />
        <TextInputControl {...field('phone')} type="tel" />
      </LayoutColumns>
    </FormControl>
  );
}

/**
 * Drops the person's other properties, so the form works with these four fields alone.
 */
const toContactData = ({ first_name, last_name, email, phone }: Person): ContactData => ({
  first_name,
  last_name,
  email,
  phone,
});
