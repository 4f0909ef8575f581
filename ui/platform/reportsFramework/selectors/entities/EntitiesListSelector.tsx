import { type ReactNode, useState } from 'react';
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { readIds } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';
import type { SearchedColumn } from './findRows';

export const BROWSE_OPTION_VALUE = 'browse';

export interface EntitiesTable {
  columns: readonly SearchedColumn[];
  /** The name of the field that contains a row's id. */
  rowKey: string;
  /** The names of the columns in which matches are highlighted. */
  highlightColumns: readonly string[];
}

export interface EntitiesTexts {
  allEntities?: string;
  /** The text for a number of selected records, such as "Genders: 2". */
  nEntitiesSelected: (count: number) => string;
  /** The title of the popup in which the user selects records. */
  browseAndSearchEntity: string;
  searchEntity: string;
}

/** The records that can be selected, and how the user finds them. */
export interface EntitiesSource {
  langConfig: EntitiesTexts;
  tableConfig: EntitiesTable;
  /** Called once for each popup, and again when the user retries after an error. */
  getDataFn: () => Promise<readonly object[]>;
  transformEntities?: (rows: readonly object[]) => readonly object[];
  /** The initial value of an additional control that filters the table. `filterFn` applies the value. */
  selectedFilterValue?: unknown;
  renderFilter?: (value: unknown, onChange: (value: unknown) => void) => ReactNode;
  filterFn?: (rows: readonly object[], value: unknown) => readonly object[];
  /** Renders errors above the table. */
  renderErrors?: (rows: readonly object[], selectedEntities: readonly string[]) => ReactNode;
}

interface EntitiesListSelectorProps extends EntitiesSource {
  /** The selected records' ids, joined by ",". If empty, the default of the selector's type applies. */
  entities?: unknown;
  /** The selector's parameter that stores the ids of the selected records. */
  entityName: string;
  defaultOptions: readonly { label: string; value: string }[];
  isDisabled?: boolean;
  /** The accessible name of the field that shows the selected records. */
  label?: string;
  onChange: SelectorProps['onChange'];
}

/** Selects any number of records in a popup with a search. */
export function EntitiesListSelector({
  entities,
  entityName,
  defaultOptions,
  isDisabled,
  label,
  onChange,
  ...source
}: EntitiesListSelectorProps) {
  const [isBrowsing, setIsBrowsing] = useState(false);
  const ids = readIds(entities);
  const value = ids.join(',');
  const chosen = { label: source.langConfig.nEntitiesSelected(ids.length), value };
  // Always calls the latest `onChange`, since the popup stays open while the field renders again.
  const report = useEvent((text: string) => onChange({ [entityName]: text }));

  const browse = async () => {
    setIsBrowsing(true);
    let isOpen = false;
    await openPart(import('./EntitiesListPopup'), ({ EntitiesListPopup }) => {
      isOpen = true;
      ViewPopupService.showPopup({
        baseId: 'entities_list',
        componentElement: <EntitiesListPopup {...source} selectedEntities={ids} onApply={report} />,
        onAfterClose: () => setIsBrowsing(false),
      });
    });
    if (!isOpen) setIsBrowsing(false);
  };
  return (
    <SelectUnified
      ariaLabel={label}
      options={ids.length ? [...defaultOptions, chosen] : defaultOptions}
      value={isBrowsing ? BROWSE_OPTION_VALUE : value}
      isDisabled={isDisabled}
      onChange={(choice) => (choice === BROWSE_OPTION_VALUE ? browse() : report(choice))}
    />
  );
}
