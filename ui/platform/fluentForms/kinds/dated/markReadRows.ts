import type { FieldNode } from '../../../forms/pageModel';
import './datedKinds.css';

/** The class name for read-only rows, which have no buttons. */
export const markReadRows = ({ _display }: FieldNode) =>
  _display?.isEditable ? undefined : 'm-read-rows';
