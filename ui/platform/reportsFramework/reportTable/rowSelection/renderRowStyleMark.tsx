import { isObject } from '../../../runtime/objects/objectUtils';
import '../../../components/table/Table.css';

/** The colour that a row brings along, at its edge. */
export function renderRowStyleMark(rowStyle: unknown) {
  const color = isObject(rowStyle) && rowStyle['background-color'];
  if (typeof color !== 'string' || !color) return null;
  return <div className="row-style" style={{ backgroundColor: color }} />;
}
