/*
 * Draws the quick links' popup: a header, a body that depends on the state, and a footer whose
 * close button stays while loading and after a failure. The body shows a spinner, a failure
 * notice, or the employee with up to three groups of links and actions. It holds no state and
 * loads nothing, so callers pass the data and react to the callbacks. Settings for the links and
 * actions are passed on to the lists.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import type {
  QuickLink,
  QuickLinksAccount,
} from '../../../services/quickLinks/QuickLinksConverter';
import { StyledButton } from '../../buttons/StyledButton';
import { Spinner } from '../../display/Spinner';
import { Icon } from '../../icons/Icon';
import { SimpleGroup } from '../../layout/SimpleGroup';
import { FailureNotice } from '../../messages/FailureNotice';
import { InlineMessages } from '../../messages/InlineMessages';
import type { InlineMessageItem } from '../../messages/messageKinds';
import { type PopupWidth, PopupWrapper } from '../../popups/PopupWrapper';
import { EmployeeInfo } from './EmployeeInfo';
import { QuickLinksPopupActions, QuickLinksPopupOrvantisActions } from './QuickLinksPopupActions';
import {
  QuickLinksPopupProfileLinks,
  type QuickLinksPopupProfileLinksProps,
} from './QuickLinksPopupProfileLinks';
import type { EmployeeAction, OrvantisAction } from './quickActions';
import './QuickLinksPopup.css';
import '../texts';

export interface QuickLinksPopupViewProps extends QuickLinksPopupProfileLinksProps {
  popupWidth?: PopupWidth;
  popupTitle?: string;
  subTitle?: string;
  onClose?: () => void;
  isLoading?: boolean;
  /** The reason why the employee's links couldn't be loaded, and the callback that loads them again. */
  failure?: { reason: ReactNode; onRetry: () => void };
  /** The employee whose links the popup shows. Required once the data has loaded. */
  account?: QuickLinksAccount;
  accountLink?: QuickLink;
  isDisplayAccount?: boolean;
  actions?: readonly EmployeeAction[];
  orvantisActions?: readonly OrvantisAction[];
  orvantisMessages?: readonly InlineMessageItem[];
  onActionCompleted?: (type: string) => void;
}

/**
 * Takes out the props of the frame and leaves the rest to `Content`. `onClose` stays in the rest
 * because three places need it: the wrapper, the footer's button and the actions, which call it
 * before they start.
 */
export const QuickLinksPopupView = ({
  popupWidth,
  popupTitle,
  subTitle,
  ...content
}: QuickLinksPopupViewProps) => (
  <PopupWrapper width={popupWidth} onClose={content.onClose}>
    <PopupWrapper.Header title={popupTitle} subTitle={subTitle} />
    <PopupWrapper.Body>
      <Content {...content} />
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <StyledButton
        primary
        label={localize('actions.close')}
        onClick={content.onClose}
        trackingId="quickLinksPopup_close"
      />
    </PopupWrapper.Footer>
  </PopupWrapper>
);
QuickLinksPopupView.displayName = 'QuickLinksPopupView';

/**
 * The defaults let callers leave out any of the lists, since the code below reads the lengths of
 * the three groups.
 */
function Content({
  isLoading,
  failure,
  account,
  accountLink,
  isDisplayAccount = true,
  profileLinks = [],
  actions = [],
  orvantisActions = [],
  orvantisMessages = [],
  ...list
}: QuickLinksPopupViewProps) {
  // Loading is checked before failure, so the spinner shows even if a caller still passes the
  // failure of the last try.
  if (isLoading) return <Spinner size={3} />;
  if (failure) {
    return (
      <FailureNotice title={localize('core.quickLinksNotLoaded')} onTryAgain={failure.onRetry}>
        {failure.reason}
      </FailureNotice>
    );
  }
  // Also narrows the type, since the parts below need an account.
  if (!account) return null;
  // Read without removing it from `list`, since the profile links need it too.
  const { isSavePageStateBeforeNavigate } = list;
  // Shows titles only if there are several groups of links.
  const isTitled = [profileLinks, actions, orvantisActions].filter(hasEntries).length > 1;
  // With four links and two actions, two groups have entries and both get titles; with actions
  // alone, the count is 1 and the title is undefined. The Orvantis group shows its icon either
  // way.
  const getTitle = (key: string) => (isTitled ? localize(key) : undefined);
  return (
    <>
      {isDisplayAccount && (
        <EmployeeInfo
          account={account}
          accountLink={accountLink}
          isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
        />
      )}
      {hasEntries(profileLinks) && (
        <Group title={getTitle('learning.links')}>
          <QuickLinksPopupProfileLinks {...list} profileLinks={profileLinks} />
        </Group>
      )}
      {hasEntries(actions) && (
        <Group title={getTitle('core.actions')}>
          <QuickLinksPopupActions {...list} account={account} actions={actions} />
        </Group>
      )}
      {hasEntries(orvantisActions) && (
        <Group
          title={
            <>
              <span className="c-icon-pallo-in-title">
                <Icon icon="icon-pallo" />
              </span>
              {getTitle('pallo.orvantis')}
            </>
          }
        >
          <InlineMessages isIncludeMargin>
            <InlineMessages.Messages messages={orvantisMessages} />
          </InlineMessages>
          <QuickLinksPopupOrvantisActions {...list} account={account} actions={orvantisActions} />
        </Group>
      )}
    </>
  );
}

/**
 * Used both to count the groups and to show them, so that the titles match what is visible.
 */
const hasEntries = (list: readonly unknown[]) => list.length > 0;

const Group = ({ title, children }: { title?: ReactNode; children: ReactNode }) => (
  <div className="c-group-section">
    <SimpleGroup title={title} hasSeparator={false}>
      {children}
    </SimpleGroup>
  </div>
);
