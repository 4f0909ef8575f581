import type { ReactNode, Ref } from 'react';
import type { UploadedImage } from './images/uploadedImages';

/** Whose images an editor offers; the service gets these as they are. */
export interface ImagesParams {
  owner_type: string;
  owner_id: number;
}

export interface TextEditorHandle {
  /** Puts markup in at the caret. A text that is only read stays as it is. */
  insertContent(html: string): void;
}

export interface TextEditorProps {
  /** Markup. One that comes back after it was reported leaves text and caret alone. */
  value?: string | null;
  /** Called 100 ms after the last change, and before the editor goes. */
  onChange?: (value: string, name?: string) => void;
  name?: string;
  label?: ReactNode;
  ariaLabel?: string;
  /** For older callers: the label is always drawn. */
  displayLabel?: boolean;
  isRequired?: boolean;
  /** Marks the label with `errorClass`. */
  error?: unknown;
  errorClass?: string;
  /** What is wrong, in words. */
  errors?: readonly ReactNode[];
  className?: string;
  /** The tools are there, but nothing can be changed. */
  isDisabled?: boolean;
  /** The text alone, with links that can be followed. No editor is loaded for it. */
  isReadonly?: boolean;
  /** Grows with its text. */
  isAutoResize?: boolean;
  /** In pixels, where there is no phone. */
  customizeHeight?: number;
  isShowBorder?: boolean;
  isNoParagraphIndents?: boolean;
  isLightLinksColor?: boolean;
  isUseDefaultText?: boolean;
  isVideoEnabled?: boolean;
  /** Any text lets new videos span all screens. */
  isVideoAllScreens?: string | boolean;
  isImageEnabled?: boolean;
  imagesParams?: ImagesParams;
  onTrackUploadedImages?: (images: readonly UploadedImage[]) => void;
  /** Gets the id when the text showed the image. */
  onDeleteUploadedImages?: (id?: number | string) => void;
  isCountEnabled?: boolean;
  /** Gets the number of characters without blanks. */
  getCount?: (count: number) => void;
  isTableHeaderContentWrap?: boolean;
  /** A menu offers links to pages of the client, too. */
  isInternalVelqorLinksEnabled?: boolean;
  isSpeechToTextSupported?: boolean;
  onLoaded?: () => void;
  /** The field itself, for forms. */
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
