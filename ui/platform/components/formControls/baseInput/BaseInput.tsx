/*
 * Renders a complete form field from one set of props: label, box with icons around the input,
 * select or text area, and the messages below. Errors and warnings are read first, because the
 * classes, the icons, the footer and the accessibility attributes all depend on them. One id ties
 * the parts together, and one shared ref to the element serves focusing, the status icons and the
 * handle given to parents.
 */
import {
  type MouseEvent,
  type ReactNode,
  type Ref,
  useId,
  useImperativeHandle,
  useRef,
} from 'react';
import { joinClassNames } from '../../../core/react/classNames';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { Icon } from '../../icons/Icon';
import { getLabelText } from '../control/getLabelText';
import { BaseInputIconItem } from './BaseInputIconItem';
import { BaseInputLabel } from './BaseInputLabel';
import type { BaseInputProps, FieldElement } from './BaseInputProps';
import { BaseInputTag } from './BaseInputTag';
import { BASES, getShownBase } from './baseInputConstants';
import { useIsDisplayLabel } from './baseInputContexts';
import { baseInputStatics } from './baseInputStatics';
import { ClearIcon } from './ClearIcon';
import { pickFieldStyles, pickLabelStyles } from './customStyles';
import { readErrors, readWarnings } from './fieldStatus';
import { useIconItems, useStatusIconItems } from './iconItems';
import { useFieldClassNames } from './useFieldClassNames';
import { holdFooters, useSteadyFooter } from './useSteadyFooter';
import './BaseInput.css';

/**
 * What a parent gets through `ref`. Both methods look the element up when called and return null
 * while it isn't mounted, so call them when needed instead of keeping their results.
 */
export interface BaseInputHandle {
  /** The box around the field, beside which lists and calendars open. */
  getInputWrapper(): HTMLElement | null;
  getInput(): FieldElement | null;
}

