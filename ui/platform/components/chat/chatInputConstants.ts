import type { InlineMessageItem } from '../messages/messageKinds';

/** In px. */
export const CHAT_INPUT_LINE_HEIGHT = 24;
export const CHAT_INPUT_MAX_LINES = 4;
/** The theme with the assistant's look. */
export const CHAT_INPUT_NAVIX_THEME = 'navix';

export const CHAT_INPUT_TRACKING_IDS = {
  ICON_SEND: 'ae952ef5-1034-4822-9bc7-021449d0ff17',
  ICON_UPLOAD: '327a6b6b-f4cc-4214-8382-9c836409f43c',
  ICON_DELETE: 'dfe8e591-0613-4b0b-8b71-c05c2588a2fc',
  ICON_POPUP: '2b850a08-7784-4098-bde2-efac7bc36ddf',
  ICON_POPUP_DELETE: '4c91873f-9aab-46c7-8424-ca394a309a31',
} as const;

export interface AttachmentProps {
  /** Whether the user can attach files. */
  isVisible?: boolean;
  /** Called with the selected files when the user sends them without any text. */
  onChange?: (files: readonly File[]) => void;
  /** The value of the file input's `accept` attribute. */
  fileType?: string;
  isAllowMultipleFilesUpload?: boolean;
  isDisabled?: boolean;
  /** Receives the files that the user has chosen or pasted. */
  onFileChange?: (files: File[]) => void;
}
export const DEFAULT_ATTACHMENT_PROPS: AttachmentProps = {
  isVisible: false,
  fileType: '',
  isAllowMultipleFilesUpload: false,
  isDisabled: false,
};

export interface SpeechProps {
  /** Whether dictation is offered to users who have this feature. */
  isVisible?: boolean;
  /** When a dictated message is sent automatically. */
  autoSend?: {
    /** Whether to send after each dictation, or only if the service recognizes that the user wants this. */
    type: 'on-pause' | 'on-intent';
    /**
     * Whether the service's version of a dictated message, without filler words, replaces the user's. Only if
     * the service also recognizes when to send the message ("on-intent").
     */
    useCleanMessage?: boolean;
  };
  /** Returns whether a key, pressed anywhere on the page, turns the microphone on or off. */
  keybind?: (event: KeyboardEvent) => boolean;
}
export const DEFAULT_SPEECH_PROPS: SpeechProps = { isVisible: false };

export interface ChatInputProps {
  /** "navix" for the look of the assistant. */
  theme?: string;
  placeholder?: string;
  label?: string;
  isDisabled?: boolean;
  /** Whether messages can be written, but not sent. */
  isSendDisabled?: boolean;
  /** Whether there is room for several files side by side. */
  isFullPageModeOn?: boolean;
  /** Settings for attached files. Replaces the default settings as a whole. */
  attachmentProps?: AttachmentProps;
  speechProps?: SpeechProps;
  /** Sends a text, with the selected files if there are any. */
  onMessageSend?: (text: string) => void;
  fileErrors?: readonly InlineMessageItem[];
  selectedFiles?: readonly File[];
  onDeleteFile?: (name: string, file: File) => void;
  /** The initial text of the message in the chat's input field. */
  draft?: string;
  /** Receives the message's text after each change, so that it can be stored as a draft. */
  onDraftChange?: (text: string) => void;
  textareaRef?: React.Ref<HTMLTextAreaElement>;
}
