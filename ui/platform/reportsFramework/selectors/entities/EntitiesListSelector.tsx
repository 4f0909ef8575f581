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
  /** Names the field that holds the id. */
  rowKey: string;
  /** The names of the columns in which a found text is marked. */
  highlightColumns: readonly string[];
}

export interface EntitiesTexts {
  allEntities?: string;
  /** "Genders: 2" */
  nEntitiesSelected: (count: number) => string;
  /** The title of the popup. */
  browseAndSearchEntity: string;
  searchEntity: string;
}

/** What there is to choose from, and how it is found. */
export interface EntitiesSource {
  langConfig: EntitiesTexts;
  tableConfig: EntitiesTable;
  /** Asked once for each popup, and again when somebody wants another try. */
  getDataFn: () => Promise<readonly object[]>;
  transformEntities?: (rows: readonly object[]) => readonly object[];
  /** A control that narrows the table, and what it does. */
  selectedFilterValue?: unknown;
  renderFilter?: (value: unknown, onChange: (value: unknown) => void) => ReactNode;
  filterFn?: (rows: readonly object[], value: unknown) => readonly object[];
  /** Stands above the table. */
  renderErrors?: (rows: readonly object[], selectedEntities: readonly string[]) => ReactNode;
}

interface EntitiesListSelectorProps extends EntitiesSource {
  /** The chosen ids, joined by ","; empty for what the type does by default. */
  entities?: unknown;
  /** The parameter that holds them. */
  entityName: string;
  defaultOptions: readonly { label: string; value: string }[];
  isDisabled?: boolean;
  /** The name of the field, for those who can't see the title above it. */
  label?: string;
  onChange: SelectorProps['onChange'];
}

/** Any number of records, out of a window in which they are found and ticked. */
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
  // The window outlives drawings of the field.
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
