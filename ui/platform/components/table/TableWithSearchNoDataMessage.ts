import { WithSearchNoDataMessage } from '../wrappers/WithSearchNoDataMessage';
import { Table } from './Table';

/** A table that says, when it is empty, whether that is because of a search. */
export const TableWithSearchNoDataMessage = WithSearchNoDataMessage()(Table);
