/*
 * Lets the user write a message and choose files, in one of two forms picked by `hasNewPanelLook`.
 * Both report each change of the text through `onDraftChange`, a finished message through
 * `onSubmit` and chosen files through `handleFileUpload`. Sending and storing are left to the
 * parent, which gets files apart from the text.
 */
import { localize } from '@tovu/i18n';
import { type RefObject, useRef, useState } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { ChatInput } from '../../../../components/chat/ChatInput';
import { TextAreaUnified } from '../../../../components/formControls/inputs/TextAreaUnified';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { ACCEPTED_ATTACHMENTS } from './chatConstants';
import './ChatInputSection.css';
import './texts';

interface ChatInputSectionProps {
  /** The initial text of the field for a new message. */
  draft: string;
  onDraftChange: (text: string) => void;
  onSubmit: (text: string) => void;
  handleFileUpload: (files: readonly File[]) => void;
  isDisabled: boolean;
  /**
   * Used for the label of the old form only; if empty, a general label takes its place.
   */
  agentName: string;
  fieldRef?: RefObject<HTMLTextAreaElement | null>;
}

/** The field in which the user writes messages to the support. */
export const ChatInputSection = (props: ChatInputSectionProps) =>
  hasNewPanelLook() ? <Composer {...props} /> : <OldComposer {...props} />;

const Composer = ({
  draft,
  onDraftChange,
  onSubmit,
  handleFileUpload,
  isDisabled,
  fieldRef,
}: ChatInputSectionProps) => (
  <div className="c-chat-input-section">
    <ChatInput
      textareaRef={fieldRef}
      label={localize('settings.supportChat.typeYourMessage')}
      placeholder={localize('settings.supportChat.typeYourMessage')}
      isDisabled={isDisabled}
      draft={draft}
      onDraftChange={onDraftChange}
      onMessageSend={onSubmit}
      attachmentProps={{
        isVisible: true,
        isAllowMultipleFilesUpload: true,
        fileType: ACCEPTED_ATTACHMENTS,
        onFileChange: handleFileUpload,
      }}
    />
  </div>
);

function OldComposer({
  draft,
  onDraftChange,
  onSubmit,
  handleFileUpload,
  isDisabled,
  agentName,
  fieldRef,
}: ChatInputSectionProps) {
  // `draft` counts only when the form is mounted. Later changes of the prop don't reach the field,
  // which keeps its own text from then on.
  const [text, setText] = useState(draft);
  const chooser = useRef<HTMLInputElement>(null);
  // Changes to the text go through here, so that the field and the parent's draft stay equal.
  const change = (newText: string) => {
    setText(newText);
    onDraftChange(newText);
  };
  const label = agentName
    ? localize('settings.supportChat.chatInputLabel', { agentName })
    : localize('core.agentChat.textAreaLabel');
  return (
    <div className="c-chat-input-section m-quenta-direzir-visual-refresh-disabled">
      <TextAreaUnified
        inputRef={fieldRef}
        name="chat-input"
        label={label}
        ariaLabel={label}
        value={text}
        isDisabled={isDisabled}
        onChange={change}
      />
      <div className="c-chat-input-section__buttons">
        <input
          ref={chooser}
          id="file-upload"
          type="file"
          title="File Input"
          data-test="file-upload-input"
          hidden
          multiple
          accept={ACCEPTED_ATTACHMENTS}
          onChange={({ target }) => {
            // The files are copied to an array first, because resetting the input's value below
            // also empties its own list.
            handleFileUpload([...(target.files ?? [])]);
            // Allows the user to select the same file again.
            target.value = '';
          }}
        />
        <IconButton
          iconName="icon-clip"
          title={localize('core.uploadFile')}
          ariaLabel={localize('core.uploadFile')}
          isDisabled={isDisabled}
          onClick={() => chooser.current?.click()}
        />
        <StyledButton
          primary
          label={localize('core.send')}
          disabled={isDisabled}
          trackingId="ca86708f-b7b3-421a-998a-05738d13b8d7"
          onClick={() => {
            // Spaces around the text are dropped: "  Hi " is sent as "Hi", and a text of spaces
            // alone isn't sent.
            if (text.trim()) onSubmit(text.trim());
            // Empties the field in both cases, and the parent's draft with it, so that a sent text
            // doesn't come back as a draft.
            change('');
          }}
        />
      </div>
    </div>
  );
}
