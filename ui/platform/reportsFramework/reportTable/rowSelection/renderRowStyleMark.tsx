import { isObject } from '../../../runtime/objects/objectUtils';
import '../../../components/table/Table.css';

/** A mark at the row's edge, in the colour that the service sends for the row. */
export function renderRowStyleMark(rowStyle: unknown) {
  const color = isObject(rowStyle) && rowStyle['background-color'];
  if (typeof color !== 'string' || !color) return null;
  return <div className="row-style" style={{ backgroundColor: color }} />;
}
