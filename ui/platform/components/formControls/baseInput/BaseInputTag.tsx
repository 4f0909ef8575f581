/*
 * Renders the native element of a field inside a span, preceded by an `aria-hidden` copy of the
 * shown text, except for a text area, which gets no copy. The kind in `base` drives both parts:
 * `getTagConfig` turns it into a tag with preset attributes, and `getShownText` picks the text of
 * the copy. No state is kept here, so the value and the handlers come from the props on each
 * render.
 */
import type { CSSProperties, Ref } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { buildDataTestKey } from '../../../core/react/componentUtils';
import type { InputTextAlign } from '../../LibraryConstants';
import type { FieldElement, FieldElementProps } from './BaseInputProps';
import { BASES, type Base, TAG_CONFIG } from './baseInputConstants';

interface BaseInputTagProps extends FieldElementProps {
  styles?: CSSProperties;
  textAlign?: InputTextAlign;
  isInvalid?: boolean;
  /**
   * Receives the native element itself, not the span around it.
   */
  elementRef?: Ref<FieldElement>;
}

/** The input, select or text area of a field, with a copy of its text that sets the width. */
export function BaseInputTag({ base, name, children, ...props }: BaseInputTagProps) {
  const { value, inputAttrs, placeHolder, textAlign } = props;
  const { tag, attributes } = getTagConfig(base);
  // `tag` can also be a select or text area, with the same props, but the types need one element.
  const Tag = tag as 'input';
  // The element's `readOnly` is written after the spread of `inputAttrs` and replaces one given
  // there, so for a text input this flag carries it over.
  const isFixed = base === BASES.INPUT_TEXT && inputAttrs?.readOnly !== undefined;

  // The order of the element's props matters. `attributes` comes first, so `inputAttrs` can
  // replace a preset such as `type`, and even `id`. What follows the spread wins over
  // `inputAttrs`, also when it is undefined. A null value becomes '' because React would treat
  // null as uncontrolled and leave the old text standing; only an undefined value falls back to
  // `inputAttrs.value`.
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
      {base !== BASES.TEXT_AREA && (
        <span
          className="c-form-control__value"
          aria-hidden
          data-test={buildDataTestKey(name, 'form-control__value')}
        >
          {getShownText(base, props)}
        </span>
      )}
      <Tag
        className="c-form-control__tag"
        id={props.id}
        {...attributes}
        {...inputAttrs}
        onChange={props.onChange}
        onKeyDown={props.onKeyDown}
        onClick={props.onClick}
        onFocus={props.onFocus}
        onBlur={props.onBlur}
        onCut={props.onCut}
        onCopy={props.onCopy}
        onDragStart={props.onDragStart}
        onDragEnd={props.onDragEnd}
        onDrop={props.onDrop}
        {...(base !== BASES.SELECT && {
          onKeyPress: props.onKeyPress,
          onInput: props.onInput,
          onPaste: props.onPaste,
        })}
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
        {base === BASES.SELECT ? children : undefined}
      </Tag>
    </span>
  );
}
BaseInputTag.displayName = 'Tag';

function getTagConfig(base: Base) {
  // Checks own keys only, so that an inherited name such as 'toString' fails here and not later as
  // a strange tag.
  if (!Object.hasOwn(TAG_CONFIG, base)) throw new Error('BaseInput: unknown input base');
  return TAG_CONFIG[base];
}

function getShownText(base: Base, { value, valueText, placeHolder }: Partial<BaseInputTagProps>) {
  const text = base === BASES.SELECT ? valueText : value;
  // Only these three count as empty, so the number 0 is shown as text and not replaced by the
  // placeholder. For a password, 1234 gives four dots, as `String` makes the length work for
  // numbers too.
  if (text === null || text === undefined || text === '') return placeHolder;
  // Returns dots for a password, so that the password isn't part of the page's text.
  return base === BASES.INPUT_PASSWORD ? '•'.repeat(String(text).length) : text;
}
