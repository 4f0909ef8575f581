import { localize } from '@tovu/i18n';
import { IconButton } from '../../components/buttons/IconButton';
import type { PivotFieldMapping } from '../contract/fieldMapping';
import type { TableApi } from '../contract/TableApi';
import type { PivotFieldFilter } from '../contract/tableRecords';
import { isRealFilter } from '../rules/exploreFilterUtils';
import { getFilterDataType } from '../rules/filterConditions';
import './PivotFilters.css';
import './texts';

/** Where filters are read and changed: the table, or one chart. */
export type PivotFilterService = Pick<
  TableApi,
  'getFilter' | 'getMembers' | 'getMeasures' | 'getDataModel'
> & {
  /** Returns a promise, where it takes time. */
  setFilters(filters: readonly { uniqueName: string; filter: PivotFieldFilter }[]): unknown;
};

export interface FilteredField {
  uniqueName: string;
  caption?: string;
  /** Only by a metric of its members, as a chart's own rows and columns are. */
  filterType?: 'metrics';
}

/** What the panel of filters needs to open. */
export interface FilterPanelRequest {
  isReadOnly?: boolean;
  /** All fields of the bar, whichever was pressed. */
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
  /** Only fields with a filter have a button. */
  isHideEmptyFilterPill?: boolean;
  onOpenPanel: (request: FilterPanelRequest) => void;
}

/** The fields by which a table or chart is filtered, and the way to their filters. */
export function PivotFilters({
  reportFilters,
  filterService,
  metaFields,
  isReadOnly,
  isAddFilterButtonEnabled,
  isHideEmptyFilterPill,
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
  const shown = isHideEmptyFilterPill ? reportFilters.filter(isFiltered) : reportFilters;
  return (
    <div className="c-pivot-filters">
      {shown.map((field) => {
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
          iconName="icon-settings"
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
