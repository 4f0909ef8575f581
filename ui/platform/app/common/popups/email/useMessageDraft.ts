/*
 * Loads a first draft for the popup and keeps it in React state, together with the failure and the
 * template choice. Edits from the user pass through `change`, which applies a pure function to the
 * current draft. Choosing a template fetches it, asks before typed text is lost, and then goes
 * through `change` as well. The first load and the template requests share one `newest` guard, so
 * they compete with each other.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Modal } from '../../../../components/modals/Modal';
import { newestOnly } from '../../../../core/async/newestOnly';
import { isSafeAddress } from '../../../../core/dom/safeAddress';
import { explainFailure } from '../../../../core/http/explainFailure';
import { useEffectOnce, useEvent } from '../../../../core/react/hooks/commonHooks';
import { escapeText } from '../../../../core/text/escapeText';
import { EmailNotificationService } from '../../../../services/messages/EmailNotificationService';
import type {
  InvitationRecord,
  NotificationTemplate,
  TemplateOption,
} from '../../../../services/messages/messageRecords';
import {
  beginDraft,
  type Channels,
  changeDraft,
  changeInvitation,
  isWrittenByHand,
  type MessageDraft,
  takeTemplate,
  turnChannel,
} from './messageDraft';
import type { SendEmailPopupProps } from './SendEmailPopupProps';
import './texts';

interface LoadedMessage {
  draft: MessageDraft;
  /** The template that is loaded first. It also decides which files the user may attach. */
  first: NotificationTemplate;
  isTemplateShown: boolean;
}

/** Holds the message that the user is writing. A template replaces typed text only if the user agrees. */
export function useMessageDraft(popup: SendEmailPopupProps) {
  const [message, setMessage] = useState<LoadedMessage>();
  // After a failed first load there is still no message, so `isWaiting` stays true beside this. A
  // caller has to look at the failure first.
  const [failure, setFailure] = useState<readonly string[]>();
  // Changes once a template has really been put into the draft. If the user refuses, the field
  // falls back to this earlier choice.
  const [picked, setPicked] = useState<TemplateOption>();
  /** The message template that is loading. The template field shows it already. */
  const [awaited, setAwaited] = useState<TemplateOption>();
  // React calls `newestOnly` once, on the first render, so all later renders share the same guard.
  // A new guard per render would know nothing of earlier requests.
  const [newest] = useState(newestOnly);

  const load = async () => {
    // Clears the old failure before a retry, so that it isn't shown while the new request runs.
    setFailure(undefined);
    try {
      const answer = await newest(loadMessage(popup));
      // The result comes wrapped in an object. Without one, the state stays as it is.
      if (answer) setMessage(answer.answer);
    } catch (error) {
      console.error(error);
      setFailure(explainFailure(error));
    }
  };
  useEffectOnce(() => {
    load();
    // Handed back as the effect's cleanup, so a request that is still running is given up when the
    // component goes.
    return newest.cancel;
  });

  // Builds on the state at the time of the update, so several changes in a row don't overwrite
  // each other. Before the message has loaded, a change does nothing.
  const change = (update: (draft: MessageDraft) => MessageDraft) =>
    setMessage((now) => now && { ...now, draft: update(now.draft) });

  /** Whether a loaded template may replace the message's text. Asks the user if they have written some. */
  const isReplacing = useEvent(async () => {
    if (!message || !isWrittenByHand(message.draft)) return true;
    return askToReplace();
  });

  return {
    message,
    failure,
    load,
    isWaiting: !message || awaited !== undefined,
    template: awaited ?? picked,
    onChange: (value: unknown, name?: string) => change((draft) => changeDraft(draft, value, name)),
    onInvitationChange: (invitation: InvitationRecord) =>
      change((draft) => changeInvitation(draft, invitation)),
    onChannelTurn: (name: keyof Channels) =>
      change((draft) => ({ ...draft, channels: turnChannel(draft.channels, name) })),

    async onTemplateChange(option: TemplateOption) {
      // Set before the request starts, so the field shows the new choice at once and `isWaiting`
      // is true meanwhile.
      setAwaited(option);
      try {
        const { emailEventId = '' } = popup;
        const answer = await newest(
          EmailNotificationService.getDefaultTemplate(option.id, emailEventId),
        );
        // Leaves `awaited` alone. If a later choice has set it, clearing it here would end the
        // waiting too early.
        if (!answer) return;
        if (await isReplacing()) {
          // The choice and the draft change together, after the user's consent, so the field names
          // the template whose text is shown.
          setPicked(option);
          change((draft) => takeTemplate(draft, option.id, answer.answer));
        }
      } catch (error) {
        console.error(error);
        Modal.error({ content: explainFailure(error).join(' ') });
      }
      // Also reached after a refusal or an error, because the catch block doesn't return. The
      // field then shows `picked` again.
      setAwaited(undefined);
    },
  };
}

const askToReplace = () =>
  new Promise<boolean>((resolve) =>
    Modal.cancel({
      title: localize('core.replaceMessage'),
      content: localize('core.replaceMessageInfo'),
      // Closing the dialog without a button gives false, so the typed text is kept.
      onClose: (button) => resolve(Boolean(button?.primary)),
    }),
  );

async function loadMessage(popup: SendEmailPopupProps): Promise<LoadedMessage> {
  const { emailEventId = '', sendEmailToIds = [], isSendSelected, isBroadcast } = popup;
  const first = await EmailNotificationService.getDefaultTemplate(undefined, emailEventId);
  // Here the draft starts from the documents of the selected people and takes no texts from the
  // template. The choice of templates is hidden, so its configuration isn't requested.
  if (isSendSelected && first.attachments_enabled) {
    const documents = await EmailNotificationService.getSendSelectResume(sendEmailToIds);
    const draft = beginDraft({ attachments_enabled: true }, { documents });
    return { draft, first, isTemplateShown: false };
  }
  const config = await EmailNotificationService.getTemplateConfig();
  return {
    draft: beginDraft(inviteToApply(first, popup.defaultMessageText)),
    first,
    isTemplateShown: Boolean(
      isBroadcast ? config.view_broadcast_templates : config.view_email_templates,
    ),
  };
}

/** Replaces the template's texts by a link to a job. */
function inviteToApply(template: NotificationTemplate, address = ''): NotificationTemplate {
  // Without an address, or with one that the check refuses, the template keeps its own texts.
  if (!address || !isSafeAddress(address)) return template;
  // The link and the label go into HTML and are escaped for it. The SMS is plain text and takes
  // the address unescaped.
  const link = escapeText(address);
  const label = escapeText(localize('recruitment.applyForThisJob'));
  return {
    ...template,
    message: `<p></p><a href='${link}' data-mce-href='${link}'>${label}</a>`,
    sms_message: `\n${address}\n`,
  };
}
