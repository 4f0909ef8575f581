/*
 * Renders the message field with its buttons and connects the hooks behind it: one keeps the
 * written text, one the dictated text, one the pasted pictures. The field shows written and
 * dictated text joined together. Enter and the Send button go through `send`, which first ends a
 * running dictation; a dictation that sends by itself comes in through `onSend`. Both ways end in
 * `sendNow`, which picks the callback, and then lets dictation and pictures start afresh for the
 * next message.
 */
import { localize } from '@tovu/i18n';
import { ThemeProvider } from '@tovu/runtime';
import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Device } from '../../core/shell/Device';
import { IconButton } from '../buttons/IconButton';
import { AutoSizer } from '../display/AutoSizer';
import { AttachButton } from './AttachButton';
import { AttachedFiles } from './AttachedFiles';
import { ChatInputMessages } from './ChatInputMessages';
import {
  CHAT_INPUT_NAVIX_THEME,
  CHAT_INPUT_TRACKING_IDS,
  type ChatInputProps,
  DEFAULT_ATTACHMENT_PROPS,
  DEFAULT_SPEECH_PROPS,
} from './chatInputConstants';
import { autoGrowTextArea } from './chatInputUtils';
import { SpeechButton } from './SpeechButton';
import { useChatInputMessage } from './useChatInputMessage';
import { useDictation } from './useDictation';
import { usePastedPictures } from './usePastedPictures';
import './ChatInput.css';
import './texts';

/**
 * The input for a message, which can be typed or dictated, with files. Validating, uploading and sending them
 * is left to the callbacks.
 */
