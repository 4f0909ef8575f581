import { localize } from '@tovu/i18n';
import { capitalize } from '../../../core/text/stringUtils';
import type { TableColumn } from '../../table/TableColumn';

/** Creates columns from their names and the keys of their labels, which are translated when rendered. */
export const createColumns = (
  labels: Readonly<Record<string, string>>,
  others?: Omit<TableColumn, 'name' | 'label'>,
): TableColumn[] =>
  Object.entries(labels).map(([name, key]) => ({
    ...others,
    name,
    get label() {
      return capitalize(localize(key));
    },
  }));
