/*
 * Renders the email part of a message and keeps no state of its own. Values come from the current
 * draft in data, and edits go back through onChange with the field's name, so the parent owns the
 * text. The toggles, template picker and attachments get the same shared props by spreading, which
 * keeps them on one draft. Selected tags take another route: they go up through onSelectTags, and
 * the owner of editorRef puts them into the text editor.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps, Ref } from 'react';
import { TextInputControl } from '../../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { EMAIL_POPUP_CONSTANTS } from '../../../../components/messageTags/emailPopupConstants';
import { TagsView } from '../../../../components/messageTags/TagsView';
import { ContextInfoWithTooltip } from '../../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { Toggle2 } from '../../../../components/selection/Toggle2';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import type { TextEditorHandle } from '../../../../components/textEditor/TextEditorProps';
import { AttachmentContainer } from './AttachmentContainer';
import { checkAddresses, readInterviewRecipients, trimAddresses } from './emailAddresses';
import type { MessageEditing } from './MessageEditing';
import { TemplateView } from './TemplateView';
import './texts';

interface EmailViewProps extends MessageEditing {
  /**
   * Belongs to the caller, which uses it to insert tags into the message text. It is only attached
   * to the editor here.
   */
  editorRef: Ref<TextEditorHandle>;
  /**
   * Gets the names of the tags, not their text. Turning them into text is left to the caller.
   */
  onSelectTags: (names: readonly string[]) => void;
  areAttachmentsShown: boolean;
  /**
   * Not read in this component. Like the size limit, it reaches the attachments through the spread
   * of editing, so it must stay in the rest props.
   */
  isUploadDocumentsAllowed: boolean;
  /** The limit for the total size of all attachments, in mebibytes. */
  maxAttachmentSize?: number | null;
}

/** The section for the email, with recipients, subject, text and attachments. */
export function EmailViewContainer({ editorRef, onSelectTags, ...editing }: EmailViewProps) {
  // The rest props hold everything except the editor's ref and the tag callback, because they are
  // spread into the child views as a whole. Taking another prop out of them in the parameter list
  // would withhold it from those views.
  const { popup, data, channels, onChange } = editing;
  const { emailEventId = '', isSendSelected, isManualEmailIds, isEmailTemplate } = popup;
  // With the email channel off, the template picker disappears, while the sender, subject and text
  // stay visible but disabled. Nothing here clears their values.
  const isOff = !channels.email;
  // Undefined means that the message isn't about an interview, and only then is the field left
  // out. An empty result would still show it, because the check below compares with undefined. The
  // field is disabled and has no onChange, so these recipients can't be edited here.
  const recipients = popup.isSendSelectedInterviews
    ? readInterviewRecipients({ template: data, ...popup })
    : undefined;
  const subject = localize('core.subject');
  return (
    <div className="c-email-view">
      <ChannelToggles {...editing} />
      <LayoutColumns layout={1} isForm noPadding>
        {isEmailTemplate && editing.isTemplateShown && !isOff && <TemplateView {...editing} />}
        {recipients !== undefined && (
          <TextInputControl name="to" label={localize('time.to')} disabled value={recipients} />
        )}
        {isSendSelected && (
          <AddressesInput
            name="to_email_address"
            label={localize('time.to')}
            required
            value={data.to_email_address}
            onChange={onChange}
          />
        )}
        {isManualEmailIds && data.manual_email_entries_allowed && (
          <AddressesInput
            name="manual_email_ids"
            label={localize('employee.toManualEmailEntry')}
            placeholder={localize('employee.toManualEmailEntryPlaceholder')}
            required={data.manual_email_entries_required}
            disabled={isOff}
            value={data.manual_email_ids}
            onChange={onChange}
          />
        )}
        <TextInputControl
          name="from_email_address"
          label={localize('core.fromEmail')}
          placeholder={localize('core.enterYourEmail')}
          required
          disabled={isOff}
          maxlength={EMAIL_POPUP_CONSTANTS.FROM_EMAIL_MAX_LENGTH}
          value={data.from_email_address}
          onChange={onChange}
        />
        <TextInputControl
          name="subject"
          label={subject}
          placeholder={subject}
          required
          disabled={isOff}
          maxlength={EMAIL_POPUP_CONSTANTS.SUBJECT_MAX_LENGTH}
          value={data.subject}
          onChange={onChange}
        />
      </LayoutColumns>
      <TextEditor
        ref={editorRef}
        name="message"
        label={localize('core.message')}
        isDisabled={isOff}
        value={data.message}
        onChange={onChange}
      />
      {popup.isTagsEnabled && (
        <TagsView
          emailEventId={emailEventId}
          disabled={isOff}
          onSelectTags={onSelectTags}
          onDownloadTags={editing.onDownloadTags}
        />
      )}
      {editing.areAttachmentsShown && <AttachmentContainer {...editing} />}
    </div>
  );
}

