import { WithSearchNoDataMessage } from '../wrappers/WithSearchNoDataMessage';
import { Table } from './Table';

/** A table whose message for an empty list says whether a search is the reason. */
export const TableWithSearchNoDataMessage = WithSearchNoDataMessage()(Table);
