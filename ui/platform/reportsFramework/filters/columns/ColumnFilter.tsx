/*
 * Shows one column's filter as a draft, with buttons to clear, cancel and apply it. Each edit goes
 * through `setColumnFilter` and lands in both the `newest` ref and the `filter` state: the state
 * is for rendering, the ref is what the next edit and `apply` read. Applying first waits for
 * values that are still being typed, then either shows the errors and stays open, or hands the
 * draft to `onApply` and closes. Cancelling only closes, so the draft is lost.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { classNames } from '../../../core/dom/domUtils';
import { getFilterEditState } from '../../model/filters/reportFilterUtils';
import { reportToggles } from '../../model/reportToggles';
import { ColumnFilterLabelValue } from './ColumnFilterLabelValue';
import {
  type ColumnFilterChange,
  clearFilterValue,
  type FilteredField,
  setColumnFilter,
} from './columnFilterEdits';
import type { ColumnFilterProps } from './columnFilterProps';
import type { PanelColumnFilter } from './panelFilters';
import '../texts';
import '../../../components/buttonRows/filterActions.css';
import './columnFilters.css';

const TRACKING_IDS = {
  CLEAR_FILTER: '3131db95-5ef0-4e71-960e-7b731dfba724',
  CANCEL: '2ee63caa-3d00-4dc4-9035-8b503c85cf30',
  APPLY: '32e967a1-f683-4dbc-af6a-a535312421e5',
};

/** The filter in a column's menu. Changes have no effect until the user applies them. */
export function ColumnFilter({
  column,
  filter: given,
  filtersAppliedChecker,
  onApply,
  close,
}: ColumnFilterProps) {
  const { name, data_type, server_data_type, parentName, index } = column;
  const [filter, setFilter] = useState(given);
  /** The latest filter, for functions that first wait for typed values: `filter` may be outdated by then. */
  const newest = useRef(given);
  // Stays false until an attempt to apply fails. From then on errors show as soon as they arise.
  const [isErrorShown, setIsErrorShown] = useState(false);
  const { filterValue, appliedOperator } = getFilterEditState(filter, column);
  const hasNewLook = reportToggles.hasFrozenFormats();
  const hasNewMenus = reportToggles.hasPinnedDrops();

  const change = (field: FilteredField, filterConfig: ColumnFilterChange) => {
    // `setColumnFilter` works on a map of filters by column name, so the single filter is wrapped
    // here and taken out again below. The ref is read instead of the state because a second edit
    // may arrive before the next render and must build on the first.
    const filtersConverted = newest.current ? { [name]: newest.current } : {};
    const params = { filterConfig, filtersConverted };
    const edit = { field, params, columns: [column] };
    newest.current = setColumnFilter(edit)[name];
    setFilter(newest.current);
  };
  const finish = (changed?: PanelColumnFilter) => {
    // There is nothing to apply if the column had no filter and the user hasn't edited one.
    if (changed) onApply(changed);
    close();
  };
  const apply = async () => {
    // During this wait, a value that is still held back reaches `newest` through `change`. Without
    // it, text typed just before applying could be missed.
    await filtersAppliedChecker.waitUntilAllFiltersApplied();
    if (newest.current?.rawValuesErrors?.length) setIsErrorShown(true);
    else finish(newest.current);
  };
  // Starts from the filter that was given, not from the draft, and takes effect at once. If the
  // column had no filter, this only closes the menu.
  const clear = () => finish(given && clearFilterValue({ filter: given, column }));

  const clearButton = {
    trackingId: `${TRACKING_IDS.CLEAR_FILTER}_${name}`,
    onClick: clear,
  };
  return (
    <div
      className={classNames('c-popover-filter', {
        'm-reports-modernization-102-disabled': !hasNewLook,
        'm-reports-modernization-105-disabled': !hasNewMenus,
      })}
    >
      <ColumnFilterLabelValue
        dataType={data_type}
        serverDataType={server_data_type}
        name={name}
        parentName={parentName}
        index={index}
        filterValue={filterValue}
        filtersAppliedChecker={filtersAppliedChecker}
        label={localize(hasNewMenus ? 'reports.columnFilter' : 'reports.columnFilterCapitalized')}
        labelId={`${name}_columnFilterLabel`}
        selectId={`${name}_columnFilterSelect`}
        inputAriaLabelledBy={`${name}_columnFilterLabel ${name}_columnFilterSelect`}
        selectedOperator={appliedOperator}
        allSupportedOperators={column.filter?.operators}
        onChange={change}
        onOperatorChange={change}
        onEnterPress={apply}
        isFocused
        isOnFocusChangeDisabled
        isErrorHiddenFromOuterScope={!isErrorShown}
      />
      <div className="c-filter-actions">
        <StyledButton
          {...clearButton}
          label={localize('core.clearFilter')}
          noPresetStyles={!hasNewLook}
          buttonClasses="btn-ctrl"
        />
        <StyledButton
          label={localize('actions.cancel')}
          trackingId={`${TRACKING_IDS.CANCEL}_${name}`}
          onClick={close}
        />
        <StyledButton
          label={localize('core.apply')}
          primary
          trackingId={`${TRACKING_IDS.APPLY}_${name}`}
          onClick={apply}
        />
      </div>
    </div>
  );
}
