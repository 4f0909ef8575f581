/*
 * Exports four components without props that lay out pictures, picture buttons and picture groups
 * in wrapping rows, so that their variants can be compared side by side. They share one list of
 * seven people and one drawn photo. Sizes and colours come from the components' own constants, so
 * a new one shows up here by itself.
 */
import { UserPicture } from './UserPicture';
import { UserPictureButton } from './UserPictureButton';
import { UserPictureGroup } from './UserPictureGroup';
import { USER_PICTURE_COLORS, USER_PICTURE_SIZES } from './userPictureConstants';

const row = { display: 'flex', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;
/**
 * The ids run from 1001 to 1007 and become the React keys of the pictures in a group.
 */
const PEOPLE = [
  ['Amélie', 'Novák'],
  ['Bram', 'Ødegård'],
  ['Ioana', 'Pătrașcu'],
  ['Łukasz', 'Żak'],
  ['Chloë', 'O’Neill'],
  ['Íris', 'Gonçalves'],
  ['Jürgen', 'Weiß'],
].map(([first_name, last_name], index) => ({
  accountId: 1001 + index,
  first_name,
  last_name,
  full_name: `${first_name} ${last_name}`,
}));
const [AMELIE, BRAM, IOANA] = PEOPLE;

/** A drawing that stands for a photo. */
const PHOTO = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 120" width="90" height="120">
    <rect width="90" height="120" fill="#bcd4d8"/><path d="M8 120c0-30 16-44 37-44s37 14 37 44" fill="#33606a"/>
    <path d="M36 62h18v18a9 9 0 0 1-18 0" fill="#d9a586"/><ellipse cx="45" cy="46" rx="17" ry="21" fill="#e8b99b"/>
    <path d="M26 46c-2-20 8-28 20-28s20 9 18 28c-3-10-7-15-12-17-8 4-18 5-22 7-2 3-3 6-4 10" fill="#4a3328"/>
  </svg>`,
)}`;

/**
 * Both lists can use the same keys because they are separate arrays. The last picture has no size,
 * since `isRounded` has an effect only without one.
 */
export const Sizes = () => (
  <div style={row}>
    {Object.values(USER_PICTURE_SIZES).map((size) => (
      <UserPicture key={size} {...AMELIE} size={size} />
    ))}
    {Object.values(USER_PICTURE_SIZES).map((size) => (
      <UserPicture key={size} {...AMELIE} size={size} photo_href={PHOTO} />
    ))}
    <UserPicture size="large" />
    <UserPicture {...BRAM} isRounded={false} />
  </div>
);

/**
 * There are eight colours for seven people, so index 7 wraps round to the first person.
 * `colorModifier` wins over the colour that the account id would give.
 */
export const Colors = () => (
  <div style={row}>
    {Object.values(USER_PICTURE_COLORS).map((color, index) => (
      <UserPicture key={color} {...PEOPLE[index % 7]} size="large" colorModifier={color} />
    ))}
  </div>
);

export const Buttons = () => (
  <div style={row}>
    <UserPictureButton {...AMELIE} size="large" ariaLabel="Amélie Novák" />
    <UserPictureButton {...BRAM} size="large" ariaLabel="Change the photo" isEditable />
    <UserPictureButton
      {...IOANA}
      photo_href={PHOTO}
      size="x-large"
      ariaLabel="Change the photo"
      isEditable
    />
  </div>
);

/**
 * With seven people and room for four items, a group shows three pictures and "+4".
 */
export const Groups = () => (
  <div style={{ ...row, gap: 32 }}>
    {UserPictureGroup.SIZES.map((size) => (
      <UserPictureGroup
        key={size}
        users={PEOPLE}
        size={size}
        announcementConfig={{ type: 'individual', prefixText: 'On this shift:' }}
      />
    ))}
    <UserPictureGroup users={PEOPLE.slice(0, 3)} interactiveVariant="button" />
  </div>
);
