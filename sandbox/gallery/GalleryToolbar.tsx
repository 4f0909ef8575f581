import { User } from '@tovu/runtime';
import { useEffect, useState } from 'react';
import { Icon } from '../../ui/platform/components/icons/Icon';
import { type GallerySettings, galleryAddress, settings } from './gallerySettings';
import { galleryThemes } from './galleryThemes';

interface SandboxUser {
  id: number | string;
  name: string;
}

/** Restyles all examples at once, and draws them for another user. */
export function GalleryToolbar({ isUnfolded }: { isUnfolded: boolean }) {
  const themes = Object.keys(galleryThemes).map((name) => ({ value: name, label: name }));
  return (
    <form
      id="gallery-toolbar"
      className={isUnfolded ? 'gallery__toolbar m-unfolded' : 'gallery__toolbar'}
      aria-label="Look of the examples"
    >
      <UserChoice />
      <Choice label="Theme" name="theme" options={themes} />
      <Choice
        label="Surface"
        name="surface"
        options={[
          { value: '', label: 'Light' },
          { value: 'dark', label: 'Dark' },
        ]}
      />
      <Choice
        label="Density"
        name="density"
        options={[
          { value: '', label: 'Default' },
          { value: 'compact', label: 'Compact' },
        ]}
      />
      <Choice
        label="Buttons"
        name="buttons"
        options={[
          { value: '', label: 'Modern' },
          { value: 'classic', label: 'Classic' },
        ]}
      />
    </form>
  );
}

function Choice({
  label,
  name,
  options,
}: {
  label: string;
  name: keyof GallerySettings;
  options: { value: string; label: string }[];
}) {
  return (
    <label>
      <span>{label}</span>
      <select
        value={settings[name] ?? options[0]?.value}
        onChange={(event) => location.assign(galleryAddress({ [name]: event.target.value }))}
      >
        {options.map((option) => (
          <option key={option.value} value={option.value}>
            {option.label}
          </option>
        ))}
      </select>
      <Icon icon="icon-field-dpd" />
    </label>
  );
}

function UserChoice() {
  const [users, setUsers] = useState<SandboxUser[]>([]);
  useEffect(() => {
    fetch('/sandbox/users')
      .then((response) => response.json())
      .then(setUsers);
  }, []);
  const choose = async (id: string) => {
    const body = JSON.stringify({ id });
    await fetch('/sandbox/user', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body,
    });
    location.reload();
  };
  return (
    <label>
      <span>User</span>
      <select
        value={String(User.account_id ?? '')}
        onChange={(event) => choose(event.target.value)}
      >
        {users.map((user) => (
          <option key={user.id} value={user.id}>
            {user.name}
          </option>
        ))}
      </select>
      <Icon icon="icon-field-dpd" />
    </label>
  );
}
