import type { EditedText, TextChange } from './Mask';
import { NumericMask, type NumericMaskSettings } from './NumericMask';

/** A number with any count of decimals, which begins with a digit. */
export class DecimalMask extends NumericMask {
  constructor(settings: Omit<NumericMaskSettings, 'fraction' | 'isFixedFraction'> = {}) {
    super({ ...settings, isFixedFraction: false });
  }

  override edit(change: TextChange): EditedText | null {
    const { text, start, end, inserted } = change;
    if (!inserted) return { text: text.slice(0, start) + text.slice(end), caret: start };
    const edited = super.edit(change);
    return edited && /^-?[.,|]/.test(edited.text) ? null : edited;
  }
}
