/*
 * Connects the controls above the results to HelpLinksService, in two sets for the two looks.
 * Typing only stores the text, and the search field's own search action starts a search. Changes
 * to the categories or the order need no such step, because the service subscribes to those values
 * and searches again. Each control reads its current value back from the service, so the category
 * filter here and the buttons in the classic footer stay in step.
 */
import { localize } from '@tovu/i18n';
import { Button } from '../../../../components/buttons/Button';
import { IconButton } from '../../../../components/buttons/IconButton';
import { SearchInput } from '../../../../components/formControls/search/SearchInput';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { FilterActionsPopover } from '../../../../components/popovers/menus/FilterActionsPopover';
import { classNames } from '../../../../core/dom/domUtils';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import type { HelpSort } from '../../../../services/supportPanel/HelpLinksMapper';
import { CheckboxesPopover } from './CheckboxesPopover';
import { HelpLinksService } from './HelpLinksService';
import { HelpLinksUtils } from './HelpLinksUtils';
import './HelpLinksToolbar.css';
import './texts';

interface HelpLinksToolbarProps {
  /**
   * Selects the new look's controls. The caller determines it once and the parts below receive it,
   * so they can't disagree.
   */
  isVisualRefresh: boolean;
  /** Whether results have scrolled behind the toolbar. */
  showShadow?: boolean;
}

/** The search field, the filter for categories, and the order of the results. */
export function HelpLinksToolbar({ isVisualRefresh, showShadow = false }: HelpLinksToolbarProps) {
  // This is the text in the field, which may be ahead of the results. Changing the order or the
  // categories also searches for it, even if the user hasn't submitted it yet.
  const searchString = useObservableValue(HelpLinksService.searchString);
  // Both variants of the field share these properties and differ only in how they are labelled:
  // the new look has an invisible label, the classic one refers to the visible text beside it.
  const search = {
    value: searchString,
    placeholder: localize('core.search'),
    onChange: HelpLinksService.handleSearchInputChange,
    onSearch: HelpLinksService.handleUserRefreshItems,
  };
  return (
    <div
      className={classNames('c-helplinks__toolbar', isVisualRefresh && showShadow && 'm-shadow')}
    >
      {isVisualRefresh ? (
        <SearchInput {...search} ariaLabel={localize('core.search')} modifiers="m-no-max-width" />
      ) : (
        <div className="c-helplinks__search">
          <span id="help-links-search">{localize('core.search')}</span>
          <SearchInput {...search} labelledBy="help-links-search" modifiers="m-no-max-width" />
        </div>
      )}
      <div className="c-helplinks__tools">
        <CategoryFilter isVisualRefresh={isVisualRefresh} />
        {isVisualRefresh ? <SortPopover /> : <ClassicSort />}
      </div>
    </div>
  );
}

function CategoryFilter({ isVisualRefresh }: { isVisualRefresh: boolean }) {
  const categories = useObservableValue(HelpLinksService.categories);
  const selectedCategories = useObservableValue(HelpLinksService.selectedCategories);
  // With a single category there is nothing to choose. The filter is also hidden until the service
  // is initialized, as its list of categories is empty before that. The classic footer applies the
  // same limit to its category buttons.
  if (categories.length < 2) return null;
  // The new look shows just the number of selected categories, and no label instead of a 0. The
  // classic look describes the selection in words: none or all selected gives the text for all
  // categories, one gives that category's label, and 2 out of 5 gives a text with the count 2.
  const look = isVisualRefresh
    ? {
        label: selectedCategories.size || undefined,
        iconName: 'icon-filter',
        buttonClasses: 'c-checkboxes-popover__btn m-border m-big-icon m-squircle m-monochrome',
      }
    : {
        label: HelpLinksUtils.categoriesLabel({ categories, selectedCategories }),
        iconClasses: 'icon-field-dpd',
      };
  return (
    <>
      <CheckboxesPopover
        {...look}
        ariaLabel={localize('core.helpfulLinks.filterCategories')}
        options={categories}
        values={selectedCategories}
        onChange={HelpLinksService.setSelectedCategories}
      />
      {!isVisualRefresh && <span className="c-helplinks__separator" />}
    </>
  );
}

/** The modern look's two orders of search results: best matches first, or latest first. */
const SORT_OPTIONS = [
  {
    value: 'SCORE',
    label: 'core.helpfulLinks.sortOptionFeatured',
    trackingId: '0eae2acd-8fdf-448c-9006-13335501bfa0',
  },
  {
    value: 'POST_TIME',
    label: 'core.helpfulLinks.sortOptionNewest',
    trackingId: 'aa3ab034-dd8a-40ca-81c5-c5165aada289',
  },
] as const;

function SortPopover() {
  // Choosing an option here changes only the criterion. The direction stays as the service has it,
  // initially descending, which is what puts the latest results first when sorting by time.
  const sortBy = useObservableValue(HelpLinksService.sortBy);
  return (
    <ActionsPopover
      iconName="icon-sorting"
      ariaLabel={localize('core.table.sort')}
      isCapitalizeItems={false}
      buttonClasses="m-border m-squircle m-big-icon"
      listClasses="c-helplinks__sort-menu"
    >
      {SORT_OPTIONS.map(({ value, label, trackingId }) => (
        <Button
          key={value}
          noPresetStyles
          label={localize(label)}
          trackingId={trackingId}
          buttonClasses={classNames('c-helplinks__sort-item', value === sortBy && 'selected')}
          attrs={{ id: value }}
          onClick={() => HelpLinksService.setSortBy(value)}
        />
      ))}
    </ActionsPopover>
  );
}

function ClassicSort() {
  const sortBy = useObservableValue(HelpLinksService.sortBy);
  const sortOrder = useObservableValue(HelpLinksService.sortOrder);
  // The icon shows the current direction, but the label names the one that a click switches to:
  // while the order is ascending, the button is called "descending".
  const isAscending = sortOrder === 'asc';
  // The values of these two options are typed as plain strings, hence the cast when one is chosen.
  // The compiler therefore doesn't check that they are valid sort criteria, so a change to
  // HelpSort has to be repeated here by hand.
  const relevance = { value: 'SCORE', name: localize('core.helpfulLinks.sortOptionRelevance') };
  const date = { value: 'POST_TIME', name: localize('core.helpfulLinks.sortOptionDate') };
  return (
    <>
      <IconButton
        iconName={isAscending ? 'icon-ascending' : 'icon-descending'}
        modifiers="m-small-icon"
        ariaLabel={localize(`core.helpfulLinks.${isAscending ? 'descending' : 'ascending'}`)}
        trackingId="86b00b58-ef0d-4f3d-af02-f0e5e58d932f"
        onClick={HelpLinksService.toggleSortOrder}
      />
      <FilterActionsPopover
        options={[relevance, date]}
        selectedItem={sortBy === 'POST_TIME' ? date : relevance}
        onFilterChange={(_event, { value }) => HelpLinksService.setSortBy(value as HelpSort)}
      />
    </>
  );
}
