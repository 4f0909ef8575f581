import { localize } from '@tovu/i18n';
import { UserLoader } from '../../../../ui/platform/app/shell/user/UserLoader';
import { FormControl } from '../../../../ui/platform/components/formControls/control/FormControl';
import { TextInputControl } from '../../../../ui/platform/components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { type ContactData, loadPerson, type Person, saveContactData } from '../../data/people';
import { SaveActions } from '../../parts/SaveActions';
import { useSavedForm } from '../../parts/useSavedForm';
import './texts';

/** A refused save keeps all entries and shows the service's words below them. */
export function ContactForm({ person }: { person: Person }) {
  const { data, refusal, change, save, ...form } = useSavedForm(
    toContactData(person),
    async (entries, known) => {
      const stored = await saveContactData(person.account_id, entries, known);
      // The header and the menu show the name too.
      UserLoader.updateUser().catch(console.error);
      return toContactData(stored);
    },
    async () => toContactData(await loadPerson(person.account_id)),
  );
  const field = (name: keyof ContactData) => ({
    name,
    value: data[name],
    label: localize(`site.profile.${name}`),
    onChange: (value: string) => change({ [name]: value }),
  });
  return (
    <FormControl {...form.formProps}>
      <LayoutColumns isForm layout={2}>
        <TextInputControl {...field('first_name')} required />
        <TextInputControl {...field('last_name')} />
        <TextInputControl {...field('email')} type="email" required />
        <TextInputControl {...field('phone')} type="tel" />
      </LayoutColumns>
      <SaveActions {...form} save={save} failures={refusal.others}>
        {localize('site.profile.saved')}
      </SaveActions>
    </FormControl>
  );
}

const toContactData = ({ first_name, last_name, email, phone }: Person): ContactData => ({
  first_name,
  last_name,
  email,
  phone,
});
