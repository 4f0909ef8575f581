/*
 * Registers the support chat's English texts under nested keys and exports what `addTexts` returns
 * for them. Short general labels stand under `actions` and `core`, the chat's own messages under
 * `settings.supportChat`. Some texts hold placeholders, which need a value before the user sees
 * them.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * Placeholders must keep their spelling when a text is reworded: `{agentName}` goes by name, `{0}`
 * by position, so that 5 gives "You can send 5 files at a time". `uploadFailPointThree` ends in a
 * colon and reads as complete only with the file types after it. `core.loading` is also set by the
 * panel's texts, so change both together.
 */
export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  core: {
    loading: 'Loading',
    remove: 'Remove',
    send: 'Send',
    uploadFile: 'Upload file',
    successUploadMessage: 'The upload has finished.',
    agentChat: {
      defaultErrorWithoutNameMessage:
        'The chat can’t be reached. Check your connection, then try again.',
      supportInfoMessageName: 'Support chat',
      textAreaLabel: 'Write a message',
    },
  },
  settings: {
    supportChat: {
      agentJoinedMessage: '{agentName} has joined the chat',
      agentReassignedMessage: '{agentName} has taken over the chat',
      agentLeftMessage: '{agentName} has left the chat',
      agentTransferMessage: 'You’re being transferred to another agent',
      agentTyping: '{agentName} is typing',
      someoneTyping: 'Support is typing',
      viewPastChats: 'Show earlier messages',
      loadPreviousConversation: 'Earlier messages',
      pastChatsFailed: 'Earlier messages couldn’t be loaded. Try again.',
      invitation:
        'How can we help? Write to us, then keep working: we’ll tell you when someone answers.',
      typeYourMessage: 'Write a message',
      chatInputLabel: 'Write to {agentName}',
      sending: 'Sending',
      notSent: 'Not sent',
      notSentYet: 'Not sent yet',
      closeSurveyButton: 'Close survey',
      errorAttachmentLimitTitle: 'Too many files',
      errorAttachmentLimitContent:
        'You can send {0} files at a time. Choose fewer, then send the rest.',
      uploadFailTitle: 'The files weren’t sent',
      uploadFailContent: 'Possible reasons:',
      uploadFailPointOne: 'The connection was lost.',
      uploadFailPointTwo: 'A file is too large.',
      uploadFailPointThree: 'A file is of a type that can’t be sent:',
      processingAttachmentTitle: 'Sending your files',
      processingAttachmentContent: 'This may take a moment.',
    },
  },
});
