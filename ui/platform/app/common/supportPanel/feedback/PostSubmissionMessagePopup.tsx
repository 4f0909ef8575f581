/*
 * Shows a title and a read-only rich text in a wide popup, with a single button to close it. The
 * popup doesn't close itself: it reports the wish through `onClose`, and the caller has to remove
 * it.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { PopupWrapper } from '../../../../components/popups/PopupWrapper';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import './texts';

interface MessageProps {
  title?: string;
  /** Rich text. */
  message?: string;
  /**
   * Called for the footer's button as well as for the popup wrapper's own way of closing.
   */
  onClose: () => void;
}

/** What the service says to an answer. */
export const PostSubmissionMessagePopup = ({ title, message, onClose }: MessageProps) => (
  <PopupWrapper width={PopupWrapper.WIDTH.WIDE} onClose={onClose}>
    <PopupWrapper.Header title={title} />
    <PopupWrapper.Body>
      <TextEditor value={message} isReadonly isAutoResize />
    </PopupWrapper.Body>
    <PopupWrapper.Footer>
      <StyledButton label={localize('actions.close')} onClick={onClose} />
    </PopupWrapper.Footer>
  </PopupWrapper>
);
PostSubmissionMessagePopup.displayName = 'PostSubmissionMessagePopup';
