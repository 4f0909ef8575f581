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

/** What a factory gets to draw a cell with. */
interface CellSource<Props> {
  props: Partial<Props>;
  /** The field that the cell shows. */
  value: unknown;
  place: CellPlace;
  args: CellRendererArgs;
  /** Reports the record with another value in that field. */
  change: (value: unknown) => void;
}

/** A factory of renderers, each of which makes the cells of a column in the same way. */
export function createFactory<Props extends object>(
  draw: (source: CellSource<Props>) => CellContent,
  defaults?: CellModifications,
) {
  return ({ props, modifications: own }: CellRendererConfig<Props> = {}): CellRenderer => {
    const modifications = { ...defaults, ...own };
    const render = (args: CellRendererArgs) => {
      const { key, dataItem, isDisabled, onChange } = args;
      const value = readField(dataItem, key);
      const change = (next: unknown) => onChange?.({ ...dataItem, [key]: next });
      const place = { key, dataItem, isDisabled };
      return { content: draw({ props: { ...props }, value, place, args, change }), modifications };
    };
    return Object.assign(render, { modifications });
  };
}
