import { ObservableValue } from '../../core/collections/ObservableValue';
import type { TableFieldDescription } from '../contract/TableApi';

interface ExploreState {
  /** All fields and metrics that the table offered when it was last rendered. */
  readonly allMeasures: readonly TableFieldDescription[];
}

/** The table's fields for components outside the table, such as the cards of charts. */
export const ExploreStore = new ObservableValue<ExploreState>({ allMeasures: [] });
