import { localize } from '@tovu/i18n';
import { joinClassNames } from '../../core/react/classNames';
import { Device } from '../../core/shell/Device';
import { KEY_CODES } from '../../core/UiConstants';
import { CompactOn } from '../density/Density';
import { readTypedNumber } from '../formControls/masks/NumericMask';
import { NumInput, type NumInputProps } from '../formControls/numbers/NumInput';
import './PageInput.css';
import './texts';

export interface PageInputProps
  extends Omit<NumInputProps, 'value' | 'onChange' | 'negative' | 'fraction'> {
  page: number | null;
  onChange: (page: number | null) => void;
  /** Called with the number in the field, or with the last page if the number is too large. */
  onEnterPress?: (page: number | null) => void;
  /** Whether a button applies the typed page number. If not, the phone app applies each change at once. */
  isFormControl?: boolean;
}

/** A field for the number of a page. */
export function PageInput({
  page,
  min = 1,
  max = Number.POSITIVE_INFINITY,
  onChange,
  onEnterPress,
  isFormControl = false,
  modifiers,
  ...props
}: PageInputProps) {
  // The phone app's keypad has no Enter key, so each change counts as entered.
  const isEnteredByChange = Device.hybrid && !isFormControl;
  return (
    <CompactOn>
      <NumInput
        ariaLabel={props.label ? undefined : localize('core.pageNumber')}
        {...props}
        modifiers={joinClassNames('pagination', modifiers)}
        value={page}
        min={min}
        max={max}
        // Allows numbers out of range while typing: refusing a digit would leave the number of another page.
        isRangeHeldLate
        negative={false}
        fraction={0}
        onChange={(next) => {
          onChange(next);
          if (isEnteredByChange) onEnterPress?.(next);
        }}
        onKeyDown={(event) => {
          if (event.keyCode !== KEY_CODES.ENTER || !onEnterPress) return;
          // Skips an Enter key that has closed the phone's keypad, which has already entered the number.
          if (isEnteredByChange && event.isDefaultPrevented()) return;
          // Keeps the Enter key from submitting a form around the pager.
          event.preventDefault();
          const typed = readTypedNumber(event.currentTarget.value);
          onEnterPress(typed && Math.min(typed, max));
        }}
      />
    </CompactOn>
  );
}
