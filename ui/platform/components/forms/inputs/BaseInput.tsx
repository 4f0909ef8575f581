/*
 * Lays out a form field: an optional label, a box that holds the icons and the element itself, and
 * a footer with errors, warnings and a hint. The props are first turned into statuses, class names
 * and icon items, and the element is then left to `BaseInputTag`, which gets the same props plus
 * what was worked out here. The wrapper and the element are kept in refs, which serve the focus on
 * a press, the status icons and the handle given to owners. Labels and footer are tied to the
 * element by one id, so both depend on it being the same throughout.
 */
import {
  type MouseEvent,
  type ReactNode,
  type Ref,
  useId,
  useImperativeHandle,
  useRef,
} from 'react';
import { joinClassNames, type ModifiersValue } from '../../../core/react/classNames';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Icon } from '../../icons/Icon';
import type { InputStyle, InputTextAlign, InputWidth } from '../../LibraryConstants';
import { getLabelText } from '../control/getLabelText';
import { passElement } from '../control/inputUtils';
import { BaseInputIconItem } from './BaseInputIconItem';
import { BaseInputLabel, type LabelProps } from './BaseInputLabel';
import { BaseInputMessages } from './BaseInputMessages';
import {
  BaseInputTag,
  type FieldAttributes,
  type FieldElement,
  type FieldHandlers,
} from './BaseInputTag';
import { BASES, type Base, type TextAreaColor } from './baseInputConstants';
import { useIsDisplayLabel } from './baseInputContexts';
import { baseInputStatics } from './baseInputStatics';
import { ClearIcon, type ClearIconProps } from './ClearIcon';
import { type CustomStyles, pickFieldStyles, pickLabelStyles } from './customStyles';
import { type ErrorsConfig, readErrors, readWarnings, type WarningsConfig } from './fieldStatus';
import type { IconsConfig } from './iconBuilders';
import { useIconItems, useStatusIconItems } from './iconItems';
import { useFieldClassNames } from './useFieldClassNames';
import './BaseInput.css';

export interface BaseInputProps extends FieldHandlers {
  /** The name of the input that draws itself with this one. */
  componentName: string;
  /**
   * Decides which element is drawn. A base that `TAG_CONFIG` doesn't have makes the rendering
   * throw.
   */
  base: Base;
  name?: string;
  /**
   * Null draws an empty field, while undefined falls back to `inputAttrs.value`.
   */
  value?: string | number | null;
  /** What a select shows for its value. */
  valueText?: string | number | null;
  placeHolder?: string;
  labelProps?: LabelProps;
  widthSettings?: InputWidth;
  inputStyle?: InputStyle;
  inputAttrs?: FieldAttributes;
  customStyles?: CustomStyles;
  customProps?: {
    backgroundColor?: TextAreaColor;
    hasAttention?: boolean;
    /** The area fills what it stands in. */
    isFullArea?: boolean;
    /** A text area has its clear button from here; other inputs bring their own. */
    isClearable?: boolean;
    /**
     * The button just calls this and changes nothing itself, so the owner has to empty `value`.
     */
    onClear?: ClearIconProps['onClick'];
    textAlign?: InputTextAlign;
  };
  iconsConfig?: IconsConfig | null;
  errorsConfig?: ErrorsConfig;
  warningsConfig?: WarningsConfig;
  /** A hint below the field. */
  underneathText?: ReactNode;
  isReadOnly?: boolean;
  isDisabled?: boolean;
  isRequired?: boolean;
  /**
   * Gets the element itself, whereas `ref` gets a `BaseInputHandle`.
   */
  onSetInputRef?: Ref<FieldElement>;
  id?: string;
  /**
   * Wins over `labelProps.ariaLabel`, which in turn wins over the text of a label that isn't
   * drawn.
   */
  ariaLabel?: string;
  ariaLabelledby?: string;
  ariaDescribedby?: string;
  labelTrackingId?: string;
  clearButtonTrackingId?: string;
  modifiers?: ModifiersValue;
  visualRefreshModifier?: readonly string[];
  children?: ReactNode;
}

export interface BaseInputHandle {
  /** The box around the field, beside which lists and calendars open. */
  getInputWrapper(): HTMLElement | null;
  /**
   * Null while no element is mounted.
   */
  getInput(): FieldElement | null;
}

/**
 * `ref` is kept out of `props` since they are spread into `BaseInputTag`, and it stands for the
 * handle, not for the element.
 */
