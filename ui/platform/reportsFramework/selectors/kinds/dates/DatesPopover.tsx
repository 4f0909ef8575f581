import { type ReactNode, type Ref, use, useImperativeHandle, useRef } from 'react';
import { Popover } from '../../../../components/popovers/Popover';
import type { PopoverContentHandle } from '../../../../components/popovers/panel/popoverContent';
import { focusFirstFocusableItemInContainer } from '../../../../core/dom/focusableItems';
import { PORTAL_IDS } from '../../../../core/UiConstants';
import { OneLineContext } from '../../OneLineContext';
import './dates.css';

interface DatesPopoverProps {
  /** The name of the report's parameter. */
  label?: string;
  /** The days that the fields result in. Without a text, they are still loading. */
  dates?: string;
  errors?: readonly string[];
  onClose?: () => void;
  children: ReactNode;
}

/** Fields that need more than a line. In a report's header, a button with their dates opens them. */
export function DatesPopover({ label, dates, errors, onClose, children }: DatesPopoverProps) {
  if (!use(OneLineContext)) return children;
  if (!dates) return <div className="c-selector-editor__place" aria-busy="true" />;
  return (
    <Popover
      label={dates}
      iconClasses="icon-field-dpd"
      buttonClasses="c-dates-button"
      isAlignedWithButton
      isScrollLargeContent
      // The fields stay open while the user is in a window that they have opened, and while rows change.
      rootToIgnoreOutsideClick={document.getElementById(PORTAL_IDS.POPUP_PORTAL)}
      isOpenWhileOthersScroll
      onClose={onClose}
    >
      <DateFields label={label} errors={errors}>
        {children}
      </DateFields>
    </Popover>
  );
}

interface DateFieldsProps extends Pick<DatesPopoverProps, 'label' | 'errors' | 'children'> {
  ref?: Ref<PopoverContentHandle>;
}

function DateFields({ label, errors = [], children, ref }: DateFieldsProps) {
  const fields = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({
    setInitialFocus: () => focusFirstFocusableItemInContainer(fields.current),
  }));
  return (
    <div
      ref={fields}
      className="report-filter-date c-dates-popover"
      role="dialog"
      aria-label={label}
    >
      {children}
      {errors.map((error) => (
        <p key={error} className="c-selector-editor__message">
          {error}
        </p>
      ))}
    </div>
  );
}
