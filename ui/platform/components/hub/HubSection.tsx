/*
 * Renders a group of links as a titled section or, on phones, as an accordion item. Both hand the
 * group to HubSectionContent, which shortens it if there is a callback for showing all links, and
 * then draws the group's own links followed by its categories. Link options and a tracking id are
 * passed down through the lists to each link. Descriptions of groups and categories give way once
 * the links show their own.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { hasNewLook } from '../../core/user/companyLook';
import { IconButton } from '../buttons/IconButton';
import { Accordion } from '../display/Accordion';
import { Icon } from '../icons/Icon';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { HubColumnLayout } from './HubColumnLayout';
import { HubLink } from './HubLink';
import {
  HUB_SEE_ALL_LINKS_LIMIT,
  type HubCategory,
  type HubGroup,
  type HubLinkOptions,
  type HubLinkRecord,
  shortenGroup,
} from './hubRecords';
import './HubSection.css';
import './texts';

interface HubSectionContentProps {
  group: HubGroup;
  linkOptions: HubLinkOptions;
  /** The number of columns of links. Only set in the view of all links. */
  columnCount?: number;
  /** Opens the view of all links. Without this callback, the section itself shows all links. */
  onShowSeeAll?: () => void;
  /**
   * Reaches the button only if the group was shortened, as the button isn't rendered otherwise.
   */
  seeAllLinkRef?: Ref<HTMLButtonElement>;
}

interface HubSectionProps extends HubSectionContentProps {
  /**
   * Set in the popup, whose own header already shows the group's name.
   */
  isHeaderHidden?: boolean;
  isMobile?: boolean;
}

/** A group of links, under its title. */
export function HubSection({ isHeaderHidden, isMobile, ...content }: HubSectionProps) {
  const { id, label, icon, description } = content.group;
  // Built from the group's id, which therefore has to be unique on the page for the aria
  // attributes to find the right title.
  const titleId = `section-title-${id}`;
  const descriptionId = `section-descr-${id}`;
  // The new look drops this description altogether; the old one shows it while the descriptions of
  // the links are off.
  const isDescribed = !hasNewLook() && !content.linkOptions.showLinkDescriptions && description;
  // With a hidden header, both aria attributes are left out too, since the elements they refer to
  // aren't rendered.
  return (
    <LightBackgroundThemingComp>
      <section
        className={classNames('c-hub-section', useVisualRefreshModifier(), isMobile && 'm-mobile')}
        aria-labelledby={isHeaderHidden ? undefined : titleId}
        aria-describedby={isDescribed && !isHeaderHidden ? descriptionId : undefined}
      >
        {!isHeaderHidden && (
          <div className="c-hub-section__header">
            {icon && (
              <span className="c-hub-section__header-icon">
                <Icon icon={icon} />
              </span>
            )}
            <h3 id={titleId} className="c-hub-section__header-title">
              {label}
            </h3>
            {isDescribed && (
              <div id={descriptionId} className="c-hub-section__header-description">
                {description}
              </div>
            )}
          </div>
        )}
        <div className="c-hub-section__content">
          <HubSectionContent {...content} />
        </div>
      </section>
    </LightBackgroundThemingComp>
  );
}

/** A group of links on phones, which the user expands by clicking its title. */
export function HubSectionCollapsible({
  isLast,
  ...content
}: HubSectionContentProps & { isLast: boolean }) {
  // isOpenAtFirst is read on mount only. From then on the state belongs to the user, and new group
  // data neither opens nor closes the item.
  const [isExpanded, setIsExpanded] = useState(content.group.isOpenAtFirst ?? false);
  const { id, label, icon, description } = content.group;
  // Unlike in HubSection, the new look doesn't matter here: the description shows whenever there
  // is one and the links don't show theirs.
  const isDescribed = !content.linkOptions.showLinkDescriptions && description;
  const descriptionId = `section-descr-${id}`;
  return (
    <Accordion.Item
      title={label}
      titleIcon={icon ? { name: icon } : undefined}
      isExpanded={isExpanded}
      onToggle={setIsExpanded}
      height={0}
    >
      <section
        className={classNames(
          'c-hub-section m-collapsible m-mobile',
          isLast && 'm-last-collapsible',
        )}
        aria-label={label}
        aria-describedby={isDescribed ? descriptionId : undefined}
      >
        {isDescribed && (
          <div id={descriptionId} className="c-hub-section__header-description">
            {description}
          </div>
        )}
        <HubSectionContent {...content} />
      </section>
    </Accordion.Item>
  );
}

