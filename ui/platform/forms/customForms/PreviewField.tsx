import { type CSSProperties, memo, type ReactNode } from 'react';
import { Tooltip } from '../../components/popovers/tooltips/Tooltip';
import { classNames } from '../../core/dom/domUtils';
import { endForComponents } from '../../core/react/endForComponents';
import { CellFactory } from './CellFactory';
import { CUSTOM_FORM_FIELD_TYPE, type CustomFormField, type PageSize } from './customFormTypes';
import { getFieldFontStyle, isFieldTooltipShown } from './fieldStyles';
import './PreviewField.css';

const { CHECKBOX, LABEL, RADIO_BUTTON, TEXT } = CUSTOM_FORM_FIELD_TYPE;

/** The size of checkboxes and radio buttons in px, whatever the size of the field. */
const MARK_SIZES: Record<string, number> = { [CHECKBOX]: 16, [RADIO_BUTTON]: 18 };

interface PreviewFieldProps {
  field: CustomFormField;
  isHighlighted?: boolean;
  getRef?: (element: HTMLElement | null) => void;
  isMobileOnlyContainer?: boolean;
  /** Whether the whole preview of the form is disabled. */
  isDisabled?: boolean;
  isTappable?: boolean;
}

/** Renders a field with its value at its position on the page. Zooming doesn't render it again. */
export const PreviewField = memo(function PreviewField({
  field,
  isHighlighted = false,
  getRef,
  isTappable,
  ...container
}: PreviewFieldProps) {
  const { id, type, renderType, label, label_size, position, size } = field;
  // Employees who fill in a form can't click the texts that are part of the form.
  const isPrinted = type === LABEL && !field._access?.formItemEditable;
  const isButton = isTappable && !field.disabled && !isPrinted;
  const mark = type === renderType ? MARK_SIZES[type] : undefined;
  const box = mark ? { width: mark, height: mark } : size;
  const room = label ? { width: 0, height: 0, ...label_size } : undefined;
  const common = {
    className: classNames('c-preview-field', isHighlighted && 'm-highlighted'),
    'data-field-id': id,
    ref: getRef,
    style: {
      left: position.x,
      top: position.y,
      width: size.width + (room?.width ?? 0),
      height: Math.max(size.height, room?.height ?? 0),
    },
  };
  const content = (
    <>
      {room ? <Label field={field} size={room} /> : isButton && <HiddenName field={field} />}
      <span className="c-preview-field__cell">
        <PreviewFieldValue field={field} isButton={isButton} {...box} {...container} />
      </span>
    </>
  );
  return isButton ? (
    <button {...common} type="button">
      {content}
    </button>
  ) : (
    <div {...common}>{content}</div>
  );
});
PreviewField.displayName = 'PreviewField';

/** If the page already contains the label, only screen readers see it, but it still takes up space. */
function Label({ field, size }: { field: CustomFormField; size: PageSize }) {
  const { label, hide_label_on_form } = field;
  return (
    <span className="c-preview-field__cell">
      <span className="c-preview-field__label" style={{ ...size }}>
        <span
          className={hide_label_on_form ? 'u-visually-hidden' : undefined}
          style={getFieldFontStyle(field, 'label')}
        >
          {label}
        </span>
      </span>
    </span>
  );
}

const HiddenName = ({ field: { tooltip, name } }: { field: CustomFormField }) => (
  <span className="u-visually-hidden">{tooltip || name}</span>
);

interface PreviewFieldValueProps extends PageSize {
  field: CustomFormField;
  isButton?: boolean;
  isMobileOnlyContainer?: boolean;
  isDisabled?: boolean;
}

export function PreviewFieldValue({
  field,
  isButton = false,
  width,
  height,
  isMobileOnlyContainer,
  isDisabled,
}: PreviewFieldValueProps) {
  const hasTooltip = isFieldTooltipShown(field, isMobileOnlyContainer, isDisabled);
  const style: CSSProperties = {
    width,
    height,
    maxWidth: width,
    whiteSpace: field.type === TEXT ? 'initial' : 'nowrap',
    ...getFieldFontStyle(field, 'field'),
  };
  const value: ReactNode = (
    // biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: only stops clicks from bubbling.
    <span
      className={classNames(
        'c-preview-field__value',
        field.type?.toLowerCase(),
        hasTooltip && 'm-with-tooltip',
      )}
      style={style}
      // A click activates the button, and doesn't open the tooltip.
      onClick={isButton ? endForComponents : undefined}
      aria-description={hasTooltip ? field.tooltip : undefined}
    >
      <CellFactory field={field} />
    </span>
  );
  if (!hasTooltip) return value;
  return (
    <Tooltip text={field.tooltip} isTabbable={!isButton} isLongPress={isButton}>
      {value}
    </Tooltip>
  );
}
