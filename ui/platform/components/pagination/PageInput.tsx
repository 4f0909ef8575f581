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
  /** Gets what stands in the field; for a number that is too large, the last page. */
  onEnterPress?: (page: number | null) => void;
  /** One field of several: the phone app doesn't take each of its values as entered. */
  isFormControl?: boolean;
}

/** The number of a page. */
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
  // The keypad there has no Enter.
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
        // If a digit were refused, the number would lead to another page.
        isRangeHeldLate
        negative={false}
        fraction={0}
        onChange={(next) => {
          onChange(next);
          if (isEnteredByChange) onEnterPress?.(next);
        }}
        onKeyDown={(event) => {
          if (event.keyCode !== KEY_CODES.ENTER || !onEnterPress) return;
          // This key has closed the keypad, and so entered the number already.
          if (isEnteredByChange && event.isDefaultPrevented()) return;
          // It is no answer to a form around the pager.
          event.preventDefault();
          const typed = readTypedNumber(event.currentTarget.value);
          onEnterPress(typed && Math.min(typed, max));
        }}
      />
    </CompactOn>
  );
}
