import type { InlineMessageItem } from '../messages/messageKinds';

/** In px. */
export const CHAT_INPUT_LINE_HEIGHT = 24;
export const CHAT_INPUT_MAX_LINES = 4;
/** The look of the assistant. */
export const CHAT_INPUT_NAVIX_THEME = 'navix';

export const CHAT_INPUT_TRACKING_IDS = {
  ICON_SEND: 'ae952ef5-1034-4822-9bc7-021449d0ff17',
  ICON_UPLOAD: '327a6b6b-f4cc-4214-8382-9c836409f43c',
  ICON_DELETE: 'dfe8e591-0613-4b0b-8b71-c05c2588a2fc',
  ICON_POPUP: '2b850a08-7784-4098-bde2-efac7bc36ddf',
  ICON_POPUP_DELETE: '4c91873f-9aab-46c7-8424-ca394a309a31',
} as const;

export interface AttachmentProps {
  /** Offers attachments. */
  isVisible?: boolean;
  /** Sends the files when there is no text to go with them. */
  onChange?: (files: readonly File[]) => void;
  /** What the file chooser accepts. */
  fileType?: string;
  isAllowMultipleFilesUpload?: boolean;
  isDisabled?: boolean;
  /** Takes files that were chosen or pasted. */
  onFileChange?: (files: File[]) => void;
}
export const DEFAULT_ATTACHMENT_PROPS: AttachmentProps = {
  isVisible: false,
  fileType: '',
  isAllowMultipleFilesUpload: false,
  isDisabled: false,
};

export interface SpeechProps {
  /** Offers dictation to users who have it. */
  isVisible?: boolean;
  /** When a message that was dictated goes by itself. */
  autoSend?: {
    /** At the end, or only when the service has understood that it is to be sent. */
    type: 'on-pause' | 'on-intent';
    /** Sends what was said without the slips of speech. */
    useCleanMessage?: boolean;
  };
  /** Whether a key that is pressed anywhere turns the microphone on or off. */
  keybind?: (event: KeyboardEvent) => boolean;
}
export const DEFAULT_SPEECH_PROPS: SpeechProps = { isVisible: false };

export interface ChatInputProps {
  /** "navix" for the look of the assistant. */
  theme?: string;
  placeholder?: string;
  label?: string;
  isDisabled?: boolean;
  /** One can write on, but nothing goes for the moment. */
  isSendDisabled?: boolean;
  /** There is room for several files beside each other. */
  isFullPageModeOn?: boolean;
  /** Replaces the defaults whole. */
  attachmentProps?: AttachmentProps;
  speechProps?: SpeechProps;
  /** Sends a text, with the selected files if there are any. */
  onMessageSend?: (text: string) => void;
  fileErrors?: readonly InlineMessageItem[];
  selectedFiles?: readonly File[];
  onDeleteFile?: (name: string, file: File) => void;
  /** What is in the field when it appears. */
  draft?: string;
  /** Gets the text at each change, to keep it for the next time. */
  onDraftChange?: (text: string) => void;
  textareaRef?: React.Ref<HTMLTextAreaElement>;
}
