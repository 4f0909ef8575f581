/*
 * Renders one search result as a list item, in an arrangement that depends on the look. The
 * classic look puts labelled details inside the content block and adds a pill for the category,
 * while the new look clamps the content, lists the details separately and has no pill. Clicks go
 * to the link opener and then to the parent, which reports them to the search service.
 */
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
  /**
   * Takes no arguments, since the parent has already bound the result and its position in the
   * list.
   */
  onLinkClicked: () => void;
}

/** A result of the help search, with its link, its text and details such as its author. */
export function HelpLinksItem({ item, onLinkClicked }: HelpLinksItemProps) {
  const { href, title, content, metadata = [], objName = '' } = item;
  // A result with nothing to show would otherwise leave an empty list item.
  if (!title && !href && !content && !metadata.length) return null;
  const isNewLook = hasNewPanelLook();
  // The title of a detail is its key, so titles must differ within one result.
  const facts = metadata.map((fact) => (
    <Fact key={fact.title} {...fact} isLabelShown={!isNewLook} />
  ));
  // Titles can contain markup, such as emphasis, and so go through HtmlContent. A result without a
  // title is labelled with its address.
  const label = title ? <HtmlContent containerTag="span" content={title} /> : href;
  return (
    <li className="c-helplinks-item">
      {href ? (
        <ExternalLink
          label={label}
          link={HelpLinksUtils.toAddress(href)}
          linkClasses={isNewLook ? 'c-helplinks-item__title' : undefined}
          lineClamp={3}
          onClick={(event) => {
            ExternalLinkOpener.open(event);
            onLinkClicked();
          }}
        />
      ) : (
        label
      )}
      {(content || (!isNewLook && facts.length > 0)) && (
        <div className={classNames('c-helplinks-item__content', isNewLook && 'm-lineclamp-3')}>
          <HtmlContent containerTag="div" content={content} />
          {!isNewLook && facts}
        </div>
      )}
      {isNewLook && facts.length > 0 && <div className="c-helplinks-item__facts">{facts}</div>}
      {!isNewLook && <CategoryPill id={objName} />}
    </li>
  );
}

/**
 * Metadata is optional on a result, so undefined is removed before the type of a single entry is
 * taken.
 */
type FactProps = NonNullable<HelpLinkItem['metadata']>[number] & { isLabelShown: boolean };

/** A search result's detail, such as its author. In the modern look, only screen readers get its label. */
const Fact = ({ title, content, isLabelShown }: FactProps) => (
  <div>
    <span className={isLabelShown ? undefined : 'u-visually-hidden'}>
      <HtmlContent containerTag="span" content={title} />
      {`${COLON} `}
    </span>
    <HtmlContent containerTag="span" content={content} />
  </div>
);

function CategoryPill({ id }: { id: string }) {
  // An id that belongs to no known group has no label, and then no pill is rendered.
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
