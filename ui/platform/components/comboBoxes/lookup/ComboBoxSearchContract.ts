import type { ComboFieldProps } from '../ComboBoxInner';
import type { ComboOption } from '../comboBoxUtils';

/** What a lookup's field and its owner agree on. The owner searches, the field shows what was found. */
export interface ComboBoxSearchContract
  extends Pick<ComboFieldProps, 'labelFieldName' | 'valueFieldName' | 'renderOption'> {
  /**
   * What the newest search has found; a new list for each answer. Of these the field shows the first
   * four, so a fifth says that there are more.
   */
  options?: readonly ComboOption[];
  /** How many there are in all. */
  totalOptions?: number;
  /** The record of the value, where the owner has it: the field finds it in `options` as well. */
  chosenOption?: ComboOption;
  /** Whether an entry leads to all that was found, when that is more than the list shows. */
  isViewAllButtonVisible?: boolean;
  /** Searches for what was typed, exactly as it was typed. */
  onInputChange: (text: string) => void;
  /** Browses all there is; the text is what was typed, for who wants to see more of that. */
  onOpenLookup?: (text: string) => void;
}
