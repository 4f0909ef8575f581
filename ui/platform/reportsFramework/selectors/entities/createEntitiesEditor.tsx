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
  /** The parameter that holds the chosen ids; it becomes the only one. */
  parameter: string;
  /** Both are looked up when they are drawn. */
  getTexts: (options: Record<string, unknown>) => EntitiesTexts & { allEntities: string };
  getTable: () => EntitiesTable;
  loadRows: (options: Record<string, unknown>) => Promise<readonly object[]>;
  /** What else the window does: it narrows the rows, or warns. */
  getWindow?: (
    options: Record<string, unknown>,
  ) => Omit<EntitiesSource, 'langConfig' | 'tableConfig' | 'getDataFn'>;
  /** Most stay usable when another parameter locks theirs. */
  isLockable?: boolean;
}

/** The ids of any number of records; none stands for all of them, or what the type says. */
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
