import { Observer } from '../../core/collections/Observer';

export type AccountId = string | number;

export interface PhotoChange {
  accountId?: AccountId | null;
  hrefData?: { photo_href?: string | null } | null;
}

export interface NameChange {
  accountId?: AccountId | null;
  firstName?: string;
  lastName?: string;
}

export const PHOTO_EVENTS = ['photoUpdated', 'applicantPhotoUpdated'] as const;
export const NAME_EVENTS = ['firstName', 'lastName', 'firstNameLastName'] as const;

/** Events for changes of a person's photo or name. All pictures of the person follow them. */
export const personEvents = new Observer({ events: [...PHOTO_EVENTS, ...NAME_EVENTS] });
