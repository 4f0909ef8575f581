import type { ReactNode, Ref } from 'react';
import type { UploadedImage } from './images/uploadedImages';

/** The record whose images an editor offers. The service expects these property names. */
export interface ImagesParams {
  owner_type: string;
  owner_id: number;
}

export interface TextEditorHandle {
  /** Inserts markup at the caret. A read-only text doesn't change. */
  insertContent(html: string): void;
}

export interface TextEditorProps {
  /** The text's markup. If a text from `onChange` is passed back, the editor's text and caret stay. */
  value?: string | null;
  /** Called 100 ms after the last change, or at once if the editor loses the focus or unmounts. */
  onChange?: (value: string, name?: string) => void;
  name?: string;
  label?: ReactNode;
  ariaLabel?: string;
  /** Has no effect: older parts of the client still pass this prop, but the label is always rendered. */
  displayLabel?: boolean;
  isRequired?: boolean;
  /** Whether the text has an error. The editor's label then gets the class from `errorClass`. */
  error?: unknown;
  errorClass?: string;
  errors?: readonly ReactNode[];
  className?: string;
  /** Whether the text can't be changed. The toolbar stays visible. */
  isDisabled?: boolean;
  /** Whether the text is only shown, with working links. No editor is loaded then. */
  isReadonly?: boolean;
  /** Whether the editor's height grows with its text. */
  isAutoResize?: boolean;
  /** The editor's height in px, except on phones. */
  customizeHeight?: number;
  isShowBorder?: boolean;
  isNoParagraphIndents?: boolean;
  isLightLinksColor?: boolean;
  isUseDefaultText?: boolean;
  isVideoEnabled?: boolean;
  /** Whether new videos are as wide as the text on all screens. Any non-empty text counts as `true`. */
  isVideoAllScreens?: string | boolean;
  isImageEnabled?: boolean;
  imagesParams?: ImagesParams;
  onTrackUploadedImages?: (images: readonly UploadedImage[]) => void;
  /** Called when the user deletes one of the uploaded images. Takes its id only if the text contains it. */
  onDeleteUploadedImages?: (id?: number | string) => void;
  isCountEnabled?: boolean;
  /** With `isCountEnabled`, takes the number of characters in the text, without spaces. */
  getCount?: (count: number) => void;
  isTableHeaderContentWrap?: boolean;
  /** Whether links can also lead to pages of the client. The link button opens a menu then. */
  isInternalVelqorLinksEnabled?: boolean;
  isSpeechToTextSupported?: boolean;
  onLoaded?: () => void;
  /** The text editor's element, which forms focus. */
  inputRef?: Ref<HTMLElement>;
  ref?: Ref<TextEditorHandle>;
}

export const TEXT_EDITOR_DEFAULTS = {
  isRequired: false,
  isDisabled: false,
  isReadonly: false,
  isAutoResize: false,
  isShowBorder: true,
  value: null,
  label: '',
  isVideoEnabled: true,
  isNoParagraphIndents: false,
  isLightLinksColor: false,
  isImageEnabled: true,
  isCountEnabled: false,
  isTableHeaderContentWrap: false,
  displayLabel: true,
  isSpeechToTextSupported: true,
  isUseDefaultText: false,
} as const satisfies TextEditorProps;