function InputView({ ref, ...props }: BaseInputProps & { ref?: Ref<BaseInputHandle> }) {
  const { name, labelProps = {}, customProps = {}, customStyles, iconsConfig } = props;
  const { isReadOnly, isDisabled, underneathText } = props;
  const ownId = useId();
  // With `||`, an empty id falls back to the generated one as well. The label's `htmlFor`, the
  // field and the footer all build on it: the id "pay" gives the footer "pay-messages".
  const id = props.id || ownId;
  const wrapper = useRef<HTMLSpanElement>(null);
  const [input, setInput] = useSharedRef(props.onSetInputRef);
  useImperativeHandle(ref, () => ({
    getInputWrapper: () => wrapper.current,
    getInput: () => input.current,
  }));

  const errors = readErrors(props.errorsConfig);
  const warnings = readWarnings(props.warningsConfig);
  // The flags follow the icon's part of the status, not the lines below the field, so an error
  // shown only in the icon's tooltip still marks the field as invalid.
  const isError = Boolean(errors.ofIcon);
  const isWarning = Boolean(warnings.ofIcon);
  // A read-only select is shown as a text input. Everything below that depends on the kind of
  // element uses `shownBase` and not `props.base`, or such a field would still get the select's
  // arrow.
  const shownBase = getShownBase(props.base, isReadOnly);
  const classes = useFieldClassNames(props, { shownBase, isError, isWarning });
  const footerId = `${id}-messages`;
  const hasFooter = Boolean(underneathText || errors.lines.length || warnings.lines.length);
  // `aria-describedby` below tests the footer returned here and not `hasFooter`, so that it refers
  // to what is really rendered.
  const footer = useSteadyFooter(
    hasFooter && (
      <BaseInputMessages
        id={footerId}
        errors={errors.lines}
        warnings={warnings.lines}
        underneathText={underneathText}
      />
    ),
  );

  const leftIcons = useIconItems(iconsConfig?.left?.icons, { name, isReadOnly, isLeft: true });
  const rightIcons = useStatusIconItems(
    iconsConfig?.right?.icons,
    { errors: errors.ofIcon, warnings: warnings.ofIcon, inputRef: input },
    { name, isReadOnly },
  );
  const isLabelShown = useIsDisplayLabel(labelProps.label, labelProps.isDisplayLabel);
  // The last choice for the `aria-label`, after the two explicit ones. It stays empty while the
  // label is visible, since `htmlFor` then names the field.
  const hiddenLabel = isLabelShown ? '' : getLabelText(labelProps.label);
  // The width belongs to the box, which also holds the icons; the other styles go to the element
  // in it. The background color goes to both, so that the area behind the icons matches.
  const { width, ...areaStyles } = pickFieldStyles(customStyles?.field);

  /** A click on the box beside the input focuses the input. */
  const focusInput = (event: MouseEvent) => {
    // Clicks on an icon or on the input bubble up here with another target. Without this check,
    // pressing an icon's button would move the focus to the input.
    if (event.target === event.currentTarget) input.current?.focus();
  };

  return (
    <span className={classes.root} data-component={props.componentName} onBlurCapture={holdFooters}>
      {isLabelShown && (
        <BaseInputLabel
          {...labelProps}
          inputId={id}
          isRequired={props.isRequired}
          trackingId={props.labelTrackingId}
          styles={pickLabelStyles(customStyles?.label)}
        />
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: a click beside the input focuses it. */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the input in it handles the keys. */}
      <span
        ref={wrapper}
        className={classes.field}
        style={{ width, backgroundColor: areaStyles.backgroundColor }}
        onClick={focusInput}
      >
        {leftIcons}
        <BaseInputTag
          {...props}
          base={shownBase}
          id={id}
          styles={areaStyles}
          textAlign={customProps.textAlign}
          isInvalid={isError}
          ariaLabel={props.ariaLabel || labelProps.ariaLabel || hiddenLabel}
          ariaDescribedby={joinClassNames(props.ariaDescribedby, footer ? footerId : '')}
          elementRef={setInput}
        />
        {rightIcons}
        {shownBase === BASES.SELECT && (
          <BaseInputIconItem type="SIMPLE_ICON" name={name}>
            <Icon icon="icon-field-dpd" />
          </BaseInputIconItem>
        )}
        {shownBase === BASES.TEXT_AREA && customProps.isClearable && props.value && !isReadOnly && (
          <BaseInputIconItem type="BUTTON" name={name}>
            <ClearIcon
              isDisabled={isDisabled}
              trackingId={props.clearButtonTrackingId}
              onClick={customProps.onClear}
            />
          </BaseInputIconItem>
        )}
      </span>
      {footer}
    </span>
  );
}
// `Object.assign` below returns this same function with the statics added, so the name holds for
// `BaseInput` too.
InputView.displayName = 'BaseInput';

/** Renders the field of every input in the library: label, box with icons, and messages below. */
export const BaseInput = Object.assign(InputView, { BASES }, baseInputStatics);

interface BaseInputMessagesProps {
  id: string;
  errors: readonly ReactNode[];
  warnings: readonly ReactNode[];
  underneathText?: ReactNode;
}

/**
 * The text below a field. Errors and warnings replace the hint, so that the layout doesn't move. A hint that
 * becomes an error stays the same element, since one of its buttons may have the focus.
 */
function BaseInputMessages({ id, errors, warnings, underneathText }: BaseInputMessagesProps) {
  // Errors come before warnings, and all of them are shown: two errors and a warning make three
  // lines.
  const messages = [
    ...errors.map((text) => ({ text, modifier: 'm-error' })),
    ...warnings.map((text) => ({ text, modifier: 'm-warning' })),
  ];
  // The hint becomes a list of one, so it has the key 0, like the first message. That shared key
  // is what lets React keep the element when one replaces the other; keys that differed by kind
  // would remount it.
  const lines = messages.length ? messages : [{ text: underneathText, modifier: '' }];
  return (
    <span className="c-form-control__footer" id={id}>
      {lines.map(({ text, modifier }, index) => (
        <span key={index} className={joinClassNames('c-form-control__underneath-text', modifier)}>
          {text}
        </span>
      ))}
    </span>
  );
}
