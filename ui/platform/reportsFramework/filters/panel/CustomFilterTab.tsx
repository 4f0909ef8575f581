/*
 * Loads the columns that a report offers and passes them to the advanced filter inside
 * `defaultCondition`, from which the editor of each condition reads them. The filter is shown at
 * once; its conditions receive the columns, or the failure and a way to retry, when the load ends.
 * The filter's value and its switch belong to the parent, which hears of changes through the
 * callbacks.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useMemo } from 'react';
import { AdvancedFilter } from '../../../components/advancedFilter/AdvancedFilter';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import { transformColumns } from '../../model/columns/reportColumnsTransform';
import { AvailableFieldsService } from '../../model/requests/AvailableFieldsService';
import { createDefaultCondition, REPORT_COLUMN_CONDITION } from '../custom/filterableColumns';
import { reportColumnsCondition } from '../custom/reportColumnsCondition';
import type { FiltersPanelProps, SuppliedFilters } from './filtersPanelProps';
import '../texts';

type CustomFilterTabProps = Pick<FiltersPanelProps, 'reportKey' | 'settingsId' | 'parameters'> &
  Pick<
    SuppliedFilters,
    'customFilter' | 'isCustomFilterEnabled' | 'onCustomFilterChange' | 'onCustomFilterToggle'
  >;

/**
 * The key must equal the type that `createDefaultCondition` gives to new conditions, so that they
 * are matched with this descriptor.
 */
const CONDITIONS = { [REPORT_COLUMN_CONDITION]: reportColumnsCondition };

/** The custom filter, with conditions on all columns of the report, even if they aren't visible. */
export function CustomFilterTab({
  reportKey,
  settingsId,
  parameters,
  customFilter,
  isCustomFilterEnabled,
  onCustomFilterChange,
  onCustomFilterToggle,
}: CustomFilterTabProps) {
  // Keeps its identity until the report, the settings or the parameters change, so that `useAsync`
  // isn't handed a new loader in each render.
  const load = useCallback(async () => {
    const { fields } = await AvailableFieldsService.loadAvailableFieldsWithCache(
      ...([reportKey, settingsId, parameters] as const),
    );
    return transformColumns(fields);
  }, [reportKey, settingsId, parameters]);
  const { data: columns, isError: hasFailed, refresh } = useAsync(load);
  const defaultCondition = useMemo(
    () => createDefaultCondition({ columns, hasFailed, onRetry: () => void refresh() }),
    [columns, hasFailed, refresh],
  );
  return (
    <AdvancedFilter
      value={customFilter}
      isToggleVisible
      isEnabled={isCustomFilterEnabled}
      customConditionMap={CONDITIONS}
      defaultCondition={defaultCondition}
      title={localize('reports.customFilter')}
      messageAddFilter={localize('reports.addCustomFilter')}
      messageNoFilters={localize('reports.noCustomFilters')}
      onToggle={onCustomFilterToggle}
      onChange={onCustomFilterChange}
    />
  );
}
