/*
 * Shows an announcement as read-only rich text in a popup, with a checkbox to suppress it in
 * future. The checkbox is bound to the draft stored under `draftKey`, so the choice is recorded
 * when it is ticked and not when the popup closes. Closing therefore has nothing to save, and
 * every way out simply calls `close`.
 */
import { localize } from '@tovu/i18n';
import { ButtonsGroup } from '../../../../components/buttons/ButtonsGroup';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import { useFeedbackDraft } from './useFeedbackDraft';
import './feedbackPopups.css';
import './texts';

/**
 * The `close` function comes from `ShownInPopup` and is optional, so the popup also renders
 * without it, but then its close button does nothing.
 */
interface NotificationProps extends ShownInPopup {
  title: string;
  /** The notification's text, as rich text. */
  content: string;
  /**
   * Identifies the draft that holds the user's choice. A different key means a different choice,
   * so it has to stay the same for the same announcement.
   */
  draftKey: string;
}

/** Shows an announcement about the page. The user can choose not to see it again. */
export function ProductFeebackNotificationsPopup({
  title,
  content,
  draftKey,
  close,
}: NotificationProps) {
  // Reads just the one field that matters here; the scores and the comment of a draft play no part
  // in an announcement.
  const [{ isUnwanted }, change] = useFeedbackDraft(draftKey);
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.XWIDE} onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <TextEditor
          className="c-product-feedback-notifications-popup__text-area"
          value={content}
          isReadonly
          isAutoResize
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer modifiers="m-wrapped-view">
        <div className="c-product-feedback-notifications-popup__buttons">
          <CheckBox
            label={localize('core.dontShowMeThisMessageAgain')}
            checked={isUnwanted}
            onChange={(isTicked) => change({ isUnwanted: isTicked })}
          />
          <ButtonsGroup hasSpaces isFullWidthOnMobile>
            <StyledButton label={localize('actions.close')} primary onClick={() => close?.()} />
          </ButtonsGroup>
        </div>
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
ProductFeebackNotificationsPopup.displayName = 'ProductFeebackNotificationsPopup';
