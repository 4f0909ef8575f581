/*
 * Renders the form that selects the user and the look of the gallery. Neither choice is kept in
 * React state: a look goes into the address, and a user is set by a service call. Both then load
 * the page again, because the theme, the settings and the user are read at its start.
 */
import { User } from '@tovu/runtime';
import { useEffect, useState } from 'react';
import { Icon } from '../../ui/platform/components/icons/Icon';
import { chooseUser, getUsers, type SandboxUser } from '../phone/serviceCalls';
import { type GallerySettings, galleryAddress, settings } from './gallerySettings';
import { galleryThemes } from './galleryThemes';

type Options = readonly (readonly [value: string, label: string])[];

/**
 * Each `name` is a key of the settings in the address. The first option is shown as selected when
 * the address lacks that key, so it has to match the default look: without `theme`, the toolbar
 * shows `Teal`.
 */
const LOOKS: { label: string; name: keyof GallerySettings; options: Options }[] = [
  { label: 'Theme', name: 'theme', options: Object.keys(galleryThemes).map((id) => [id, id]) },
  {
    label: 'Surface',
    name: 'surface',
    options: [
      ['', 'Light'],
      ['dark', 'Dark'],
    ],
  },
  {
    label: 'Density',
    name: 'density',
    options: [
      ['', 'Default'],
      ['compact', 'Compact'],
    ],
  },
  {
    label: 'Buttons',
    name: 'buttons',
    options: [
      ['', 'Modern'],
      ['classic', 'Classic'],
    ],
  },
];

/** Changes the look of all examples, and the user for whom they are rendered. */
export const GalleryToolbar = ({ isUnfolded }: { isUnfolded: boolean }) => (
  <form
    id="gallery-toolbar"
    className={isUnfolded ? 'gallery__toolbar m-unfolded' : 'gallery__toolbar'}
    aria-label="Look of the examples"
  >
    <UserChoice />
    {LOOKS.map(({ label, name, options }) => (
      <Choice
        key={name}
        label={label}
        value={settings[name] ?? options[0]?.[0]}
        options={options}
        onChange={(value) => location.assign(galleryAddress({ [name]: value }))}
      />
    ))}
  </form>
);

function UserChoice() {
  // Empty until the service answers, so the list has no options at first.
  const [users, setUsers] = useState<SandboxUser[]>([]);
  useEffect(() => {
    getUsers().then(setUsers);
  }, []);
  // The reload has to wait for the call, or the page could start again with the former user.
  const choose = async (id: string) => {
    await chooseUser(id);
    location.reload();
  };
  // Ids become strings on both sides, since the select compares its value with those of its
  // options as text.
  return (
    <Choice
      label="User"
      value={String(User.account_id ?? '')}
      options={users.map(({ id, name }) => [String(id), name])}
      onChange={choose}
    />
  );
}

interface ChoiceProps {
  label: string;
  value?: string;
  options: Options;
  onChange: (value: string) => void;
}

/**
 * The select shows `value` and keeps no choice of its own, so a new choice depends on `onChange`
 * to take effect.
 */
const Choice = ({ label, value, options, onChange }: ChoiceProps) => (
  <label>
    <span>{label}</span>
    <select value={value} onChange={(event) => onChange(event.target.value)}>
      {options.map(([option, name]) => (
        <option key={option} value={option}>
          {name}
        </option>
      ))}
    </select>
    <Icon icon="icon-field-dpd" />
  </label>
);
