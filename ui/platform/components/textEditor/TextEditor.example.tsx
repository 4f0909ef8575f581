/*
 * Shows the editor in the states an owner can put it in: with a handle and a character count,
 * empty but required, with links to pages, disabled, and in a popup. `Letter` keeps the text in
 * state for most of them, since `TextEditor` takes its text from `value` and reports changes
 * through `onChange`. The required one is bound to a form instead, which holds its text.
 */
import { useRef, useState } from 'react';
import { Button } from '../buttons/Button';
import { FormControl } from '../formControls/control/FormControl';
import { PopupWrapper } from '../popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../popups/ViewPopupService';
import { SHIFT_LETTER } from './exampleLetters';
import { TextEditor } from './TextEditor';
import { TextEditorControl } from './TextEditorControl';
import type { TextEditorHandle, TextEditorProps } from './TextEditorProps';

/**
 * Only the first `value` is used. Later the state decides, so a parent that passes another one
 * changes nothing.
 */
function Letter({ value, ...props }: TextEditorProps) {
  const [text, setText] = useState(value);
  return <TextEditor {...props} value={text} onChange={setText} />;
}

export function Writing() {
  // Stays null until the editor is loaded, as the placeholder gets no ref. A click on the button
  // does nothing until then.
  const editor = useRef<TextEditorHandle>(null);
  // Undefined until the editor reports a number, and React renders nothing for that.
  const [count, setCount] = useState<number>();
  return (
    <div style={{ display: 'grid', gap: 8, justifyItems: 'start' }}>
      <div style={{ width: '100%' }}>
        <Letter
          ref={editor}
          label="Letter to the early shift"
          isRequired
          value={SHIFT_LETTER}
          imagesParams={{ owner_type: 'LETTER', owner_id: 1 }}
          isCountEnabled
          getCount={setCount}
        />
      </div>
      <p>{count} characters</p>
      <Button
        label="Insert the name"
        onClick={() => editor.current?.insertContent('<b>Ioana Pătrașcu</b>')}
      />
    </div>
  );
}

/**
 * Has no text and shows errors from the start, so the message for a required field is visible at
 * once.
 */
export const Missing = () => (
  <FormControl displayErrors>
    <TextEditorControl label="Message" name="message" isRequired customizeHeight={200} />
  </FormControl>
);

/**
 * Video and speech input are on by default, so they have to be switched off explicitly.
 */
export const LinksToPages = () => (
  <Letter
    label="Help for new colleagues"
    isInternalVelqorLinksEnabled
    isVideoEnabled={false}
    isSpeechToTextSupported={false}
    customizeHeight={200}
    value="<p>Where your hours are counted</p>"
  />
);

export const Disabled = () => (
  <Letter label="Sent on Monday" isDisabled customizeHeight={200} value={SHIFT_LETTER} />
);

const LetterPopup = ({ close }: ShownInPopup) => (
  <PopupWrapper onClose={() => close?.()}>
    <PopupWrapper.Header title="Write to three people" />
    <PopupWrapper.Body>
      <Letter label="Message" value="<p>Please bring your helmet.</p>" />
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <Button primary label="Send" onClick={() => close?.()} />
    </PopupWrapper.Footer>
  </PopupWrapper>
);

/**
 * The element is created without `close`, so the popup's buttons have to call it with `?.`.
 */
export const InPopup = () => (
  <Button
    label="Write"
    onClick={() => ViewPopupService.showPopup({ componentElement: <LetterPopup /> })}
  />
);
