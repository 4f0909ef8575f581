import { useEffect, useState } from 'react';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import {
  type AccountId,
  NAME_EVENTS,
  type NameChange,
  PHOTO_EVENTS,
  type PhotoChange,
  personEvents,
} from './personEvents';

interface Person {
  accountId?: AccountId | null;
  /** The initials to show instead of those of the first and last name. */
  abbr?: string;
  photo_href?: string | null;
  first_name?: string | null;
  last_name?: string | null;
}

export type LivePerson = ReturnType<typeof useLivePerson>;

/** A person's photo or initials, from the props or from what has been changed since. */
export function useLivePerson({ accountId, abbr, ...given }: Person) {
  const [photo, setPhoto] = useFollowedValue(given.photo_href || '');
  const [firstName, setFirstName] = useFollowedValue(given.first_name || '');
  const [lastName, setLastName] = useFollowedValue(given.last_name || '');
  const [brokenPhoto, setBrokenPhoto] = useState('');
  const account = String(accountId ?? '');
  const [lastAccount, setLastAccount] = useState(account);
  // Resets the state for another account, even if both accounts have the same props.
  if (account !== lastAccount) {
    setLastAccount(account);
    setPhoto(given.photo_href || '');
    setFirstName(given.first_name || '');
    setLastName(given.last_name || '');
    setBrokenPhoto('');
  }

  useEffect(() => {
    const changePhoto = ({ accountId: id, hrefData }: PhotoChange) => {
      if (!isSameAccount(id, accountId)) return;
      setPhoto(hrefData?.photo_href || '');
      // Tries a photo again that couldn't be loaded, since its address may lead to another photo now.
      setBrokenPhoto('');
    };
    const changeName = (change: NameChange) => {
      if (!isSameAccount(change.accountId, accountId)) return;
      if (change.firstName !== undefined) setFirstName(change.firstName);
      if (change.lastName !== undefined) setLastName(change.lastName);
    };
    for (const event of PHOTO_EVENTS) personEvents.subscribe(event, changePhoto);
    for (const event of NAME_EVENTS) personEvents.subscribe(event, changeName);
    return () => {
      for (const event of PHOTO_EVENTS) personEvents.unsubscribe(event, changePhoto);
      for (const event of NAME_EVENTS) personEvents.unsubscribe(event, changeName);
    };
  }, [accountId, setPhoto, setFirstName, setLastName]);

  const shownPhoto = photo === brokenPhoto ? '' : photo;
  return {
    photo: shownPhoto,
    initials: shownPhoto ? '' : abbr || getInitial(firstName) + getInitial(lastName),
    onPhotoError: () => setBrokenPhoto(photo),
  };
}

/** The first letter, which may consist of two UTF-16 units. */
const getInitial = (name: string) => [...name][0] ?? '';

function isSameAccount(a?: AccountId | null, b?: AccountId | null) {
  const isThere = (id?: AccountId | null) => id !== undefined && id !== null && id !== '';
  return isThere(a) && isThere(b) && Number(a) === Number(b);
}
