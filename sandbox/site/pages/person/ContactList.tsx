import { localize } from '@tovu/i18n';
import { OneColumnLayout } from '../../../../ui/platform/components/landing/OneColumnLayout';
import type { Person } from '../../data/people';
import '../profile/texts';

/** An employee's email address and phone number, for users who can't change them. */
export const ContactList = ({ person: { email, phone } }: { person: Person }) => (
  <OneColumnLayout
    isLabelFixedWidth
    values={[
      { type: 'text', label: localize('site.profile.email'), value: email },
      { type: 'text', label: localize('site.profile.phone'), value: phone },
    ]}
  />
);
