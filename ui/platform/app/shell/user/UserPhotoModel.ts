export type AccountId = string | number;

/** The data of a person that is needed to show their picture. */
export interface UserPhotoModel {
  /** `null` for a person without a photo. */
  photo_href: string | null;
  full_name?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  id?: AccountId | null;
  /** The person's initials. */
  abbr: string;
}

export interface PersonRecord extends Partial<Omit<UserPhotoModel, 'id'>> {
  account_id?: AccountId | null;
}

/** Returns `null` without a person. */
export function buildModel(person?: PersonRecord | null): UserPhotoModel | null {
  if (!person) return null;
  const { photo_href, full_name, first_name, last_name, account_id: id, abbr } = person;
  const initials = [first_name, last_name].map((name) => [...(name ?? '')][0] ?? '').join('');
  return {
    full_name,
    first_name,
    last_name,
    id,
    photo_href: getImgSrc(photo_href),
    abbr: abbr || initials,
  };
}

export function getImgSrc(address?: string | null) {
  return address ? String(address) : null;
}

/** A person's picture as markup: the photo, or the initials in its place. */
export function getTemplate({ photo_href, full_name, abbr }: UserPhotoModel) {
  const name = full_name ?? '';
  if (photo_href) {
    const photo = document.createElement('img');
    return Object.assign(photo, { alt: name, src: photo_href }).outerHTML;
  }
  const initials = document.createElement('span');
  initials.ariaHidden = 'true';
  return Object.assign(initials, { title: name, textContent: abbr }).outerHTML;
}
