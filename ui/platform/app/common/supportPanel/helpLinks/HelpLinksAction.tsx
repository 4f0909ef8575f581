/*
 * Turns the configured link groups into buttons in the new look and into styled links in the
 * classic one. Both end in the same opening function, so they lead to the same address. An empty
 * list renders nothing, not even the container.
 */
import { IconButton } from '../../../../components/buttons/IconButton';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { Icon } from '../../../../components/icons/Icon';
import { classNames } from '../../../../core/dom/domUtils';
import type { DirectLinkGroup } from '../../../../services/supportPanel/supportPanelRecords';
import { HelpLinksUtils } from './HelpLinksUtils';
import { getGroupClass } from './helpCategories';
import './HelpLinksAction.css';

/** Links to the start pages of the help. In the modern look, they scroll away with the search results. */
export const HelpLinksAction = ({ directLinks }: { directLinks: readonly DirectLinkGroup[] }) =>
  directLinks.length > 0 && (
    <div className="c-helplinks__actions">
      {directLinks.map((link) => (
        <DirectLink key={link.groupType} {...link} />
      ))}
    </div>
  );

function DirectLink({ groupType, groupTitle, groupURL = '' }: DirectLinkGroup) {
  // The address is resolved on the client's own origin unless it starts with "http", so "/ask"
  // becomes the origin followed by "/ask".
  const open = () => HelpLinksUtils.openExternalLink(groupURL);
  const trackingId = `d6159c90-d776-42e9-be12-45d28def5046-${groupType}`;
  if (hasNewPanelLook()) {
    return (
      <IconButton
        ariaLabel={groupTitle}
        rightIcon="icon-go-to"
        modifiers="m-border m-monochrome m-box m-small-items"
        trackingId={trackingId}
        onClick={open}
      >
        {groupTitle}
      </IconButton>
    );
  }
  return (
    <a
      href={HelpLinksUtils.toAddress(groupURL)}
      className={classNames('c-action-item', getGroupClass(groupType))}
      data-tracking-id={trackingId}
      onClick={(event) => {
        // Without this, the browser would also follow the link's href itself, in addition to the
        // address that open() passes on.
        event.preventDefault();
        open();
      }}
    >
      {groupTitle}
      <Icon icon="icon-go-to" />
    </a>
  );
}
