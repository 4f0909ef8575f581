/*
 * Decides what the help tab shows from two independent conditions: the look of the panel and
 * whether the search is enabled. The classic look places the direct links above everything else,
 * while in the new look HelpLinksSearch puts them inside its scrolling area, so they don't appear
 * twice. Missing search settings count as a disabled search.
 */
import { localize } from '@tovu/i18n';
import { OLD_LOOK } from '../../../../components/globalPanel/markApp';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { classNames } from '../../../../core/dom/domUtils';
import type { LinksTabProps } from '../tabParts';
import { HelpLinksAction } from './HelpLinksAction';
import { HelpLinksSearch } from './HelpLinksSearch';
import './HelpLinks.css';
import './texts';

/** Links to the help pages, and a search in them. */
export function HelpLinks({ directLinks = [], searchSettings }: LinksTabProps) {
  const isNewLook = hasNewPanelLook();
  return (
    <div className={classNames('c-helplinks', !isNewLook && OLD_LOOK)}>
      {!isNewLook && <HelpLinksAction directLinks={directLinks} />}
      {searchSettings?.searchEnabled ? (
        <HelpLinksSearch directLinks={directLinks} />
      ) : (
        <InlineMessages>
          <InlineMessages.Info>
            {localize('core.helpfulLinks.searchUnavaliable')}
          </InlineMessages.Info>
        </InlineMessages>
      )}
    </div>
  );
}
