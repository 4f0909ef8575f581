/*
 * Edits a draft of a list's filters and hands it over when the user applies it. `FiltersPopover`
 * holds the draft and the key of the active filter, `describeValue` sums up each value for the
 * list at the side, and `FilterContent` shows the editor of the active filter. Edits from the
 * checkboxes, the calendar and the clear buttons all go through `change`, which replaces or
 * removes the value of one key. Closing without applying reports nothing.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { IconButton } from '../../buttons/IconButton';
import { StyledButton } from '../../buttons/StyledButton';
import { LightBackgroundThemingComp } from '../../theming/themeSurfaces';
import { CheckBox } from '../CheckBox';
import { DateFilter } from './DateFilter';
import { FilterSelector } from './FilterSelector';
import {
  type AdvancedOption,
  clearFilter,
  countAppliedFilters,
  FilterDescriptor,
  type Filters,
  type FilterValue,
  isRange,
  isTicked,
  listTicked,
} from './filterRules';
import './FiltersPopover.css';
import './texts';

/**
 * Also used by `FilterButton` for `aria-controls`. An id must be unique in a page, so only one
 * popover should be rendered at a time.
 */
export const FILTERS_POPOVER_ID = 'filtersPopover';

type EditOption = (option: AdvancedOption) => void;

interface FiltersPopoverProps {
  /** The filters that the user can edit, at least one. */
  filtersSettings: readonly FilterDescriptor[];
  filters?: Filters;
  /** The labels of the filters' options, by the option's key. */
  translations?: Readonly<Record<string, string>>;
  /** Renders additional content below a filter's selected options, by the option's key. */
  customRenderFilters?: Readonly<
    Record<string, (option: AdvancedOption, onChange: EditOption) => ReactNode>
  >;
  onFiltersChange?: (filters: Filters) => void;
  onCloseClick?: () => void;
}

/**
 * A constant, so that missing `filters` are the same object on each render and don't look like a
 * new value to the hooks below.
 */
const NONE: Filters = {};

/** Lets the user edit the filters of a list. Changes have no effect until they are applied. */
export function FiltersPopover({
  filtersSettings,
  filters: given = NONE,
  translations = {},
  customRenderFilters = {},
  onFiltersChange,
  onCloseClick,
}: FiltersPopoverProps) {
  // The draft. Edits build new objects, so the caller's `filters` stay as they are.
  const [filters, setFilters] = useFollowedValue(useSameWhileEqual(given));
  // The first filter is active at the start. If the active key is no longer among the settings,
  // `active` is undefined and the content side is left out.
  const [activeKey, setActiveKey] = useState(filtersSettings[0]?.filterKey);
  const active = filtersSettings.find(({ filterKey }) => filterKey === activeKey);
  const clearAll = useRef<HTMLButtonElement>(null);
  // Moves the focus into the popover once, after the first render.
  useEffect(() => clearAll.current?.focus(), []);

  // Starts from the latest draft and not from the one of this render, because "Clear all" calls
  // this several times in one click. Otherwise the last call would bring back the values that the
  // earlier ones had cleared.
  const change = (key: string, value: FilterValue | undefined) =>
    setFilters((now) => {
      // A filter without a value loses its key, so no undefined entry stays in the draft.
      const { [key]: _, ...others } = now;
      return value ? { ...now, [key]: value } : others;
    });
  // What clearing means depends on the filter: `clearFilter` returns a new value, or nothing to
  // drop the key. "Clear all" also reaches the toggle filters, which the list at the side leaves
  // out.
  const clear = (filter: FilterDescriptor) =>
    change(filter.filterKey, clearFilter(filter, filters[filter.filterKey]));

  return (
    <LightBackgroundThemingComp>
      <section id={FILTERS_POPOVER_ID} className="filters-box" data-focus-loop="">
        <header className="filters-box__head">
          <h2>{`${localize('core.filters')} (${countAppliedFilters(filters)})`}</h2>
          <StyledButton
            noPresetStyles
            buttonClasses="btn-link"
            buttonRef={clearAll}
            label={localize('actions.clearAll')}
            onClick={() => filtersSettings.forEach(clear)}
          />
          <IconButton
            iconName="icon-waived"
            ariaLabel={localize('core.close')}
            onClick={onCloseClick}
          />
        </header>
        <ul className="list-side">
          {filtersSettings
            .filter(({ type }) => type !== FilterDescriptor.Type.TOGGLE)
            .map((filter) => (
              <FilterSelector
                key={filter.filterKey}
                active={filter === active}
                title={filter.title}
                {...describeValue(filters[filter.filterKey], translations)}
                onFilterClick={() => setActiveKey(filter.filterKey)}
                onCleanFilterClick={() => clear(filter)}
              />
            ))}
        </ul>
        {active && (
          <div className="content-side">
            <FilterContent
              key={active.filterKey}
              filter={active}
              value={filters[active.filterKey]}
              translations={translations}
              customRenderFilters={customRenderFilters}
              onChange={(value) => change(active.filterKey, value)}
            />
          </div>
        )}
        <footer className="bottom-actions">
          <StyledButton
            primary
            label={localize('core.apply')}
            onClick={() => {
              // The draft is reported before the popover closes. The close button in the header
              // skips this call, and so discards the edits.
              onFiltersChange?.(filters);
              onCloseClick?.();
            }}
          />
        </footer>
      </section>
    </LightBackgroundThemingComp>
  );
}

