import { ObservableValue } from '../../core/collections/ObservableValue';
import type { TableFieldDescription } from '../contract/TableApi';

interface ExploreState {
  /** All that the table offers since its last drawing. */
  readonly allMeasures: readonly TableFieldDescription[];
}

/** For those who are far from the table, such as the cards of charts. */
export const ExploreStore = new ObservableValue<ExploreState>({ allMeasures: [] });
