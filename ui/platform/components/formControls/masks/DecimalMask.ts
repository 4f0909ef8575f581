import type { EditedText, TextChange } from './Mask';
import { NumericMask, type NumericMaskSettings } from './NumericMask';

/** A number with any number of decimals. Any part of its text can be deleted. */
export class DecimalMask extends NumericMask {
  constructor(settings: Omit<NumericMaskSettings, 'fraction' | 'isFixedFraction'> = {}) {
    super({ ...settings, isFixedFraction: false });
  }

  override edit(change: TextChange): EditedText | null {
    const { text, start, end, inserted } = change;
    if (inserted) return super.edit(change);
    return { text: text.slice(0, start) + text.slice(end), caret: start };
  }
}
