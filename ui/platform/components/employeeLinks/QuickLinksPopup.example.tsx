/*
 * Renders the quick links' popup with fixed data in several states: full content, a single group,
 * loading and failure. Each example puts the view in a frame of limited width, and no service is
 * called, since account, links and actions are constants. The callbacks do nothing, except the one
 * that expands and collapses the nested group.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { QuickLinksPopupView } from './quickLinks/QuickLinksPopupView';
import './texts';

const ACCOUNT = {
  accountId: 1005,
  abbr: 'IP',
  displayName: 'Ioana Pătrașcu',
  employeeId: 'HV-0005',
  ein: { id: 1, display_name: 'Halden & Voss' },
  defaultJob: { id: 5, displayName: 'Buyer' },
  _links: {},
};
const ACCOUNT_LINK = { label: ACCOUNT.displayName, spaHref: 'team/people?q=Ioana' };
const LINKS = [
  { label: 'Hours', spaHref: 'team/hours' },
  { label: 'People with this name', spaHref: 'team/people' },
];
/**
 * The children can share one address, since the popup's lists use positions as keys.
 */
const SECTIONS = ['Contact details', 'Job', 'Time off'].map((label) => ({ label, spaHref: 'x' }));
const doNothing = () => {};
const ACTIONS = [
  { type: 'login-as-employee', label: 'Sign in as this employee', onAction: doNothing },
  { type: 'request-time-off', label: 'Request time off', onAction: doNothing },
];

const Frame = ({ width = 800, children }: { width?: number; children: ReactNode }) => (
  <div
    style={{
      width: `min(100%, ${width}px)`,
      border: '1px solid var(--color-line)',
      borderRadius: 'var(--radius-dialog)',
      background: 'var(--color-surface)',
      color: 'var(--color-ink)',
    }}
  >
    <LightBackgroundThemingComp>{children}</LightBackgroundThemingComp>
  </div>
);

/**
 * A function, so that the title is localized while an example renders and not while the module
 * loads.
 */
const getTitle = () => ({
  popupTitle: localize('core.employeeQuickLinksAndActions'),
  onClose: doNothing,
});

export const LinksAndActions = () => {
  // The open state of the group lives here: a toggle arrives through `onToggleLinks` and returns
  // as `isExpanded`. One flag is enough, since only one of the links has children.
  const [isExpanded, setIsExpanded] = useState(true);
  return (
    <Frame>
      <QuickLinksPopupView
        {...getTitle()}
        popupWidth="wide"
        account={ACCOUNT}
        accountLink={ACCOUNT_LINK}
        profileLinks={[
          ...LINKS,
          { label: 'Personal file', spaHref: '', isExpanded, children: SECTIONS },
        ]}
        onToggleLinks={(_type, isOpen) => setIsExpanded(isOpen)}
        actions={ACTIONS}
        orvantisActions={[
          { type: 'fatigue-analysis', label: 'Fatigue analysis', onAction: doNothing },
        ]}
        orvantisMessages={[{ type: 'warning', message: 'Ioana has had nine long days in a row.' }]}
      />
    </Frame>
  );
};

/**
 * With actions as the only group, the view leaves out the group's title.
 */
export const OneGroup = () => (
  <Frame width={400}>
    <QuickLinksPopupView {...getTitle()} popupWidth="small" account={ACCOUNT} actions={ACTIONS} />
  </Frame>
);

/**
 * No account is needed here, since the view checks `isLoading` before it looks at the data.
 */
export const Loading = () => (
  <Frame width={400}>
    <QuickLinksPopupView {...getTitle()} popupWidth="small" isLoading />
  </Frame>
);

export const Failed = () => (
  <Frame width={400}>
    <QuickLinksPopupView
      {...getTitle()}
      popupWidth="small"
      failure={{ reason: 'The service can’t be reached.', onRetry: doNothing }}
    />
  </Frame>
);
