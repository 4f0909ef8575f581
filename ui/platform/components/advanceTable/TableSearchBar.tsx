/*
 * Turns the chosen column and the entered text into requests of the shared search, and keeps the
 * choice itself, since choosing a column before any text is searched sends no request.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { RealTimeSearchInput } from '../formControls/search/RealTimeSearchInput';
import { SelectUnified } from '../selection/SelectUnified';
import type { ColumnSearch } from './searchedColumn';
import './AdvanceTable.css';
import './texts';

export interface SearchOption {
  label?: string;
  /** The name of the column that is searched. */
  value: string;
}

export interface TableSearchBarProps {
  search: Pick<ColumnSearch, 'request' | 'search'>;
  /** The columns that can be searched. The first one is the default. */
  options: readonly SearchOption[];
  isSelectHidden?: boolean;
  onColumnChange?: (name: string) => void;
}

/** Searches a table by one of its columns. */
export function TableSearchBar({
  search: { request, search },
  options,
  isSelectHidden,
  onColumnChange,
}: TableSearchBarProps) {
  const [chosen, setChosen] = useState(request.column);
  // Falls back to the first option if the chosen column is not on offer, for instance after a
  // response has narrowed the options; without options it is undefined. The choice stays stored
  // and counts again once its column returns.
  const column = options.some(({ value }) => value === chosen) ? chosen : options[0]?.value;
  const choose = (name: string) => {
    setChosen(name);
    onColumnChange?.(name);
    // Tests the text of the request, not what is being typed.
    if (request.q) search({ column: name });
  };
  return (
    <ul className="c-advance-table__search-bar">
      {options.length > 0 && !isSelectHidden && (
        <li>
          <SelectUnified
            value={column}
            options={options}
            ariaLabel={localize('core.searchedColumn')}
            onChange={choose}
          />
        </li>
      )}
      <li>
        <RealTimeSearchInput
          value={request.q}
          placeholder={localize('core.search')}
          modifiers="m-no-max-width"
          onSearch={(q) => search({ q, column })}
        />
      </li>
    </ul>
  );
}
