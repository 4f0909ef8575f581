import type {
  ChangeEventHandler,
  ClipboardEventHandler,
  DragEventHandler,
  FocusEventHandler,
  FormEventHandler,
  InputHTMLAttributes,
  KeyboardEventHandler,
  MouseEventHandler,
  ReactNode,
  Ref,
} from 'react';
import type { ModifiersValue } from '../../../core/react/classNames';
import type { InputStyle, InputTextAlign, InputWidth } from '../../LibraryConstants';
import type { LabelProps } from './BaseInputLabel';
import type { Base, TextAreaColor } from './baseInputConstants';
import type { ClearIconProps } from './ClearIcon';
import type { CustomStyles } from './customStyles';
import type { ErrorsConfig, WarningsConfig } from './fieldStatus';
import type { IconsConfig } from './iconBuilders';

export type FieldElement = HTMLInputElement | HTMLTextAreaElement | HTMLSelectElement;

/** Handlers for the events of a field's input, select or text area. */
interface FieldHandlers {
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
  /** Selects don't call `onKeyPress`, `onInput` and `onPaste`. */
  onKeyPress?: KeyboardEventHandler<FieldElement>;
  onInput?: FormEventHandler<FieldElement>;
  onPaste?: ClipboardEventHandler<FieldElement>;
}

type FieldAttributes = Omit<InputHTMLAttributes<HTMLInputElement>, 'readOnly'> & {
  /** Any value except `undefined` makes a text input read-only. */
  readOnly?: boolean | string;
  [data: `data-${string}`]: string | number | boolean | undefined;
};

/** The props for the element in a field: an input, a select or a text area. */
export interface FieldElementProps extends FieldHandlers {
  base: Base;
  id?: string;
  name?: string;
  value?: string | number | null;
  /** What a select shows for its value. */
  valueText?: string | number | null;
  placeHolder?: string;
  inputAttrs?: FieldAttributes;
  isReadOnly?: boolean;
  isDisabled?: boolean;
  isRequired?: boolean;
  ariaLabel?: string;
  ariaLabelledby?: string;
  ariaDescribedby?: string;
  children?: ReactNode;
}

export interface BaseInputProps extends FieldElementProps {
  /** The name of the input component that renders this `BaseInput`. */
  componentName: string;
  labelProps?: LabelProps;
  widthSettings?: InputWidth;
  inputStyle?: InputStyle;
  customStyles?: CustomStyles;
  customProps?: {
    backgroundColor?: TextAreaColor;
    hasAttention?: boolean;
    /** Whether a text area fills its container. */
    isFullArea?: boolean;
    /** Whether a text area has a button that clears it. Other inputs add their own button. */
    isClearable?: boolean;
    onClear?: ClearIconProps['onClick'];
    textAlign?: InputTextAlign;
  };
  iconsConfig?: IconsConfig | null;
  errorsConfig?: ErrorsConfig;
  warningsConfig?: WarningsConfig;
  /** A hint below the field. */
  underneathText?: ReactNode;
  onSetInputRef?: Ref<FieldElement>;
  labelTrackingId?: string;
  clearButtonTrackingId?: string;
  modifiers?: ModifiersValue;
  visualRefreshModifier?: readonly string[];
}
