import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { NoData } from '../../../components/display/NoData';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import { FormControl } from '../../../components/formControls/control/FormControl';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { Icon } from '../../../components/icons/Icon';
import { ActionsList } from '../../../components/popovers/menus/ActionsList';
import type {
  PopoverContentHandle,
  PopoverContentProps,
} from '../../../components/popovers/panel/popoverContent';
import { SelectAllCheckbox } from '../../../components/selection/SelectAllCheckbox';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { focusFirstFocusableItemInContainer } from '../../../core/dom/focusableItems';
import type { TableApi } from '../../contract/TableApi';
import type { PivotSort } from '../../contract/tableRecords';
import { CONDITIONS_BY_DATA_TYPE, METRIC_CONDITIONS } from '../../rules/filterConditions';
import { ConditionInputContainer } from './ConditionInputContainer';
import {
  changeMetricCondition,
  type HeaderFilterState,
  listFoundMembers,
  readHeaderFilter,
  selectMembers,
  toPivotFilter,
} from './headerFilterState';
import { MembersList } from './MembersList';
import {
  buildNewMetricCondition,
  type FilterKind,
  findMetricOption,
  getFilterKindOptions,
} from './pivotFilterUtils';
import '../../../components/buttonRows/filterActions.css';
import './HeaderFilter.css';
import './texts';

interface HeaderFilterProps extends PopoverContentProps {
  tableApi: TableApi;
  uniqueName: string;
  ref?: Ref<PopoverContentHandle>;
}

const SORTS = {
  asc: { label: 'reports.sortAsc', icon: 'icon-sorting-ascending' },
  desc: { label: 'reports.sortDesc', icon: 'icon-sorting-descending' },
} as const;

/** Filters the table by one of its fields, and sorts by it. */
export function HeaderFilter({ tableApi, uniqueName, ref, ...popover }: HeaderFilterProps) {
  const form = useRef<HTMLDivElement>(null);
  const [sort] = useState(() => tableApi.getSort(uniqueName));
  const setSort = (pressed: PivotSort) =>
    tableApi.setSort(uniqueName, pressed === sort ? 'unsorted' : pressed);
  useImperativeHandle(ref, () => {
    const focus = () => focusFirstFocusableItemInContainer(form.current);
    return { setInitialFocus: focus, focusContent: focus };
  });
  return (
    <ActionsList
      {...popover}
      renderHead={(close) => (
        <div ref={form} className="c-header-filter">
          <FilterForm
            tableApi={tableApi}
            uniqueName={uniqueName}
            close={close}
            isPopup={popover.isPopupView}
          />
        </div>
      )}
    >
      {(['asc', 'desc'] as const).map((direction) => (
        <SortButton
          key={direction}
          direction={direction}
          isSelected={direction === sort}
          onClick={() => setSort(direction)}
        />
      ))}
    </ActionsList>
  );
}

interface SortButtonProps {
  direction: keyof typeof SORTS;
  isSelected: boolean;
  onClick: () => void;
}

const SortButton = ({ direction, isSelected, onClick }: SortButtonProps) => (
  <StyledButton noPresetStyles buttonClasses={isSelected ? 'selected' : ''} onClick={onClick}>
    <Icon icon={SORTS[direction].icon} />
    {localize(SORTS[direction].label)}
  </StyledButton>
);

interface FilterFormProps {
  tableApi: TableApi;
  uniqueName: string;
  close: () => void;
  /** Whether the filter is shown in a popup, which has its own close button. */
  isPopup?: boolean;
}

/** The form for a field's filter. The table changes only when the user applies the filter. */
function FilterForm({ tableApi, uniqueName, close, isPopup }: FilterFormProps) {
  const [{ header, state: opened }] = useState(() => readHeaderFilter(tableApi, uniqueName));
  const [state, setState] = useState(opened);
  const change = (changes: Partial<HeaderFilterState>) =>
    setState((old) => ({ ...old, ...changes, isChanged: true }));
  const { kind, metrics } = state;
  const found = useMemo(() => listFoundMembers(state), [state]);
  const canApply = kind !== 'labels' || found.some(({ value }) => state.selected.has(value));
  const metric = findMetricOption(header.metricOptions, metrics.measure);

  const apply = () => {
    if (!canApply) return;
    if (state.isChanged) tableApi.setFilter(uniqueName, toPivotFilter(state));
    close();
  };
  const clear = () =>
    change({
      kind: 'labels',
      search: '',
      selected: new Set(state.options.map(({ value }) => value)),
    });

  return (
    <FormControl className="c-header-filter__form" onSubmit={apply}>
      <ContextBaseInputFullWidth>
        <SelectUnified
          label={localize('insights_explorer.filter.filterBy')}
          options={getFilterKindOptions(header.kinds)}
          value={kind}
          onChange={(next) => change({ kind: next as FilterKind })}
        />
        {kind === 'labels' && <Members state={state} found={found} change={change} />}
        {kind === 'values' && (
          <ConditionInputContainer
            settings={state.values}
            conditions={CONDITIONS_BY_DATA_TYPE[header.dataType ?? ''] ?? []}
            dataType={header.dataType}
            onInputChange={(values) => change({ values })}
          />
        )}
        {kind === 'metrics' && (
          <>
            <SelectUnified
              ariaLabel={localize('reports.metrics')}
              options={header.metricOptions}
              value={metric?.value}
              onChange={(value) => {
                const chosen = header.metricOptions.find((option) => option.value === value);
                const begun = buildNewMetricCondition(metrics.condition);
                change({ metrics: { ...begun, measure: chosen?.measure } });
              }}
            />
            <ConditionInputContainer
              settings={metrics}
              conditions={METRIC_CONDITIONS}
              dataType={metric?.dataType}
              formatSettings={metric?.formatSettings}
              aggregation={metrics.measure?.aggregation}
              onInputChange={(next) => change({ metrics: changeMetricCondition(metrics, next) })}
            />
          </>
        )}
      </ContextBaseInputFullWidth>
      <div className="c-filter-actions">
        <StyledButton label={localize('core.clearFilter')} onClick={clear} />
        {!isPopup && <StyledButton label={localize('actions.cancel')} onClick={close} />}
        <StyledButton primary label={localize('core.apply')} disabled={!canApply} onClick={apply} />
      </div>
    </FormControl>
  );
}

interface MembersProps {
  state: HeaderFilterState;
  found: ReturnType<typeof listFoundMembers>;
  change: (changes: Partial<HeaderFilterState>) => void;
}

function Members({ state: { search, selected }, found, change }: MembersProps) {
  const selectedCount = found.filter(({ value }) => selected.has(value)).length;
  const select = (values: readonly string[], isSelected: boolean) =>
    change({ selected: selectMembers(selected, values, isSelected) });
  return (
    <>
      <RealTimeSearchInput
        value={search}
        placeholder={localize('core.search')}
        modifiers="m-no-max-width"
        onChange={(text) => change({ search: text })}
      />
      {found.length ? (
        <div className="c-header-filter__members">
          <SelectAllCheckbox
            selectedCount={selectedCount}
            itemsCount={found.length}
            onSelectAll={(isSelected) =>
              select(
                found.map(({ value }) => value),
                isSelected,
              )
            }
          />
          <MembersList
            key={search}
            options={found}
            selected={selected}
            ariaLabel={localize('insights_explorer.filter.labelsFilter')}
            onToggle={(value) => select([value], !selected.has(value))}
          />
        </div>
      ) : (
        <NoData message={localize('insights_explorer.filter.noMembers')} />
      )}
    </>
  );
}
