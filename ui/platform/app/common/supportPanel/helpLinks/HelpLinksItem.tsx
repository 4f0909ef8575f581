import { HtmlContent } from '../../../../components/display/HtmlContent';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { Icon } from '../../../../components/icons/Icon';
import { ExternalLink } from '../../../../components/links/ExternalLink';
import { ExternalLinkOpener } from '../../../../core/device/ExternalLinkOpener';
import { classNames } from '../../../../core/dom/domUtils';
import { COLON } from '../../../../core/text/punctuation';
import type { HelpLinkItem } from '../../../../services/supportPanel/HelpLinksMapper';
import { HelpLinksUtils } from './HelpLinksUtils';
import './HelpLinksItem.css';

interface HelpLinksItemProps {
  item: HelpLinkItem;
  onLinkClicked: () => void;
}

/** One result: where it leads, and what it is about. */
export function HelpLinksItem({ item, onLinkClicked }: HelpLinksItemProps) {
  const { href, title, content, metadata = [], objName = '' } = item;
  if (!title && !href && !content && !metadata.length) return null;
  const isNewLook = hasNewPanelLook();
  const label = title ? <HtmlContent containerTag="span" content={title} /> : href;
  return (
    <li className="c-helplinks-item">
      {href ? (
        <ExternalLink
          label={label}
          link={HelpLinksUtils.toAddress(href)}
          modifiers={isNewLook ? 'm-font-16 m-underline' : undefined}
          lineClamp={3}
          onClick={(event) => {
            ExternalLinkOpener.open(event);
            onLinkClicked();
          }}
        />
      ) : (
        label
      )}
      {(content || metadata.length > 0) && (
        <div className={classNames('c-helplinks-item__content', isNewLook && 'm-lineclamp-3')}>
          <HtmlContent containerTag="div" content={content} />
          {metadata.map((entry) => (
            <div key={entry.title}>
              <HtmlContent containerTag="span" content={entry.title} />
              {`${COLON} `}
              <HtmlContent containerTag="span" content={entry.content} />
            </div>
          ))}
        </div>
      )}
      {!isNewLook && <CategoryPill id={objName} />}
    </li>
  );
}

function CategoryPill({ id }: { id: string }) {
  const { pillLabel, pillIcon, pillClass } = HelpLinksUtils.convertItemToPill({ id });
  return (
    pillLabel && (
      <span className={classNames('c-action-item', pillClass)}>
        {pillLabel}
        {pillIcon && <Icon icon={`icon-${pillIcon}`} />}
      </span>
    )
  );
}
