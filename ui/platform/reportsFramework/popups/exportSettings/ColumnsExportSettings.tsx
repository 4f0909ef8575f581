import { localize } from '@tovu/i18n';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import type { TableColumn } from '../../../components/table/TableColumn';
import { TableWithSearchNoDataMessage } from '../../../components/table/TableWithSearchNoDataMessage';
import { classNames } from '../../../core/dom/domUtils';
import type { ColumnExportRow } from './exportColumnsUtils';
import { withFiltering } from './withFiltering';
import { withSorting } from './withSorting';
import './ColumnsExportSettings.css';
import './texts';

const ColumnsTable = withFiltering({ filterableColumns: ['label', 'formatLabel'] })(
  withSorting({ sortableColumns: ['label'] })(TableWithSearchNoDataMessage),
);

interface ColumnsExportSettingsProps {
  data: readonly ColumnExportRow[];
  columns: readonly TableColumn[];
  searchQuery: string;
  selectedRows: readonly string[];
  onSearchQueryChange: (text: string) => void;
  onFilteringChange: (names: string[]) => void;
  onRowSelectionChange: (names: string[]) => void;
  className?: string;
}

export const ColumnsExportSettings = ({
  searchQuery,
  onSearchQueryChange,
  onRowSelectionChange,
  className,
  ...table
}: ColumnsExportSettingsProps) => (
  <div className={classNames('c-columns-export', className)}>
    <RealTimeSearchInput
      modifiers="m-no-max-width"
      placeholder={localize('core.search')}
      value={searchQuery}
      debounce={0}
      onChange={onSearchQueryChange}
    />
    <div className="c-columns-export__table">
      <ColumnsTable
        {...table}
        searchQuery={searchQuery}
        rowKey="name"
        isSelectableRows
        isSearched={searchQuery !== ''}
        onRowSelectionChange={(names) => onRowSelectionChange(names.map(String))}
      />
    </div>
  </div>
);
