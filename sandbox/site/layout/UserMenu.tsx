/*
 * Builds the account menu's items anew at each render from the global `User`, and asks for the
 * companies and employers only when the menu is opened. Until they arrive, `listPlaces` gets
 * undefined and adds no items. Clickable items come from `entry`, which `link` wraps for
 * navigation and `choice` for picking one of several values.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { AppShell } from '../../../ui/platform/app/shell/AppShell';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { UserPicture } from '../../../ui/platform/components/people/UserPicture';
import { MenuPopover } from '../../../ui/platform/components/popovers/menus/MenuPopover';
import { useIsMobileBreakpoint } from '../../../ui/platform/core/react/hooks/modifierHooks';
import { Router } from '../../../ui/platform/core/router/Router';
import { loadPlaces, type Places } from '../data/places';
import { changeLanguage, LANGUAGES } from '../data/settings';
import { askHr } from './AskHrButton';
import { openHelp } from './HelpButton';
import './texts';

/**
 * The menu for the user's own account: profile, language, company, employer and signing out. On phones it
 * also contains the buttons that have no room in the header.
 */
export function UserMenu() {
  const isPhone = useIsMobileBreakpoint();
  const [places, setPlaces] = useState<Places>();
  const { full_name, first_name, last_name, photo_href, account_id } = User;
  const person = { full_name, first_name, last_name, photo_href, accountId: account_id };
  return (
    <MenuPopover
      className="site-user"
      label={<UserPicture {...person} size="medium" />}
      ariaLabel={localize('site.account', { name: full_name })}
      onOpen={() => {
        // Once `places` is set, opening the menu again requests nothing. After a failure it is
        // still undefined, so the next opening tries again.
        if (!places) loadPlaces().then(setPlaces, console.error);
      }}
      menuItems={[
        link('employee/home', localize('site.myProfile')),
        link('employee/settings', localize('site.preferences')),
        ...(isPhone ? listHelpers() : []),
        {
          props: { key: 'language', label: localize('site.language'), subLabel: getLanguage() },
          children: LANGUAGES.map(({ locale, name }) =>
            choice(name, locale === User.locale?.id, () => changeLanguage(locale).catch(() => {})),
          ),
        },
        ...listPlaces(places),
        entry(localize('site.signOut'), () => AppShell.logout()),
      ]}
    />
  );
}

/**
 * The help entry depends on the same flag as the header's help button. Both handlers drop a
 * rejection, which would otherwise be reported as unhandled.
 */
const listHelpers = () => [
  entry(localize('site.askHr'), () => askHr().catch(() => {})),
  ...(User.show_personal_experience
    ? [entry(localize('site.help'), () => openHelp().catch(() => {}))]
    : []),
];

/** Only contains companies or employers if the user can choose among several. */
function listPlaces({ companies = [], eins = [] }: Partial<Places> = {}) {
  const { company, ein } = User;
  // Both groups are built first and filtered at the end by their number of choices: with one
  // company and three employers, only the employer group remains. The empty defaults make both
  // groups drop out before the lists have loaded.
  return [
    {
      props: { key: 'company', label: localize('site.company'), subLabel: company?.name },
      children: companies.map(({ id, name }) =>
        choice(name, id === company?.id, () => AppShell.switchCompany({ compId: id })),
      ),
    },
    {
      props: {
        key: 'employer',
        label: localize('site.employer'),
        subLabel: String(ein?.display_name ?? ''),
      },
      children: eins.map(({ id, display_name }) =>
        choice(display_name, id === ein?.id, () => AppShell.switchEIN(id)),
      ),
    },
  ].filter(({ children }) => children.length > 1);
}

/**
 * Undefined if the user's locale isn't in `LANGUAGES`; the language item then has no second label.
 */
const getLanguage = () => LANGUAGES.find(({ locale }) => locale === User.locale?.id)?.name;

const entry = (label: string, onClick: () => unknown, className?: string) => ({
  component: StyledButton,
  props: { label, onClick, className },
});
/**
 * Takes the route without the leading `#` that the header's links put into their `href`.
 */
const link = (route: string, label: string) => entry(label, () => Router.navigate(route));
/**
 * The selected value gets a handler that does nothing, so clicking it can't start a switch to the
 * company, employer or language that is already in use.
 */
const choice = (label: string, isSelected: boolean, choose: () => unknown) =>
  entry(label, isSelected ? () => {} : choose, isSelected ? 'selected' : undefined);
