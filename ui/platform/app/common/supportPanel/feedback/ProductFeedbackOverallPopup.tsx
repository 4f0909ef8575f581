/*
 * Runs a survey about a part of the product from the questions to the closing message. The answers
 * live in the draft under `draftKey`; submitting converts the scores to numbers and sends them
 * with the comment and the offer's id. After that the order is fixed: report the success, show the
 * service's message if one is due, then the confirmation, whose closing also closes the survey. A
 * failed request stops this chain early and leaves the survey open with its answers.
 */
import { localize } from '@tovu/i18n';
import { ButtonsGroup } from '../../../../components/buttons/ButtonsGroup';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Section } from '../../../../components/layout/Section';
import { Modal } from '../../../../components/modals/Modal';
import { PopupWrapper } from '../../../../components/popups/PopupWrapper';
import {
  type ShownInPopup,
  ViewPopupService,
} from '../../../../components/popups/ViewPopupService';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import { ProductFeedbackApiService } from '../../../../services/productFeedback/ProductFeedbackApiService';
import type { OverallFeedbackOffer } from '../../../../services/productFeedback/productFeedbackRecords';
import { FeedbackQuestions } from './FeedbackQuestions';
import { isMessageDue } from './isMessageDue';
import { useFeedbackDraft } from './useFeedbackDraft';
import './feedbackPopups.css';
import './texts';

/**
 * Shared by opening and closing, so that the message's button closes this popup and not the survey
 * beneath it.
 */
const MESSAGE_ID = 'POST_SUBMISSION_MESSAGE_POPUP';

interface SurveyProps extends ShownInPopup {
  offer: OverallFeedbackOffer;
  /**
   * Identifies the draft with the user's answers and the wish not to see the survey again.
   */
  draftKey: string;
  /** Called after the service has stored the answers to the survey. */
  onSent: () => void;
}

/** A survey about a part of the product. */
export function ProductFeedbackOverallPopup({ offer, draftKey, onSent, close }: SurveyProps) {
  const [answers, change] = useFeedbackDraft(draftKey);
  // The default makes an untouched comment an empty string, so the request gets a string in any
  // case.
  const { capabilities, easeOfUse, comment = '', isUnwanted } = answers;
  const { id, title = '' } = offer;
  // Fills the survey's title into the wording, so that one set of texts serves surveys about
  // different parts of the product.
  const ask = (key: string) => localize(key, { CONFIG_TITLE: title });

  const submit = async () => {
    // The order is that of the service's parameters: "6" for capabilities and "3" for ease of use
    // become 6 and 3. The tuple type from `as const` is needed to spread them into separate
    // parameters. Neither can be missing, since the submit button is disabled until both are
    // chosen.
    const scores = [Number(capabilities), Number(easeOfUse)] as const;
    const closeProgress = Modal.progress({
      id: 'PROGRESS',
      title: localize('core.submittingFeedback'),
    });
    try {
      await ProductFeedbackApiService.sendOverallFeedback(...scores, comment, id);
    } catch (error) {
      console.error(error);
      // Skips everything that presumes success, including `onSent`. The progress display still
      // closes, because `finally` runs before the function returns.
      return;
    } finally {
      // Removes the progress display before any later popup opens, so that the message and the
      // confirmation don't appear along with it.
      closeProgress();
    }
    // Called as soon as the answers are stored and not after the message, so it doesn't depend on
    // when the user closes that.
    onSent();
    // Waits until the user has closed the message, so that the confirmation doesn't cover it. If
    // no message is due for these scores, the confirmation follows at once.
    if (isMessageDue(offer, ...scores)) await showMessage(offer);
    // Keeps the survey in place until the user has dismissed the confirmation, and closes both in
    // that order.
    Modal.success({ content: localize('core.feedback.saveDescription'), onClose: () => close?.() });
  };

  return (
    <PopupWrapper width={PopupWrapper.WIDTH.SMALL} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.feedback.feedbackTitle')} />
      <PopupWrapper.Body>
        <Section title={title}>
          <TextEditor value={offer.message} isReadonly isAutoResize />
        </Section>
        <Section isShowSectionTitle={false}>
          <FeedbackQuestions
            capabilities={ask('core.feedback.overallCapabilities')}
            easeOfUse={ask('core.feedback.overallEasyToUse')}
            comment={ask('core.feedback.overallCommentDescription')}
            answers={answers}
            onChange={change}
          />
        </Section>
      </PopupWrapper.Body>
      <PopupWrapper.Footer modifiers="m-wrapped-view">
        <div className="c-product-feedback-overall__buttons">
          <CheckBox
            label={localize('core.feedback.dontShowThisAgain')}
            checked={isUnwanted}
            onChange={(isTicked) => change({ isUnwanted: isTicked })}
          />
          <ButtonsGroup hasSpaces isFullWidthOnMobile>
            <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
            <StyledButton
              label={localize('core.SUBMIT')}
              primary
              disabled={!capabilities || !easeOfUse}
              onClick={submit}
            />
          </ButtonsGroup>
        </div>
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
ProductFeedbackOverallPopup.displayName = 'ProductFeedbackOverallPopup';

/** Shows the message that follows a survey. Resolves when the user has closed the message. */
const showMessage = (offer: OverallFeedbackOffer) =>
  new Promise<void>((resolve) => {
    // Opens the message as a popup of its own, with an id, because its `onClose` needs something
    // to close it by.
    ViewPopupService.showPopup({
      id: MESSAGE_ID,
      componentElement: (
        <PostSubmissionMessagePopup
          title={offer.post_submission_title}
          message={offer.post_submission_message}
          onClose={() => ViewPopupService.close(MESSAGE_ID)}
        />
      ),
      // Resolves from the popup's closing and not from the button's handler, so `submit` continues
      // only when the message is gone.
      onAfterClose: () => resolve(),
    });
  });

interface MessageProps {
  /**
   * Comes from the offer's `post_submission_title`, which may be absent.
   */
  title?: string;
  /** The text of the message that follows a survey, as rich text. */
  message?: string;
  /**
   * Asks the owner to close the message; here that is `showMessage`, through `ViewPopupService`.
   */
  onClose: () => void;
}

/** The service's message after the user has answered a survey. */
const PostSubmissionMessagePopup = ({ title, message, onClose }: MessageProps) => (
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
