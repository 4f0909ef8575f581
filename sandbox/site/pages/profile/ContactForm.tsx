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
  /** Hears of the record as it is saved. */
  onSave?: (saving: Promise<Person>) => void;
}

/** A refused save keeps all entries and shows the service's words above them. */
export function ContactForm({ person, onSave }: ContactFormProps) {
  const form = useSavedForm(
    toContactData(person),
    async (entries, known) => {
      const saving = saveContactData(person.account_id, entries, known);
      onSave?.(saving);
      const stored = await saving;
      // The header and the menu show the name too.
      UserLoader.updateUser().catch(console.error);
      return toContactData(stored);
    },
    async () => toContactData(await loadPerson(person.account_id)),
  );
  const save = useGroupedForm('contact', form);
  const { data, refusal, change } = form;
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

const toContactData = ({ first_name, last_name, email, phone }: Person): ContactData => ({
  first_name,
  last_name,
  email,
  phone,
});
