import {
  type ChangeEvent,
  type ClipboardEvent,
  type FormEvent,
  memo,
  type Ref,
  useEffect,
  useImperativeHandle,
} from 'react';
import { useLazyRef } from '../../../core/react/hooks/commonHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { Device } from '../../../core/shell/Device';
import { BaseInput } from '../baseInput/BaseInput';
import { BASES, TEXT_AREA_COLORS, type TextAreaColor } from '../baseInput/baseInputConstants';
import { baseInputStatics } from '../baseInput/baseInputStatics';
import { type InputProps, toFieldProps } from '../baseInput/inputProps';
import { callOnChange, DEFAULT_INPUT_ATTRIBUTES } from '../control/inputUtils';
import { InputCaret } from './InputCaret';
import { limitText } from './limitText';

export interface TextAreaHandle {
  /** Puts a text in the place of the selection, or at the caret. */
  insertContent(text: string): void;
}

export interface TextAreaProps extends InputProps<string> {
  /** The most characters that the text may hold. */
  maxlength?: number;
  isSpellCheckEnabled?: boolean;
  isClearable?: boolean;
  onTextAreaClear?: () => void;
  backgroundColor?: TextAreaColor;
  hasAttention?: boolean;
  /** Fills what it stands in. */
  isFullArea?: boolean;
  ref?: Ref<TextAreaHandle>;
}

type AreaEvent = FormEvent<HTMLTextAreaElement>;

function DrawnTextArea({ ref, ...props }: TextAreaProps) {
  const { name = '', maxlength = Number.POSITIVE_INFINITY } = props;
  const { backgroundColor, isFullArea = false, isClearable = false, hasAttention } = props;
  const [text, setText] = useFollowedValue(props.value ?? '');
  const caret = useLazyRef(() => new InputCaret());
  useEffect(() => () => caret.current.dispose(), [caret]);
  const [area, setArea] = useSharedRef(props.inputRef);

  const change = (newText: string) => {
    setText(newText);
    callOnChange(newText, { onChange: props.onChange, name });
  };

  /** What the text would be with another one in place of the selection. */
  const replaceSelection = (element: HTMLTextAreaElement, inserted: string) => {
    const { selectionStart: start, selectionEnd: end } = element;
    const result = element.value.slice(0, start) + inserted + element.value.slice(end);
    const allowed = limitText(element.value, result, maxlength);
    return { allowed, isWhole: allowed === result, position: start + inserted.length };
  };
  const write = (element: HTMLTextAreaElement, inserted: string) => {
    const { allowed, position } = replaceSelection(element, inserted);
    if (allowed === element.value) return;
    change(allowed);
    element.value = allowed;
    caret.current.setCaret(element, Math.min(position, allowed.length));
  };

  useImperativeHandle(ref, () => ({
    insertContent(inserted) {
      if (!(area.current instanceof HTMLTextAreaElement)) return;
      write(area.current, inserted);
      area.current.focus();
    },
  }));

  const undoWhatIsTooLong = ({ currentTarget: element }: AreaEvent) => {
    // A stored text may be longer than is allowed now; it can still be made shorter.
    const surplus = element.value.length - text.length;
    if (element.value.length <= maxlength || surplus <= 0) return;
    const position = element.selectionEnd - surplus;
    element.value = text;
    caret.current.setCaret(element, position);
  };

  return (
    <BaseInput
      {...toFieldProps(props)}
      componentName="TextAreaUnified"
      base={BASES.TEXT_AREA}
      name={name}
      value={text}
      inputAttrs={{ ...DEFAULT_INPUT_ATTRIBUTES, spellCheck: props.isSpellCheckEnabled ?? false }}
      customProps={{
        backgroundColor,
        isFullArea,
        isClearable,
        hasAttention,
        onClear() {
          change('');
          props.onTextAreaClear?.();
        },
      }}
      iconsConfig={props.customIconsConfig}
      onSetInputRef={setArea}
      onChange={({ target }: ChangeEvent<HTMLTextAreaElement>) => {
        if (target.value !== text) change(target.value);
      }}
      onInput={(event: AreaEvent) => {
        undoWhatIsTooLong(event);
        props.onInput?.(event);
      }}
      onPaste={(event: ClipboardEvent<HTMLTextAreaElement>) => {
        const { currentTarget: element, clipboardData } = event;
        // An area keeps one sign for the end of a line, where Windows has two.
        const pasted = clipboardData.getData('text').replaceAll('\r\n', '\n');
        // Browsers tell of a paste also where nothing can be changed.
        if (!element.readOnly && !replaceSelection(element, pasted).isWhole) {
          event.preventDefault();
          write(element, pasted);
        }
        props.onPaste?.(event);
      }}
      onClick={(event) => {
        if (Device.ios) event.currentTarget.focus();
        props.onClick?.(event);
      }}
    />
  );
}
DrawnTextArea.displayName = 'TextAreaUnified';

/** Several lines of text, of which it shows its own until the owner gives another. */
export const TextAreaUnified = Object.assign(memo(DrawnTextArea), baseInputStatics, {
  TEXT_AREA_COLORS,
});