/**
 * The email toggle appears only along with SMS, as without SMS there is no second channel to
 * choose. The header and footer toggles have a rule of their own.
 */
function ChannelToggles({ data, channels, onChannelTurn }: MessageEditing) {
  const hasSms = data.sms_func_available;
  // With SMS available, the header and footer toggles stay visible when email is off, but
  // disabled. Without SMS they need the email channel to be on: email_func_available true, hasSms
  // false and channels.email false gives false, and then nothing is rendered at all.
  const areFramesShown = data.email_func_available && (hasSms || channels.email);
  // Avoids an empty wrapper element when there is no toggle to put into it.
  if (!hasSms && !areFramesShown) return null;
  return (
    <div className="c-email-view__toggle">
      {hasSms && (
        <Toggle2
          label={localize('core.sendEmailCommunication')}
          labelPos="right"
          checked={channels.email}
          onChange={() => onChannelTurn('email')}
        />
      )}
      {areFramesShown &&
        FRAMES.map(({ name, label, info, trackingId }) => (
          <ContextInfoWithTooltip key={name} text={localize(info)} trackingId={trackingId}>
            <Toggle2
              label={localize(label)}
              labelPos="right"
              checked={channels[name]}
              disabled={!channels.email}
              onChange={() => onChannelTurn(name)}
            />
          </ContextInfoWithTooltip>
        ))}
    </div>
  );
}

/** The toggles for the header and the footer that the company adds to its emails. */
const FRAMES = [
  {
    name: 'header',
    label: 'core.enableEmailHeader',
    info: 'core.emailHeaderTooltip',
    trackingId: '43a4ff0d-a6d1-476f-b774-d9148852e8c3',
  },
  {
    name: 'footer',
    label: 'core.enableEmailFooter',
    info: 'core.emailFooterTooltip',
    trackingId: '1a4d1ee7-3a0f-45e3-89eb-d7f1422f5137',
  },
] as const;

/**
 * The picked props keep the types of TextInputControl, so the two can't drift apart. They also go
 * to checkAddresses as a whole, and the name is needed again when trimmed text is reported.
 */
interface AddressesInputProps
  extends Pick<
    ComponentProps<typeof TextInputControl>,
    'name' | 'label' | 'placeholder' | 'required' | 'disabled'
  > {
  /**
   * Null and undefined both count as an empty field.
   */
  value?: string | null;
  /**
   * The name tells the receiver which field changed, since several fields share one handler.
   */
  onChange: (text: string, name?: string) => void;
}

/** Email addresses with commas or semicolons between them. */
const AddressesInput = ({ value, ...props }: AddressesInputProps) => (
  <TextInputControl
    {...props}
    type="email"
    value={value ?? ''}
    maxlength={EMAIL_POPUP_CONSTANTS.EMAIL_ADDRESSES_MAX_LENGTH}
    validate={(text) => checkAddresses(text, props)}
    onBlur={() => {
      // Trimming waits until the user leaves the field. Doing it on each change would alter the
      // text while it is being typed.
      const trimmed = trimAddresses(value ?? '');
      // Reports only a real difference, so leaving a field that needs no trimming isn't taken for
      // an edit. The fallback is repeated because a trimmed string would always differ from a null
      // value.
      if (trimmed !== (value ?? '')) props.onChange(trimmed, props.name);
    }}
  />
);