type ContentProps = Required<Pick<FiltersPopoverProps, 'translations' | 'customRenderFilters'>> & {
  filter: FilterDescriptor;
  value: FilterValue | undefined;
  onChange: (value: FilterValue) => void;
};

/**
 * The parent sets the filter's key as `key`, so switching filters mounts this anew. Between two
 * date filters, the calendar thus starts again with the first day of the period.
 */
function FilterContent({
  filter,
  value,
  translations,
  customRenderFilters,
  onChange,
}: ContentProps) {
  if (filter.type === FilterDescriptor.Type.DATE) {
    // Without a range both dates are undefined, and the user can still pick days in the calendar.
    const [dateFrom, dateTo] = isRange(value) ? value : [];
    return <DateFilter dateFrom={dateFrom} dateTo={dateTo} onDateParamsChange={onChange} />;
  }
  // The boxes come from the value's own keys, so without a value there is nothing to tick.
  if (!value || isRange(value)) return null;
  return (
    <ul className="options-list" aria-label={filter.title}>
      {Object.entries(value).map(([key, option]) => {
        // Replaces one option in a copy of the value. The keys keep their order, so the boxes stay
        // in place.
        const edit = (next: boolean | AdvancedOption) =>
          onChange({ ...value, [key]: next } as FilterValue);
        // A plain option is itself the tick, while an advanced one has `checked` next to other
        // data. Unticking { checked: true, days: 5 } gives { checked: false, days: 5 }, so the 5
        // is still there when the user ticks it again.
        const isPlain = typeof option === 'boolean';
        return (
          <li key={key}>
            <CheckBox
              label={translations[key] ?? key}
              checked={isTicked(option)}
              onChange={(checked) => edit(isPlain ? checked : { ...option, checked })}
            />
            {!isPlain && isTicked(option) && customRenderFilters[key]?.(option, edit)}
          </li>
        );
      })}
    </ul>
  );
}

function describeValue(
  value: FilterValue | undefined,
  translations: Readonly<Record<string, string>>,
) {
  // A period is described only with both days set. Otherwise `titleInfo` is empty, and
  // `FilterSelector` then shows no clear button.
  if (isRange(value)) {
    const [from, to] = value;
    return { titleInfo: from && to ? `${formatDate(from)} - ${formatDate(to)}` : '' };
  }
  const ticked = listTicked(value);
  // If one of three options is ticked, the counter is "(1/3)" and the info is that option's label,
  // or its key if it has no translation. Without a value there is no counter.
  return {
    titleInfo: ticked.map((key) => translations[key] ?? key).join(', '),
    titleCounter: value && `(${ticked.length}/${Object.keys(value).length})`,
  };
}
