/*
 * Lays out the help search as a toolbar, a scrolling area with the results and, in the classic
 * look, a footer. The state lives in the shared HelpLinksService, so the components here pass on
 * the user's actions and redraw when its values change. The first mount measures the scrolling
 * area and initializes the service with a page size; later mounts only resume it.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useRef, useState } from 'react';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { Icon } from '../../../../components/icons/Icon';
import { SimpleLink } from '../../../../components/links/SimpleLink';
import { classNames } from '../../../../core/dom/domUtils';
import { useEffectOnce, useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { joinLabel } from '../../../../core/text/punctuation';
import type { DirectLinkGroup } from '../../../../services/supportPanel/supportPanelRecords';
import { HelpLinksAction } from './HelpLinksAction';
import { HelpLinksResults } from './HelpLinksResults';
import { HelpLinksService } from './HelpLinksService';
import { HelpLinksToolbar } from './HelpLinksToolbar';
import { HelpLinksUtils } from './HelpLinksUtils';
import type { HelpCategory } from './helpCategories';
import './texts';
import './HelpLinksAction.css';

/** The estimated height of the links and buttons that scroll with the search results, in px. */
const OTHERS_HEIGHT = 187;

/** The search in the help pages, with as many results at a time as the tab has room for. */
export function HelpLinksSearch({ directLinks }: { directLinks: readonly DirectLinkGroup[] }) {
  const isNewLook = hasNewPanelLook();
  const content = useRef<HTMLDivElement>(null);
  // Only whether the area has left its top is kept, not the scroll position, so scrolling further
  // down doesn't change the state.
  const [isScrolled, setIsScrolled] = useState(false);
  useEffectOnce(() => {
    // The service outlives this component. Its page size therefore stays as first measured, even
    // if the tab has another height when it is shown again.
    if (HelpLinksService.isInit) return HelpLinksService.resume();
    // The area has to be in the document by now, which is why this runs in an effect. A missing
    // element counts as 0 px, and the negative result then leads to the smallest page.
    const availableHeight = (content.current?.clientHeight ?? 0) - OTHERS_HEIGHT;
    // With a content height of 1400 px, 1213 px are available: (1213 - 141) / 145 + 1 is about
    // 8.4, so 8 results are loaded at a time.
    HelpLinksService.init({ pageSize: HelpLinksUtils.calculatePageSize({ availableHeight }) });
  });
  return (
    <>
      <HelpLinksToolbar isVisualRefresh={isNewLook} showShadow={isScrolled} />
      <div
        ref={content}
        className="c-helplinks__content"
        onScroll={({ currentTarget }) => setIsScrolled(currentTarget.scrollTop > 0)}
      >
        {isNewLook && <HelpLinksAction directLinks={directLinks} />}
        <HelpLinksResults />
      </div>
      {!isNewLook && <ClassicFooter />}
    </>
  );
}

/** The help search's footer in the classic look: buttons for more or fewer results, and the categories. */
function ClassicFooter() {
  const categories = useObservableValue(HelpLinksService.categories);
  // In the classic look, all categories are selected at first, so all buttons start out pressed
  // and the first click on one removes it from the search.
  const selectedCategories = useObservableValue(HelpLinksService.selectedCategories);
  const { length } = useObservableValue(HelpLinksService.items);
  const total = useObservableValue(HelpLinksService.itemsTotal);
  const isLoading = useObservableValue(HelpLinksService.isLoading);
  // This is a plain field and can't trigger a redraw. The service sets it before it publishes the
  // categories, so the redraw that they cause reads the right value.
  const { pageSize } = HelpLinksService;
  // With 57 results in pages of 10, only "more" works while 10 are shown, both work at 20, and
  // only "less" works at 57, where it removes the 7 results of the last page.
  const hasMore = total > length;
  return (
    <div className="c-helplinks__footer">
      {(hasMore || length > pageSize) && (
        <div className="c-helplinks__paging">
          <HelpLinksLinkButton
            isDisabled={length <= pageSize || isLoading}
            onClick={HelpLinksService.showLessItems}
          >
            {localize('actions.showLess')}
          </HelpLinksLinkButton>
          <HelpLinksLinkButton
            isDisabled={!hasMore || isLoading}
            onClick={HelpLinksService.loadMoreItems}
          >
            {localize('actions.showMore')}
          </HelpLinksLinkButton>
        </div>
      )}
      {categories.length > 1 && (
        <DontSeeSection
          options={categories}
          values={selectedCategories}
          onChange={HelpLinksService.setSelectedCategories}
        />
      )}
    </div>
  );
}

interface HelpLinksLinkButtonProps {
  isDisabled: boolean;
  onClick: () => void;
  children: ReactNode;
}

/**
 * While disabled, only the text is left, without a link that could be focused or clicked.
 */
const HelpLinksLinkButton = ({ isDisabled, onClick, children }: HelpLinksLinkButtonProps) => (
  <span className="c-helplinks-link-button">
    {isDisabled ? children : <SimpleLink onClick={onClick}>{children}</SimpleLink>}
  </span>
);

interface DontSeeSectionProps {
  options: readonly HelpCategory[];
  /** The ids of the categories that the user has selected for the help search. */
  values: ReadonlySet<string>;
  /**
   * Receives the complete new selection, not just the category that was clicked.
   */
  onChange: (values: ReadonlySet<string>) => void;
}

/** Lets the user search the help in other categories. Shown below the results. */
const DontSeeSection = ({ options, values, onChange }: DontSeeSectionProps) => (
  <div className="c-dont-see-section">
    <p>{localize('core.helpfulLinks.dontSeeSectionTitle')}</p>
    <div className="c-helplinks__actions">
      {options.map(({ id, label }) => {
        // The visible label and the icon come from the category's group, while the tooltip shows
        // the category's own label.
        const { pillLabel, pillIcon, pillClass } = HelpLinksUtils.convertItemToPill({ id });
        // A click passes on a changed copy of the set, so the set that the service has published
        // is never modified in place.
        const isSelected = values.has(id);
        return (
          <button
            key={id}
            type="button"
            className={classNames('c-action-item', pillClass, isSelected && 'm-selected')}
            aria-pressed={isSelected}
            // Several categories can share a group's label, so the button's name contains the category, too.
            aria-label={joinLabel(pillLabel, label)}
            title={label}
            onClick={() => onChange(HelpLinksUtils.updateSelectedItems(values, id))}
          >
            {pillLabel}
            {pillIcon && <Icon icon={`icon-${pillIcon}`} />}
          </button>
        );
      })}
    </div>
  </div>
);
