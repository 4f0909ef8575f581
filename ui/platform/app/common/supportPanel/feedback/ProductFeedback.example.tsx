/*
 * Shows the feedback components with sample data, outside the pages that normally offer them. One
 * example covers the button and the panel, idle and while sending; the other covers the survey and
 * the announcement. The panel gets local state in place of the stored draft, whereas the two
 * popups use their real draft hook under the key "example".
 */
import { useState } from 'react';
import { Row } from '../../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { FeedbackButtonView } from './FeedbackButtonView';
import { FeedbackPanelView } from './FeedbackPanelView';
import { ProductFeebackNotificationsPopup } from './ProductFeebackNotificationsPopup';
import { ProductFeedbackOverallPopup } from './ProductFeedbackOverallPopup';
import type { FeedbackDraft } from './ProductFeedbackService';

/**
 * Stands in for the container: it holds the answers itself, and submitting does nothing.
 */
function Panel({ isLoading }: { isLoading?: boolean }) {
  // Starts with one score of two, so the submit button is disabled until the second statement is
  // rated.
  const [answers, setAnswers] = useState<FeedbackDraft>({ capabilities: '5' });
  return (
    <FeedbackPanelView
      pageName="Timesheet"
      answers={answers}
      isLoading={isLoading}
      onChange={(changes) => setAnswers({ ...answers, ...changes })}
      onSubmit={() => {}}
      onClose={() => GlobalPanelService.close()}
    />
  );
}

/**
 * Has no message to follow the survey, since neither `post_submission_title` nor
 * `post_submission_message` is set.
 */
const OFFER = {
  id: 1,
  title: 'Time tracking',
  message: '<p>You have entered your hours here for a while. <b>How is it going?</b></p>',
};

/**
 * The second button opens the panel in its busy state, which never ends here because `isLoading`
 * is fixed.
 */
export const AboutAPage = () => (
  <Row>
    <StyledButton label="Questions" onClick={() => GlobalPanelService.open(<Panel />)} />
    <StyledButton
      label="On its way"
      onClick={() => GlobalPanelService.open(<Panel isLoading />, 'sending')}
    />
    <FeedbackButtonView onClick={() => GlobalPanelService.open(<Panel />)} />
  </Row>
);

/**
 * Submitting the survey calls the API service just as in the app, because the popup sends the
 * answers itself and `onSent` is merely told afterwards.
 */
export const Popups = () => (
  <Row>
    <StyledButton
      label="Survey"
      onClick={() =>
        ViewPopupService.show(
          <ProductFeedbackOverallPopup offer={OFFER} draftKey="example" onSent={() => {}} />,
        )
      }
    />
    <StyledButton
      label="News of a page"
      onClick={() =>
        ViewPopupService.show(
          <ProductFeebackNotificationsPopup
            title="Your timesheet has learned something"
            content="<p>Breaks that are missing are now <b>suggested</b>.</p>"
            draftKey="example"
          />,
        )
      }
    />
  </Row>
);
