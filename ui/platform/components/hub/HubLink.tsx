/*
 * Renders one link of a hub, with an optional description and an extra action beside it. A click
 * first reports the link's id to the owner, and then opens the page unless the address starts with
 * https; such links are left to the owner. The action, custom or the built-in tooltip, reports
 * opening and closing, which sets a class on the link for as long as it is open.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import { ExternalLink } from '../links/ExternalLink';
import { SimpleLink } from '../links/SimpleLink';
import { Tooltip } from '../popovers/tooltips/Tooltip';
import type { HubLinkOptions, HubLinkRecord } from './hubRecords';
import { openHubPage, toHash } from './openHubPage';
import './HubLink.css';
import './texts';

interface HubLinkProps extends HubLinkOptions {
  link: HubLinkRecord;
  trackingId: string;
}

export function HubLink({
  link: { linkId, label, url, description, tooltip, actions },
  showLinkDescriptions,
  onClickLink,
  renderCustomLinkAction,
  trackingId,
}: HubLinkProps) {
  const [isActionOpen, setIsActionOpen] = useState(false);
  const toggling = { onOpen: () => setIsActionOpen(true), onClose: () => setIsActionOpen(false) };
  // A custom renderer takes precedence even if it returns nothing; the built-in tooltip isn't a
  // fallback for it.
  const action = renderCustomLinkAction
    ? renderCustomLinkAction({ id: linkId, tooltip, actions, ...toggling })
    : tooltip && <HubLinkInfoTooltip title={label} tooltip={tooltip} {...toggling} />;

  // Set only if the description is rendered, so aria-describedby doesn't refer to a missing
  // element. The link in0 gets link-descr-in0.
  const descriptionId = showLinkDescriptions && description ? `link-descr-${linkId}` : undefined;
  const isLeftToOwner = url.startsWith('https');
  const open = () => {
    onClickLink?.(linkId);
    if (!isLeftToOwner) openHubPage(url);
  };
  return (
    <div
      className={classNames('c-hub-link', {
        'm-with-tooltip': action,
        'm-force-tooltip': isActionOpen,
      })}
    >
      <div className="c-hub-link__container">
        <SimpleLink
          href={isLeftToOwner ? '#' : toHash(url)}
          modifiers={isLeftToOwner ? undefined : 'm-copy-sm'}
          attrs={isLeftToOwner ? undefined : { 'aria-describedby': descriptionId }}
          onClick={open}
          trackingId={trackingId}
        >
          {label}
        </SimpleLink>
        {action && <span className="c-hub-link__tooltip">{action}</span>}
      </div>
      {descriptionId && (
        <div id={descriptionId} className="c-hub-link__description">
          {description}
        </div>
      )}
    </div>
  );
}

interface HubLinkInfoTooltipProps {
  title: string;
  tooltip: NonNullable<HubLinkRecord['tooltip']>;
  onOpen: () => void;
  onClose: () => void;
}

/**
 * The link's address is appended to the origin of the current page, so it has to be a path within
 * this site, beginning with a slash.
 */
const HubLinkInfoTooltip = ({
  title,
  tooltip: { label, link },
  onOpen,
  onClose,
}: HubLinkInfoTooltipProps) => (
  <Tooltip
    isTabbable={false}
    contentStyle={Tooltip.STYLE.WHITE}
    onOpen={onOpen}
    onClose={onClose}
    text={
      <div className="c-hub-link-info-tooltip">
        <div className="c-hub-link-info-tooltip__title">{title}</div>
        <div className="c-hub-link-info-tooltip__text">{label}</div>
        {link && <ExternalLink link={`${location.origin}${link.url}`} label={link.label} />}
      </div>
    }
  >
    <IconButton
      iconName="icon-info-announcement"
      modifiers="m-compact m-small-icon"
      ariaLabel={localize('core.additionalInformation')}
    />
  </Tooltip>
);
