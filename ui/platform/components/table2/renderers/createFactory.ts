import { readField } from '../../table/TableColumn';
import type {
  CellContent,
  CellModifications,
  CellPlace,
  CellRenderer,
  CellRendererArgs,
} from '../cellModel';

export interface CellRendererConfig<Props> {
  props?: Props;
  modifications?: CellModifications;
}

/** The data from which the content of a cell is created. */
interface CellSource<Props> {
  props: Partial<Props>;
  /** The value of the field that the cell shows. */
  value: unknown;
  place: CellPlace;
  args: CellRendererArgs;
  /** Calls `onChange` with a copy of the record in which the cell's field has the new value. */
  change: (value: unknown) => void;
}

/** Returns a function that creates renderers for the cells of a column, each with its own props. */
export function createFactory<Props extends object>(
  renderContent: (source: CellSource<Props>) => CellContent,
  defaults?: CellModifications,
) {
  return ({ props, modifications: own }: CellRendererConfig<Props> = {}): CellRenderer => {
    const modifications = { ...defaults, ...own };
    const render = (args: CellRendererArgs) => {
      const { key, dataItem, isDisabled, onChange } = args;
      const value = readField(dataItem, key);
      const change = (next: unknown) => onChange?.({ ...dataItem, [key]: next });
      const place = { key, dataItem, isDisabled };
      return {
        content: renderContent({ props: { ...props }, value, place, args, change }),
        modifications,
      };
    };
    return Object.assign(render, { modifications });
  };
}
