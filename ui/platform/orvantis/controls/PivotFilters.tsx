import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { PivotFieldFilter } from '../contract/tableRecords';
import { isRealFilter } from '../rules/exploreFilterUtils';
import { getFilterDataType } from '../rules/filterConditions';
import './PivotFilters.css';
import './texts';

/** Reads and changes the filters of the pivot explorer's table, or of a single chart. */
export type PivotFilterService = Pick<
  TableApi,
  'getFilter' | 'getMembers' | 'getMeasures' | 'getDataModel'
> & {
  /** Returns a promise if the filters have to be saved first. */
  setFilters(filters: readonly { uniqueName: string; filter: PivotFieldFilter }[]): unknown;
};

export interface FilteredField {
  uniqueName: string;
  caption?: string;
  /** Set for fields in a chart: only a metric can filter them, as in "cost centers with costs > 1000". */
  filterType?: 'metrics';
}

export interface FilterPanelRequest {
  isReadOnly?: boolean;
  /** All fields that can be filtered, whichever of them was clicked. */
  filters: (FilteredField & { dataType?: string })[];
  filtersSettings: Record<string, PivotFieldFilter | undefined>;
  filterService: PivotFilterService;
  metaFields: PivotFieldMapping;
}

interface PivotFiltersProps {
  reportFilters: readonly FilteredField[];
  filterService: PivotFilterService;
  metaFields: PivotFieldMapping;
  isReadOnly?: boolean;
  isAddFilterButtonEnabled?: boolean;
  /** Which fields have a button of their own: all fields, only those with a filter, or none. */
  shownPills?: 'all' | 'filtered' | 'none';
  onOpenPanel: (request: FilterPanelRequest) => void;
}

/** The fields by which a table or chart can be filtered, and buttons that open the filter panel. */
export function PivotFilters({
  reportFilters,
  filterService,
  metaFields,
  isReadOnly,
  isAddFilterButtonEnabled,
  shownPills = 'all',
  onOpenPanel,
}: PivotFiltersProps) {
  const filtersSettings = Object.fromEntries(
    reportFilters.map(({ uniqueName }) => [uniqueName, filterService.getFilter(uniqueName)]),
  );
  const isFiltered = ({ uniqueName }: FilteredField) => isRealFilter(filtersSettings[uniqueName]);
  const open = () =>
    onOpenPanel({
      isReadOnly,
      filters: reportFilters.map((field) => ({
        ...field,
        dataType: getFilterDataType(field.uniqueName, metaFields),
      })),
      filtersSettings,
      filterService,
      metaFields,
    });
  const isShown = { all: () => true, filtered: isFiltered, none: () => false }[shownPills];
  return (
    <div className="c-pivot-filters">
      {reportFilters.filter(isShown).map((field) => {
        const { uniqueName, caption = uniqueName } = field;
        return (
          <IconButton
            key={uniqueName}
            iconName={isFiltered(field) ? 'icon-filter' : undefined}
            rightIcon="icon-settings"
            modifiers="m-monochrome m-border m-small-icon m-no-wrap"
            title={caption}
            ariaLabel={caption}
            trackingId="0d6c40ff-0180-465b-b7e4-a7afe0e6bea3"
            onClick={open}
          >
            <span>{caption}</span>
          </IconButton>
        );
      })}
      {isAddFilterButtonEnabled && (
        <IconButton
          iconName="icon-filter"
          ariaLabel={localize('core.filters')}
          title={localize('core.filters')}
          modifiers="m-monochrome m-small-icon"
          isDisabled={isReadOnly}
          trackingId="5cd71bbf-6002-431f-9c81-7efa84be9b58"
          onClick={open}
        />
      )}
    </div>
  );
}
