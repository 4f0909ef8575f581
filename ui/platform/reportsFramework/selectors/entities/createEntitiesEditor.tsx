import { localize } from '@tovu/i18n';
import type { SelectorProps } from '../SelectorProps';
import {
  BROWSE_OPTION_VALUE,
  EntitiesListSelector,
  type EntitiesSource,
  type EntitiesTable,
  type EntitiesTexts,
} from './EntitiesListSelector';
import '../texts';

interface EntitiesEditor {
  /** The parameter that stores the selected records' ids. A change removes all other parameters. */
  parameter: string;
  /** `getTexts` and `getTable` are called while rendering, so that they can look up texts. */
  getTexts: (options: Record<string, unknown>) => EntitiesTexts & { allEntities: string };
  getTable: () => EntitiesTable;
  loadRows: (options: Record<string, unknown>) => Promise<readonly object[]>;
  /** Further features of the popup in which records are selected, such as a filter or warnings. */
  getWindow?: (
    options: Record<string, unknown>,
  ) => Omit<EntitiesSource, 'langConfig' | 'tableConfig' | 'getDataFn'>;
  /** Whether another selector can disable this field. Most fields stay enabled. */
  isLockable?: boolean;
}

/** Creates an editor that selects any number of records. Mostly, no selection stands for all records. */
export function createEntitiesEditor(name: string, kind: EntitiesEditor) {
  const { parameter, getTexts, getTable, loadRows, getWindow, isLockable } = kind;

  function EntitiesSelector({ label, options, parameters, isDisabled, onChange }: SelectorProps) {
    const texts = getTexts(options);
    return (
      <EntitiesListSelector
        label={label}
        entities={parameters[parameter]}
        entityName={parameter}
        langConfig={texts}
        defaultOptions={[
          { label: localize('core.browse'), value: BROWSE_OPTION_VALUE },
          { label: texts.allEntities, value: '' },
        ]}
        tableConfig={getTable()}
        getDataFn={() => loadRows(options)}
        {...getWindow?.(options)}
        isDisabled={isDisabled && isLockable}
        onChange={onChange}
      />
    );
  }
  EntitiesSelector.displayName = name;
  return EntitiesSelector;
}