function DrawnInput({ ref, ...props }: BaseInputProps & { ref?: Ref<BaseInputHandle> }) {
  const { base, name, labelProps = {}, customProps = {}, customStyles, iconsConfig } = props;
  const { isReadOnly, isDisabled, underneathText } = props;
  const ownId = useId();
  // An empty `id` also gives way to the generated one, since the label and the footer's id need
  // one that isn't empty.
  const id = props.id || ownId;
  const wrapper = useRef<HTMLSpanElement>(null);
  const input = useRef<FieldElement>(null);
  // One element has two takers: the ref in here, used for focus, icons and the handle, and the
  // owner's `onSetInputRef`.
  const setInput = useEvent((element: FieldElement | null) => {
    input.current = element;
    passElement(props.onSetInputRef, element);
  });
  // The getters read the refs when they are called, so a handle that an owner has kept still gives
  // the current elements.
  useImperativeHandle(ref, () => ({
    getInputWrapper: () => wrapper.current,
    getInput: () => input.current,
  }));

  const errors = readErrors(props.errorsConfig);
  const warnings = readWarnings(props.warningsConfig);
  // The error state follows what the icon gets, not the lines in the footer, and also sets
  // `aria-invalid` on the element.
  const isError = Boolean(errors.ofIcon);
  const classes = useFieldClassNames(props, { isError, isWarning: Boolean(warnings.ofIcon) });
  // Without a footer its id must not be passed on, or `aria-describedby` would point to an element
  // that doesn't exist.
  const hasFooter = Boolean(underneathText || errors.lines.length || warnings.lines.length);
  const footerId = `${id}-messages`;

  const leftIcons = useIconItems(iconsConfig?.left?.icons, { name, isReadOnly, isLeft: true });
  // Errors and warnings get their icons on the right, among the field's own. They also get the ref
  // of the element.
  const rightIcons = useStatusIconItems(
    iconsConfig?.right?.icons,
    { errors: errors.ofIcon, warnings: warnings.ofIcon, inputRef: input },
    { name, isReadOnly },
  );
  const isLabelShown = useIsDisplayLabel(labelProps.label, labelProps.isDisplayLabel);
  // A drawn label names the element through `inputId`. If it is hidden, by its own setting or by
  // the surroundings, its text becomes the `aria-label` so that the field keeps a name.
  const hiddenLabel = isLabelShown ? '' : getLabelText(labelProps.label);
  // The width belongs to the box, so that it includes the icons. The other styles go to the area
  // around the element, and the background colour to both, so that it also lies behind the icons.
  const { width, ...areaStyles } = pickFieldStyles(customStyles?.field);

  /** The box is all field: a press beside the input means the input. */
  const focusInput = (event: MouseEvent) => {
    // Clicks on the icons or the element bubble up to here with another target and are left alone,
    // so a button in the box doesn't move the focus to the input.
    if (event.target === event.currentTarget) input.current?.focus();
  };

  // What follows `{...props}` on `BaseInputTag` replaces props of the same name, so the id and the
  // ARIA texts worked out above must stay after the spread.
  return (
    <span className={classes.root} data-component={props.componentName}>
      {isLabelShown && (
        <BaseInputLabel
          {...labelProps}
          inputId={id}
          isRequired={props.isRequired}
          trackingId={props.labelTrackingId}
          styles={pickLabelStyles(customStyles?.label)}
        />
      )}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: keys go to the input in it. */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the same. */}
      <span
        ref={wrapper}
        className={classes.field}
        style={{ width, backgroundColor: areaStyles.backgroundColor }}
        onClick={focusInput}
      >
        {leftIcons}
        <BaseInputTag
          {...props}
          id={id}
          styles={areaStyles}
          textAlign={customProps.textAlign}
          isInvalid={isError}
          ariaLabel={props.ariaLabel || labelProps.ariaLabel || hiddenLabel}
          ariaDescribedby={joinClassNames(props.ariaDescribedby, hasFooter ? footerId : '')}
          elementRef={setInput}
        />
        {rightIcons}
        {classes.isSelect && (
          <BaseInputIconItem type="SIMPLE_ICON" name={name}>
            <Icon icon="icon-field-dpd" />
          </BaseInputIconItem>
        )}
        {base === BASES.TEXT_AREA && customProps.isClearable && props.value && !isReadOnly && (
          <BaseInputIconItem type="BUTTON" name={name}>
            <ClearIcon
              isDisabled={isDisabled}
              trackingId={props.clearButtonTrackingId}
              onClick={customProps.onClear}
            />
          </BaseInputIconItem>
        )}
      </span>
      {hasFooter && (
        <BaseInputMessages
          id={footerId}
          errors={errors.lines}
          warnings={warnings.lines}
          underneathText={underneathText}
        />
      )}
    </span>
  );
}
DrawnInput.displayName = 'BaseInput';

/** Draws every field of the library: its label, the box with its icons, and the lines below. */
export const BaseInput = Object.assign(DrawnInput, { BASES }, baseInputStatics);