/**
 * Decides by onShowSeeAll whether the group is cut, and by columnCount whether its parts are
 * spread over columns.
 */
function HubSectionContent({
  group,
  linkOptions,
  columnCount,
  onShowSeeAll,
  seeAllLinkRef,
}: HubSectionContentProps) {
  // Without the callback there would be no way to reach hidden links, so the limit becomes
  // infinite, the group stays whole and no button appears.
  const limit = onShowSeeAll ? HUB_SEE_ALL_LINKS_LIMIT : Number.POSITIVE_INFINITY;
  const { links, categories, isShortened } = shortenGroup(group, limit);
  // The base of all tracking ids in the section: for the group time, the link time0 gets
  // hub-section-time-time0 and the button hub-section-time-see-all.
  const trackingId = `hub-section-${group.id}`;
  const isNewLook = hasNewLook();
  // A flat list, so that in the column layout the group's own links and each category are separate
  // children. The group's own list is left out if it is empty, which avoids a blank first item.
  const parts = [
    ...(links.length
      ? [
          <HubSectionLinkList
            key=""
            links={links}
            linkOptions={linkOptions}
            trackingId={trackingId}
          />,
        ]
      : []),
    ...categories.map((category) => (
      <HubSectionCategory
        key={category.categoryId}
        category={category}
        linkOptions={linkOptions}
        trackingId={trackingId}
      />
    )),
  ];
  // Leaves before the button is reached. The view of all links passes columnCount without
  // onShowSeeAll, so nothing is cut there.
  if (columnCount) return <HubColumnLayout columnCount={columnCount}>{parts}</HubColumnLayout>;
  return (
    <>
      {parts}
      {isShortened && (
        <div className="c-hub-section__see-all-button">
          <IconButton
            ref={seeAllLinkRef}
            modifiers={isNewLook ? 'm-compact m-monochrome' : 'm-small m-state'}
            rightIcon={isNewLook ? 'icon-link-arrow' : undefined}
            onClick={onShowSeeAll}
            trackingId={`${trackingId}-see-all`}
          >
            {localize('core.viewAll')}
          </IconButton>
        </div>
      )}
    </>
  );
}

interface PartProps {
  linkOptions: HubLinkOptions;
  trackingId: string;
}

/**
 * The rest object holds the link options and the tracking id, which go on to the list unchanged.
 */
function HubSectionCategory({ category, ...list }: PartProps & { category: HubCategory }) {
  const { categoryId, label, description, links } = category;
  // The category's id serves here and as a React key, so two categories in a page shouldn't share
  // one.
  const titleId = `category-title-${categoryId}`;
  const descriptionId = `category-descr-${categoryId}`;
  // The same rule as for the group: the category's description yields to those of the links.
  const isDescribed = !list.linkOptions.showLinkDescriptions && description;
  return (
    <section
      className="c-hub-section-category"
      aria-labelledby={titleId}
      aria-describedby={isDescribed ? descriptionId : undefined}
    >
      <div className="c-hub-section-category__header">
        <h4 id={titleId} className="c-hub-section-category__header-title">
          {label}
        </h4>
        {isDescribed && (
          <div id={descriptionId} className="c-hub-section-category__header-description">
            {description}
          </div>
        )}
      </div>
      <HubSectionLinkList links={links} {...list} />
    </section>
  );
}

/**
 * Appends the link's id to the tracking id it receives. Links in a category get the group's prefix
 * without the category, so the link's id alone tells them apart within a group.
 */
const HubSectionLinkList = ({
  links,
  linkOptions,
  trackingId,
}: PartProps & { links: readonly HubLinkRecord[] }) => (
  <ul className="c-hub-section-link-list">
    {links.map((link) => (
      <li key={link.linkId} className="c-hub-section-link-list__link">
        <HubLink link={link} {...linkOptions} trackingId={`${trackingId}-${link.linkId}`} />
      </li>
    ))}
  </ul>
);
