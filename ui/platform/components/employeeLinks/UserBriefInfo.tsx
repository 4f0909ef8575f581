import { classNames } from '../../core/dom/domUtils';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { isExternalUrl } from '../../core/text/urlUtils';
import { MetaData, type MetaDataItem } from '../display/MetaData';
import { ExternalLink } from '../links/ExternalLink';
import { Link } from '../links/Link';
import { UserPicture, type UserPictureProps } from '../people/UserPicture';
import { UserPictureButton } from '../people/UserPictureButton';
import { getQuickLinksTitle, QuickLinks, type QuickLinksProps } from './QuickLinks';
import './UserBriefInfo.css';

export interface UserBriefInfoProps {
  /** Without an account there are no quick links. */
  accountId?: string | number | null;
  /** The employee's name and the page that it links to. Without `to`, the name is plain text. */
  link?: { text?: string | null; to?: string | null } | null;
  picture?: UserPictureProps | null;
  metadata?: readonly MetaDataItem[] | null;
  /** Props that replace the defaults of the quick links' button. */
  quickLinks?: Partial<QuickLinksProps>;
  /** Whether a click on the link saves the page's state, for when the user returns. */
  isSavePageStateBeforeNavigate?: boolean;
  visibilityConfig?: {
    isHidePicture?: boolean;
    isHideMetadata?: boolean;
    isHideQuickActions?: boolean;
  };
  /** Whether the links and the button of the quick links are disabled. */
  isDisabled?: boolean;
  trackingId?: string;
}

/** An employee in one line: picture, name, some facts and quick links. */
export function UserBriefInfo({
  accountId,
  link,
  picture,
  metadata,
  quickLinks,
  isSavePageStateBeforeNavigate,
  visibilityConfig: { isHidePicture, isHideMetadata, isHideQuickActions } = {},
  isDisabled = false,
  trackingId = '',
}: UserBriefInfoProps) {
  // Replaces null by an empty text, since tables pass records in which anything can be null.
  const text = link?.text ?? '';
  const to = link?.to ?? '';
  const isLink = Boolean(to) && !isDisabled;
  const isExternal = isExternalUrl(to);
  const pictureProps = {
    accountId: accountId ?? '',
    ...picture,
    size: picture?.size ?? UserPicture.SIZES.MEDIUM,
  };
  const open = () => {
    if (isExternal) return SystemBrowser.open(to);
    const target = { baseUrl: to };
    return new BlendedUrl({ spa: target, classic: target }).route({
      isSaveState: isSavePageStateBeforeNavigate,
    });
  };
  const renderName = () => {
    if (!isLink) return <div className="c-user-brief-info__details-text">{text}</div>;
    const props = { modifiers: 'm-monochrome', trackingId: `${trackingId}--link` };
    if (isExternal) return <ExternalLink {...props} link={to} label={text} />;
    return (
      <Link {...props} to={to} isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}>
        {text}
      </Link>
    );
  };

  return (
    <div
      className={classNames('c-user-brief-info', useBackgroundModifiers())}
      data-test="userBriefInfo"
    >
      {!isHidePicture && (
        <div className="c-user-brief-info__picture">
          {isLink ? (
            <UserPictureButton
              {...pictureProps}
              isLink
              isA11yDisabled
              trackingId={`${trackingId}--userPictureButton`}
              onClick={() => void open()}
            />
          ) : (
            <UserPicture {...pictureProps} />
          )}
        </div>
      )}
      <div className="c-user-brief-info__details">
        {renderName()}
        {!isHideMetadata && metadata && (
          <div className="c-user-brief-info__details-metadata">
            <MetaData metadata={metadata} />
          </div>
        )}
      </div>
      {!isHideQuickActions && hasAccount(accountId) && (
        <div className="c-user-brief-info__quick-links">
          <QuickLinks
            className="m-big-icon"
            accountId={accountId}
            attrs={{ 'aria-label': `${getQuickLinksTitle()} ${text}` }}
            isShowIconTitle
            isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
            isDisabled={isDisabled}
            trackingId={`${trackingId}--quickActions`}
            {...quickLinks}
          />
        </div>
      )}
    </div>
  );
}

const hasAccount = (id?: string | number | null): id is string | number =>
  id !== undefined && id !== null && id !== '';
