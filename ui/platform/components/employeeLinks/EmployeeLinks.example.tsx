/*
 * Renders sample employees in the variants that the components of this folder support: names with
 * numbers and cost centers, further lines below a large photo, brief infos, and the button for
 * quick links in its sizes and states. The samples share constant data, and each one overrides
 * just the props that it demonstrates.
 */
import { EmployeeLinks } from './EmployeeLinks';
import { QuickLinks } from './QuickLinks';
import { UserBriefInfo } from './UserBriefInfo';

const IOANA = {
  accountId: 1005,
  fullName: 'Ioana Pătrașcu',
  nameAbbreviation: 'IP',
  photoUrl: '/ta/rest/ui/employees/1005/profile/photo',
};
/**
 * Has no photo, so the initials are needed, and a name long enough to show how it is truncated.
 */
const MARIA = {
  accountId: 1012,
  fullName: 'Maria Aparecida dos Santos Albuquerque de Oliveira Cavalcanti',
  nameAbbreviation: 'MA',
};
const list = { display: 'grid', justifyItems: 'start', gap: 16 } as const;

/**
 * The first name is a link followed by "(HV-DE) (HV-0005)". The second is plain text, and its cost
 * centers have a tooltip with their paths. The third has no paths, so "(Pune)" appears without a
 * tooltip.
 */
export const Names = () => (
  <div style={list}>
    <EmployeeLinks {...IOANA} canViewProfile ein="HV-DE" employeeId="HV-0005" />
    <EmployeeLinks
      {...IOANA}
      defaultCCsToDisp="Hamburg, Crane service"
      defaultCCFullPaths={[
        { rootLabel: 'Locations', fullPath: 'Europe / Germany / Hamburg' },
        { rootLabel: 'Departments', fullPath: 'Operations / Crane service' },
      ]}
    />
    <EmployeeLinks {...MARIA} canViewProfile employeeId="HV-0012" defaultCCsToDisp="Pune" />
  </div>
);

/**
 * The last line stays plain text despite its `to`, because `canRedirect` is false.
 */
export const LargeWithMoreLines = () => (
  <EmployeeLinks {...IOANA} userPictureSize="large" canViewProfile isPhotoMiddleAlign>
    <EmployeeLinks.Link label="Manager" linkName="Bram Ødegård" to="team/people" />
    <EmployeeLinks.SimpleLink label="Timesheet" linkName="Open" onClick={() => {}} />
    <EmployeeLinks.Link label="Position" linkName="Buyer" canRedirect={false} to="team/people" />
  </EmployeeLinks>
);

const PERSON = {
  accountId: IOANA.accountId,
  link: { text: IOANA.fullName, to: 'team/people' },
  picture: { abbr: IOANA.nameAbbreviation, photo_href: IOANA.photoUrl },
  metadata: [{ text: 'Buyer' }, { text: 'Hamburg', icon: 'icon-location' }],
};

/**
 * The variants differ from the first in one respect each: disabled, without a link target and
 * account, or with an external link and hidden metadata.
 */
export const BriefInfos = () => (
  <div style={list}>
    <UserBriefInfo {...PERSON} />
    <UserBriefInfo {...PERSON} isDisabled />
    <UserBriefInfo {...PERSON} link={{ text: IOANA.fullName }} accountId={null} />
    <UserBriefInfo
      {...PERSON}
      link={{ text: 'A person of another site', to: 'https://example.com/people/5' }}
      visibilityConfig={{ isHideMetadata: true }}
    />
  </div>
);

export const Buttons = () => (
  <div style={{ display: 'flex', gap: 16 }}>
    <QuickLinks accountId={IOANA.accountId} />
    <QuickLinks accountId={IOANA.accountId} isSmallIcon />
    <QuickLinks accountId={IOANA.accountId} isDisabled />
  </div>
);
