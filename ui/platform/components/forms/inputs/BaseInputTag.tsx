/*
 * Renders the input, text area or select itself, along with a copy of its value as plain text for
 * bases other than the text area. The base is settled first, because it decides the tag, the
 * handlers and the text that is shown. A read-only select turns into a text input at that point,
 * and the later steps use this settled base instead of the one in the props. The copy is hidden
 * from screen readers, which read the element.
 */
import type {
  ChangeEventHandler,
  ClipboardEventHandler,
  CSSProperties,
  DragEventHandler,
  FocusEventHandler,
  FormEventHandler,
  InputHTMLAttributes,
  KeyboardEventHandler,
  MouseEventHandler,
  ReactNode,
  Ref,
} from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { buildDataTestKey } from '../../../core/react/componentUtils';
import type { InputTextAlign } from '../../LibraryConstants';
import { BASES, type Base, TAG_CONFIG } from './baseInputConstants';

export type FieldElement = HTMLInputElement | HTMLTextAreaElement | HTMLSelectElement;

/** They get the element's own events. */
export interface FieldHandlers {
  onChange?: ChangeEventHandler<FieldElement>;
  onKeyDown?: KeyboardEventHandler<FieldElement>;
  onClick?: MouseEventHandler<FieldElement>;
  onFocus?: FocusEventHandler<FieldElement>;
  onBlur?: FocusEventHandler<FieldElement>;
  onCut?: ClipboardEventHandler<FieldElement>;
  onCopy?: ClipboardEventHandler<FieldElement>;
  onDragStart?: DragEventHandler<FieldElement>;
  onDragEnd?: DragEventHandler<FieldElement>;
  onDrop?: DragEventHandler<FieldElement>;
  /** A select doesn't call the ones below. */
  onKeyPress?: KeyboardEventHandler<FieldElement>;
  onInput?: FormEventHandler<FieldElement>;
  onPaste?: ClipboardEventHandler<FieldElement>;
}

/**
 * Extra attributes for the element. Some are overruled by the props of `BaseInputTag`, such as
 * `name`, `disabled` and `placeholder`.
 */
export type FieldAttributes = Omit<InputHTMLAttributes<HTMLInputElement>, 'readOnly'> & {
  /** Present in any form, it makes a text input read-only. */
  readOnly?: boolean | string;
  /**
   * Lets `data-` attributes through the type check, whatever follows the prefix.
   */
  [data: `data-${string}`]: string | number | boolean | undefined;
};

export interface BaseInputTagProps extends FieldHandlers {
  base: Base;
  id?: string;
  name?: string;
  value?: string | number | null;
  /** What a select shows for its value. */
  valueText?: string | number | null;
  placeHolder?: string;
  inputAttrs?: FieldAttributes;
  styles?: CSSProperties;
  textAlign?: InputTextAlign;
  isReadOnly?: boolean;
  isDisabled?: boolean;
  isRequired?: boolean;
  isInvalid?: boolean;
  ariaLabel?: string;
  ariaLabelledby?: string;
  ariaDescribedby?: string;
  elementRef?: Ref<FieldElement>;
  children?: ReactNode;
}

/** The element that is typed into or chosen from, and beside it the text that it shows. */
export function BaseInputTag({ base, name, children, ...props }: BaseInputTagProps) {
  // `inputAttrs` is spread onto the element and also read below for its `value`, `readOnly` and
  // `aria-labelledby`.
  const { value, inputAttrs, placeHolder, textAlign } = props;
  // A select can't be read-only; its value is shown as text then.
  const shownBase = props.isReadOnly && base === BASES.SELECT ? BASES.INPUT_TEXT : base;
  // Must get `shownBase`: with `base`, a read-only select would still be drawn as a select.
  const { tag, attributes } = getTagConfig(shownBase);
  // All three take what is given here; the compiler is told of one.
  const Tag = tag as 'input';
  // Presence counts, not the value, so even `readOnly: false` fixes a text input. For other bases
  // `inputAttrs.readOnly` has no effect, as `readOnly` is set again after the spread.
  const isFixed = shownBase === BASES.INPUT_TEXT && inputAttrs?.readOnly !== undefined;

  // The order of attributes on the tag matters, as later ones win: `inputAttrs` can change those
  // of the base, and the handlers and named props come after both. A null value becomes '' to keep
  // the element controlled and empty, since React treats null and undefined as no value. Empty
  // ARIA texts become undefined, which leaves the attribute out.
  return (
    <span
      className={classNames(
        'c-form-control__area',
        (textAlign === 'right' || textAlign === 'center') && `m-text-align-${textAlign}`,
      )}
      style={props.styles}
      aria-hidden={false}
      data-test={buildDataTestKey(name, 'form-control__area')}
    >
      {shownBase !== BASES.TEXT_AREA && (
        <span
          className="c-form-control__value"
          aria-hidden
          data-test={buildDataTestKey(name, 'form-control__value')}
        >
          {getShownText(shownBase, props)}
        </span>
      )}
      <Tag
        className="c-form-control__tag"
        id={props.id}
        {...attributes}
        {...inputAttrs}
        {...pickHandlers(shownBase, props)}
        ref={props.elementRef as Ref<HTMLInputElement>}
        name={name}
        value={value === null ? '' : (value ?? inputAttrs?.value)}
        disabled={props.isDisabled}
        readOnly={props.isReadOnly || isFixed}
        placeholder={placeHolder}
        aria-required={props.isRequired}
        aria-invalid={props.isInvalid}
        aria-labelledby={inputAttrs?.['aria-labelledby'] ?? (props.ariaLabelledby || undefined)}
        aria-describedby={props.ariaDescribedby || undefined}
        aria-label={props.ariaLabel || undefined}
        data-test={buildDataTestKey(name, 'form-control__tag')}
      >
        {shownBase === BASES.SELECT ? children : undefined}
      </Tag>
    </span>
  );
}
BaseInputTag.displayName = 'Tag';

/**
 * Looks at own keys alone, so that an inherited name such as "toString" is refused like any
 * unknown base and doesn't return a function as the config.
 */
function getTagConfig(base: Base) {
  if (!Object.hasOwn(TAG_CONFIG, base)) throw new Error('BaseInput: unknown input base');
  return TAG_CONFIG[base];
}

/**
 * Null, undefined and '' give the placeholder, but 0 is a value and is shown. A select shows
 * `valueText`, because its value may differ from what its option says; a read-only one comes here
 * as a text input and shows `value`.
 */
function getShownText(base: Base, { value, valueText, placeHolder }: Partial<BaseInputTagProps>) {
  const text = base === BASES.SELECT ? valueText : value;
  if (text === null || text === undefined || text === '') return placeHolder;
  // A password stays out of the page's text.
  return base === BASES.INPUT_PASSWORD ? '•'.repeat(String(text).length) : text;
}

/**
 * Picks the handlers by name, so that no other prop reaches the element. Those left undefined are
 * still in the result, and so they override handlers of the same name in `inputAttrs`. A read-only
 * select is drawn as a text input and therefore gets the last three as well.
 */
function pickHandlers(base: Base, props: FieldHandlers): FieldHandlers {
  const { onChange, onKeyDown, onClick, onFocus, onBlur, onCut, onCopy } = props;
  const { onDragStart, onDragEnd, onDrop, onKeyPress, onInput, onPaste } = props;
  return {
    ...{ onChange, onKeyDown, onClick, onFocus, onBlur, onCut, onCopy },
    ...{ onDragStart, onDragEnd, onDrop },
    ...(base !== BASES.SELECT && { onKeyPress, onInput, onPaste }),
  };
}
