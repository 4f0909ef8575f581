/*
 * Renders a text area that holds its own text and enforces a maximum length in code, as the
 * element gets no `maxLength` attribute. Typed text that is too long is undone in `onInput`,
 * before `onChange` compares the element with the state. A paste that fits is left to the browser;
 * one that doesn't is cut and written by `write`, which also serves `insertContent`. Accepted text
 * goes through `change`, which updates the state and reports to the parent.
 */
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
  /** Replaces the selection with a text, or inserts the text at the caret. */
  insertContent(text: string): void;
}

export interface TextAreaProps extends InputProps<string> {
  maxlength?: number;
  isSpellCheckEnabled?: boolean;
  isClearable?: boolean;
  onTextAreaClear?: () => void;
  backgroundColor?: TextAreaColor;
  hasAttention?: boolean;
  /** Whether the text area fills its container. */
  isFullArea?: boolean;
  ref?: Ref<TextAreaHandle>;
}

type AreaEvent = FormEvent<HTMLTextAreaElement>;

function TextAreaView({ ref, ...props }: TextAreaProps) {
  const { name = '', maxlength = Number.POSITIVE_INFINITY } = props;
  const { backgroundColor, isFullArea = false, isClearable = false, hasAttention } = props;
  const [text, setText] = useFollowedValue(props.value ?? '');
  const caret = useLazyRef(() => new InputCaret());
  // Does nothing on mount; the cleanup disposes of the caret helper when the component unmounts.
  useEffect(() => () => caret.current.dispose(), [caret]);
  const [area, setArea] = useSharedRef(props.inputRef);

  const change = (newText: string) => {
    setText(newText);
    callOnChange(newText, { onChange: props.onChange, name });
  };

  /** Calculates the text after replacing the selection, limited to the maximum length. */
  const replaceSelection = (element: HTMLTextAreaElement, inserted: string) => {
    const { selectionStart: start, selectionEnd: end } = element;
    const result = element.value.slice(0, start) + inserted + element.value.slice(end);
    // With "abcdef", the caret at 2, "XYZW" inserted and a limit of 8, the result "abXYZWcdef" is
    // cut to "abXYZWcd", `isWhole` is false and the position is 6.
    const allowed = limitText(element.value, result, maxlength);
    return { allowed, isWhole: allowed === result, position: start + inserted.length };
  };
  const write = (element: HTMLTextAreaElement, inserted: string) => {
    const { allowed, position } = replaceSelection(element, inserted);
    // Nothing is reported when the limit leaves the text as it was, for example when a text
    // already above the limit would grow.
    if (allowed === element.value) return;
    change(allowed);
    // Sets the element's text at once instead of waiting for the next render, because the caret
    // position below refers to the new text.
    element.value = allowed;
    // The cut can end before the inserted text does: "d😀" after "abc" with a limit of 5 leaves
    // "abcd", so position 6 becomes 4.
    caret.current.setCaret(element, Math.min(position, allowed.length));
  };

  // Without a dependency list the handle is renewed on each render, so `insertContent` works with
  // the current limit and `onChange`.
  useImperativeHandle(ref, () => ({
    insertContent(inserted) {
      if (!(area.current instanceof HTMLTextAreaElement)) return;
      write(area.current, inserted);
      area.current.focus();
    },
  }));

  const undoWhatIsTooLong = ({ currentTarget: element }: AreaEvent) => {
    // The number of added characters. A stored text above the limit can be shortened, but not extended.
    const surplus = element.value.length - text.length;
    if (element.value.length <= maxlength || surplus <= 0) return;
    // The caret stands behind the added characters, so going back by their number restores its
    // place: one character typed at 6 moves it to 7, and 7 - 1 is 6.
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
          // The empty text is reported through `onChange` before the parent hears of the clearing.
          change('');
          props.onTextAreaClear?.();
        },
      }}
      iconsConfig={props.customIconsConfig}
      onSetInputRef={setArea}
      onChange={({ target }: ChangeEvent<HTMLTextAreaElement>) => {
        // Text that `undoWhatIsTooLong` has just restored equals the state, so the undone input is
        // not reported.
        if (target.value !== text) change(target.value);
      }}
      onInput={(event: AreaEvent) => {
        undoWhatIsTooLong(event);
        props.onInput?.(event);
      }}
      onPaste={(event: ClipboardEvent<HTMLTextAreaElement>) => {
        const { currentTarget: element, clipboardData } = event;
        // Replaces the line ends of Windows by those of text areas, which have only one character.
        const pasted = clipboardData.getData('text').replaceAll('\r\n', '\n');
        // Skips read-only text areas, for which browsers fire this event, too.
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
TextAreaView.displayName = 'TextAreaUnified';

/** A text area. It shows what the user types until the parent component passes another value. */
export const TextAreaUnified = Object.assign(memo(TextAreaView), baseInputStatics, {
  TEXT_AREA_COLORS,
});
