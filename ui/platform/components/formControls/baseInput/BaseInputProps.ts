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

/** They get the element's own events. */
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
  /** A select doesn't call the ones below. */
  onKeyPress?: KeyboardEventHandler<FieldElement>;
  onInput?: FormEventHandler<FieldElement>;
  onPaste?: ClipboardEventHandler<FieldElement>;
}

type FieldAttributes = Omit<InputHTMLAttributes<HTMLInputElement>, 'readOnly'> & {
  /** Present in any form, it makes a text input read-only. */
  readOnly?: boolean | string;
  [data: `data-${string}`]: string | number | boolean | undefined;
};

/** What the element in a field is drawn from. */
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
  /** The name of the input that draws itself with this one. */
  componentName: string;
  labelProps?: LabelProps;
  widthSettings?: InputWidth;
  inputStyle?: InputStyle;
  customStyles?: CustomStyles;
  customProps?: {
    backgroundColor?: TextAreaColor;
    hasAttention?: boolean;
    /** The area fills what it stands in. */
    isFullArea?: boolean;
    /** A text area has its clear button from here; other inputs bring their own. */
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
