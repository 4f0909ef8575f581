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
  /** The key under which the report's parameter stores the selected ids. `onChange` gets only this key. */
  parameter: string;
  /** `getTexts` and `getTable` are called while rendering, so that they can look up texts. */
  getTexts: (options: Record<string, unknown>) => EntitiesTexts & { allEntities: string };
  getTable: () => EntitiesTable;
  loadRows: (options: Record<string, unknown>) => Promise<readonly object[]>;
  /** Further features of the popup in which records are selected, such as a filter or warnings. */
  getWindow?: (
    options: Record<string, unknown>,
  ) => Omit<EntitiesSource, 'langConfig' | 'tableConfig' | 'getDataFn'>;
  /** Whether another parameter of the report can disable this field. Most fields stay enabled. */
  isLockable?: boolean;
}

/** Creates a report's parameter field that selects any number of records. Mostly, none stands for all. */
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
