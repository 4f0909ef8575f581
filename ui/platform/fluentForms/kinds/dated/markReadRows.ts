import type { FieldNode } from '../../../forms/pageModel';
import './datedKinds.css';

/** The class of dated rows that are text to read, without any buttons. */
export const markReadRows = ({ _display }: FieldNode) =>
  _display?.isEditable ? undefined : 'm-read-rows';
