import type { ComboFieldProps } from '../ComboBoxInner';
import type { ComboOption } from '../comboBoxUtils';

/** Props by which a lookup's field requests a search, and receives the results. */
export interface ComboBoxSearchContract
  extends Pick<ComboFieldProps, 'labelFieldName' | 'valueFieldName' | 'renderOption'> {
  /**
   * The results of the latest search, as a new list for each response. The field shows the first four, so a
   * fifth one indicates that there are more.
   */
  options?: readonly ComboOption[];
  /** The total number of results of the latest search, of which the field shows only the first ones. */
  totalOptions?: number;
  /** The option of the selected value, if it is known. The field also searches `options` for it. */
  chosenOption?: ComboOption;
  /** Whether the list gets an entry that opens all results, if there are more than it shows. */
  isViewAllButtonVisible?: boolean;
  /** Searches for the text exactly as it was typed. */
  onInputChange: (text: string) => void;
  /** Opens a popup with all options or, if a text is passed, with all results for this text. */
  onOpenLookup?: (text: string) => void;
}