export function ChatInput({
  theme = 'neutral',
  placeholder,
  label,
  isDisabled = false,
  isSendDisabled = isDisabled,
  isFullPageModeOn = false,
  attachmentProps = DEFAULT_ATTACHMENT_PROPS,
  speechProps = DEFAULT_SPEECH_PROPS,
  onMessageSend,
  fileErrors = [],
  selectedFiles = [],
  onDeleteFile,
  draft,
  onDraftChange,
  textareaRef,
}: ChatInputProps) {
  // The caller's `textareaRef` and the code here need the same element, so the field gets a single
  // setter for both.
  const [area, setArea] = useSharedRef(textareaRef);
  const [isFocused, setIsFocused] = useState(false);
  const [isMultiline, setIsMultiline] = useState(false);
  // True while `send` waits for a dictation to end. A ref, because a second Enter or `onSend` may
  // read it before the next render.
  const isEnding = useRef(false);
  const { autoSend } = speechProps;
  // The clean text needs both settings: with "on-pause", `useCleanMessage` has no effect.
  const message = useChatInputMessage({
    persistence: {
      useCleanMessage: autoSend?.type === 'on-intent' && autoSend.useCleanMessage === true,
    },
    elementRef: area,
    draft,
    onChange: onDraftChange,
  });

  // Hands over the text, or the files if the text is blank. When sending is disabled it returns
  // before anything is cleared, so the user keeps the message.
  const sendNow = useEvent(() => {
    if (isSendDisabled) return;
    // Asks for the current message instead of using `text` from the render, because the last
    // dictated words may have arrived while `send` was waiting.
    const text = message.getCurrentMessage().trim();
    if (text) {
      message.updateMessage('');
      onMessageSend?.(text);
    } else if (selectedFiles.length && attachmentProps.onChange) {
      attachmentProps.onChange(selectedFiles);
    } else {
      // Nothing was sent, so dictation and pictures must not be forgotten below.
      return;
    }
    // Without this, late results of the dictation could fill the emptied field again, and a
    // picture of the sent message couldn't be pasted into the next one. Both names are declared
    // further down, which works because `sendNow` runs after the render has finished.
    dictation.forget();
    forgetPictures();
  });
  const dictation = useDictation({
    autoSend,
    message,
    onSend() {
      // If Enter has ended the dictation, `send` sends the message itself.
      if (!isEnding.current) sendNow();
    },
  });
  const { isListening } = dictation;
  // Ends a running dictation before sending, so that its last words are part of the message. Enter
  // pressed again during the wait does nothing. This relies on `dictation.finish` settling without
  // a rejection; otherwise `isEnding` would stay set and block later calls.
  const send = async () => {
    if (isEnding.current) return;
    if (isListening) {
      isEnding.current = true;
      await dictation.finish();
      isEnding.current = false;
    }
    sendNow();
  };

  const { isVisible: hasAttachments = false, isDisabled: isAttachingOff } = attachmentProps;
  // Also decides whether pasted pictures are accepted. While the user dictates, the attach button
  // stays visible but is disabled.
  const canAttach = hasAttachments && !isAttachingOff && !isDisabled && !isListening;
  const { handlePaste, forgetPictures } = usePastedPictures({
    isAvailable: canAttach,
    onFileChange: attachmentProps.onFileChange,
  });

  // The dictated part is kept apart from the written one. What depends on the visible text, such
  // as the height and the Send button, has to use this sum.
  const text = message.message + message.transcription;
  // Fits the height to the text. It runs before painting when the text changes, and through
  // `AutoSizer` when the width changes, since lines then wrap differently.
  const grow = useEvent(() => {
    if (area.current) autoGrowTextArea(area.current, setIsMultiline);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height depends on the text.
  useLayoutEffect(grow, [text, grow]);

  const handleKey = (event: KeyboardEvent) => {
    // Enter also confirms text in an input method editor. Safari reveals that by the key code only.
    const isComposing = event.nativeEvent.isComposing || event.keyCode === 229;
    if (event.key !== 'Enter' || event.shiftKey || isComposing) return;
    // Otherwise the browser would add a line break to the text, and elements around the input
    // would react to Enter as well.
    event.preventDefault();
    event.stopPropagation();
    send();
  };
  /** Focuses the text after a button has disappeared, unless that would open an on-screen keyboard. */
  const returnFocus = () => {
    if (!Device.touch) area.current?.focus();
  };

  // Blanks count as text here, unlike for the Send button: a single blank shows the label but no
  // button.
  const isActive = isFocused || text !== '';
  const hasFiles = selectedFiles.length > 0;
  return (
    <ThemeProvider>
      <div className="c-chat-input">
        <ChatInputMessages fileErrors={fileErrors} speechError={dictation.error} />
        <div
          className={classNames('c-chat-input__container', {
            'm-is-multiline': isMultiline,
            'm-navix-theme': theme === CHAT_INPUT_NAVIX_THEME,
            'm-speech-to-text': isListening,
            'm-has-attachment': hasFiles,
            'm-disabled': isDisabled,
          })}
        >
          <div className="c-chat-input__field">
            <AutoSizer isHeightDisabled onResize={grow} />
            <span
              id="chat-input-label"
              className={classNames('c-chat-input__label', isActive && 'm-visible')}
              aria-hidden="true"
            >
              {label}
            </span>
            <span
              className={classNames('c-chat-input__placeholder', {
                'm-focused': isActive,
                'm-fileupload-icon-available': hasAttachments,
                'm-has-attachment': hasFiles,
              })}
              aria-hidden="true"
            >
              {placeholder}
            </span>
            <textarea
              ref={setArea}
              className={classNames('c-chat-input__textarea', isListening && 'm-speech-to-text')}
              name="agent-chat-input"
              rows={1}
              autoComplete="off"
              aria-label={label ?? placeholder}
              value={text}
              // Read-only instead of disabled: a disabled field would lose the focus, and ignore Enter.
              readOnly={isListening || isDisabled}
              onChange={({ target }) => {
                // The field's value already contains the dictated part, so that part must go
                // before the value is stored as written text. With "Who" written, " is" dictated
                // and "!" typed, the field would otherwise show "Who is! is".
                dictation.forget();
                message.updateMessage(target.value);
              }}
              onFocus={() => setIsFocused(true)}
              onBlur={() => setIsFocused(false)}
              onKeyDown={handleKey}
              onPaste={handlePaste}
            />
          </div>
          <div
            className={classNames('c-chat-input__attachment-icon', {
              'm-is-multiline': isMultiline,
              'm-has-attachment': hasFiles,
            })}
          >
            <AttachedFiles
              files={selectedFiles}
              isFullPageModeOn={isFullPageModeOn}
              onDeleteFile={onDeleteFile}
              returnFocus={returnFocus}
            />
            <div
              className={classNames(
                'c-chat-input__button-container',
                isMultiline && 'm-buttons-multiline',
              )}
            >
              {speechProps.isVisible && dictation.isEnabled && dictation.isAvailable && (
                <SpeechButton
                  speechProps={speechProps}
                  isListening={isListening}
                  isDisabled={isDisabled}
                  startListening={dictation.startListening}
                  stopListening={dictation.stopListening}
                />
              )}
              {hasAttachments && (
                <AttachButton attachmentProps={attachmentProps} isDisabled={!canAttach} />
              )}
              {(text.trim() || hasFiles) && (
                <IconButton
                  iconName="icon-send"
                  modifiers={theme === CHAT_INPUT_NAVIX_THEME ? 'm-monochrome' : 'm-blue'}
                  buttonClasses="c-chat-input__send"
                  title={localize('core.icons.send')}
                  ariaLabel={localize('core.icons.send')}
                  isDisabled={isSendDisabled}
                  trackingId={CHAT_INPUT_TRACKING_IDS.ICON_SEND}
                  // Keeps the focus in the text, so that the keyboard of a phone stays open.
                  onMouseDown={(event) => event.preventDefault()}
                  onClick={() => {
                    // Not awaited: with a dictation running, the message goes later than the focus
                    // returns.
                    send();
                    returnFocus();
                  }}
                />
              )}
            </div>
          </div>
        </div>
      </div>
    </ThemeProvider>
  );
}
