import { User } from '@tovu/runtime';
import { TextInput } from '../../../../ui/platform/components/formControls/inputs/TextInput';
import { LayoutColumns } from '../../../../ui/platform/components/layout/LayoutColumns';
import { AnchorLinksLayout } from '../../../../ui/platform/components/sections/AnchorLinksLayout';
import type { Person } from '../../data/people';
import { LoadingForm } from '../../parts/LoadingForm';
import { ProfilePhoto } from './ProfilePhoto';

/** How many fields each section of the user's profile has, more or less. */
const SECTIONS = [4, 6, 3, 6, 6, 3, 2];
const BLANK = '\u00a0';

/** The page's placeholder while the form is loading. The user's photo is already known. */
export const WaitingProfile = () => (
  <LoadingForm isBlank>
    <ProfilePhoto person={getOwnPhoto()} />
    <AnchorLinksLayout isAllowedOwnScroll={false} isConsiderStickyHeader>
      {SECTIONS.map((count, section) => (
        <AnchorLinksLayout.Section key={section} title={BLANK}>
          <LayoutColumns isForm layout={2}>
            {Array.from({ length: count }, (_, field) => (
              <TextInput key={field} label={BLANK} />
            ))}
          </LayoutColumns>
        </AnchorLinksLayout.Section>
      ))}
    </AnchorLinksLayout>
  </LoadingForm>
);

const getOwnPhoto = () => {
  const { account_id, first_name, last_name, photo_href } = User;
  return { account_id, first_name, last_name, _links: { photo_href } } as Person;
};
