/*
 * Lays out the popup's footer from its props and keeps no state. Whether a button appears depends
 * mostly on an optional callback or flag, while separate flags disable it, so the parent decides
 * both. Only the cancel button is always there.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { PopupFooter } from '../../../../components/popups/PopupFooter';
import type { SupportingDocumentsPopupProps } from './SupportingDocumentsProps';
import './texts';

/**
 * The picked props come straight from the popup's own props; the others are worked out by the
 * popup on each render.
 */
interface DocumentsFooterProps
  extends Pick<
    SupportingDocumentsPopupProps,
    'attachButtonLabel' | 'saveLabel' | 'isI9Required' | 'buttonConfig'
  > {
  /** Whether there are files that aren't uploaded yet. */
  isDirty: boolean;
  /**
   * Affects only the button for `onAttach`. The identity check button has the same label but stays
   * enabled.
   */
  isAttachDisabled: boolean;
  /** Called when the user attaches the selected documents. `undefined` where none can be selected. */
  onAttach?: () => void;
  /**
   * Used only with `isI9Required`. The check runs on the click, so the button can be pressed with
   * too few documents.
   */
  onIdentityCheck: () => void;
  onClose: () => void;
  /**
   * Has no effect without `onUpload`, since the upload button isn't rendered then.
   */
  isUploadDisabled: boolean;
  /** `undefined` where the user can't upload documents. */
  onUpload?: () => void;
}

/** The buttons in the footer of the documents popup. */
export const DocumentsFooter = ({
  attachButtonLabel,
  saveLabel,
  isI9Required,
  buttonConfig,
  ...popup
}: DocumentsFooterProps) => (
  <PopupFooter>
    {popup.onAttach && (
      <StyledButton
        primary
        label={attachButtonLabel}
        disabled={popup.isAttachDisabled}
        trackingId="aaf88862-3321-4a0b-aa5c-014f66ef47d8"
        onClick={popup.onAttach}
      />
    )}
    {isI9Required && (
      <StyledButton
        primary
        label={attachButtonLabel}
        trackingId="a6eb8264-c2ae-49e3-84b5-fdf6a64791d7"
        onClick={popup.onIdentityCheck}
      />
    )}
    {buttonConfig && (
      <StyledButton
        primary
        label={buttonConfig.label}
        disabled={buttonConfig.disabled || popup.isDirty}
        trackingId="28df0769-6149-4eee-aff3-c1cd5fdd41c9"
        onClick={buttonConfig.handler}
      />
    )}
    <StyledButton
      label={localize('actions.cancel')}
      trackingId="eaf41e81-4ff3-4d99-952c-67b8ab16b629"
      onClick={popup.onClose}
    />
    {popup.onUpload && (
      <StyledButton
        primary
        label={saveLabel}
        disabled={popup.isUploadDisabled}
        trackingId="1aa797d0-1404-4d72-be69-5195c266d13a"
        onClick={popup.onUpload}
      />
    )}
  </PopupFooter>
);
