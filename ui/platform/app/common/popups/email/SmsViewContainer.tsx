/*
 * Renders the SMS part of a message from the draft data and handlers that it is given. It keeps no
 * state besides a ref to the text area. Typing goes straight to `onChange`, while tags that are
 * picked from the tag list are first turned into text and then inserted through the ref. Turning
 * SMS off disables the area and the tags, but leaves the text in the draft.
 */
import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import {
  type TextAreaHandle,
  TextAreaUnified,
} from '../../../../components/formControls/inputs/TextAreaUnified';
import { TextInputControl } from '../../../../components/formControls/inputs/TextInputControl';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { TagsView } from '../../../../components/messageTags/TagsView';
import { Toggle2 } from '../../../../components/selection/Toggle2';
import { EmailTagsHelper } from '../../../../services/messages/EmailTagsHelper';
import { readSmsRecipients } from './emailAddresses';
import type { MessageEditing } from './MessageEditing';
import { hasEmail } from './messageDraft';
import { TemplateView } from './TemplateView';
import './texts';

const MAX_LENGTH = 1400;

/** The section for the SMS, with its recipients and its text. */
export function SmsViewContainer(editing: MessageEditing) {
  const { popup, data, channels, onChange } = editing;
  const area = useRef<TextAreaHandle>(null);
  const isOff = !channels.sms;
  const isEmailThere = hasEmail(data);
  // The template field moves here when the message has no email or its email is turned off. With
  // email on, this section leaves it out.
  const isTemplateHere =
    popup.isEmailTemplate && editing.isTemplateShown && !(isEmailThere && channels.email);
  const text = data.sms_message ?? '';

  const insertTags = (names: readonly string[]) => {
    const tags = EmailTagsHelper.getTagsWithMessage(names);
    // The tags go in whole or not at all, and without a notice if they don't fit. With 1390
    // characters written, `{NAME}` makes 1396 and goes in; a second one would make 1402, so it is
    // dropped.
    if (text.length + tags.length <= MAX_LENGTH) area.current?.insertContent(tags);
  };
  return (
    <div className="c-sms-view-container">
      {isEmailThere && (
        <Toggle2
          label={localize('core.sendSmsCommunication')}
          labelPos="right"
          checked={channels.sms}
          onChange={() => editing.onChannelTurn('sms')}
        />
      )}
      {isTemplateHere && <TemplateView {...editing} />}
      {popup.isSendSelectedInterviews && !isEmailThere && (
        <TextInputControl
          name="to"
          label={localize('time.to')}
          disabled
          value={readSmsRecipients(data, popup.fullName)}
        />
      )}
      {text.length === MAX_LENGTH && (
        <InlineMessages>
          <InlineMessages.Info>{localize('core.infoMessage', [MAX_LENGTH])}</InlineMessages.Info>
        </InlineMessages>
      )}
      <TextAreaUnified
        ref={area}
        name="sms_message"
        label={[
          localize('core.message'),
          localize('core.smsLimit', { max: MAX_LENGTH, left: MAX_LENGTH - text.length }),
        ].join('\u00a0'.repeat(7))}
        maxlength={MAX_LENGTH}
        disabled={isOff}
        value={text}
        onChange={onChange}
      />
      {popup.isTagsEnabled && (
        <TagsView
          emailEventId={popup.emailEventId ?? ''}
          disabled={isOff}
          onSelectTags={insertTags}
          onDownloadTags={editing.onDownloadTags}
        />
      )}
    </div>
  );
}
