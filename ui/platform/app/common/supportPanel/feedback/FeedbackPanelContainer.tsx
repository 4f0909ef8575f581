/*
 * Holds the logic behind the feedback panel for one page: it reads the draft, sends it and closes
 * the panel. Answers live in the draft instead of in this component, under the same key that marks
 * a sending in progress. After a successful save the draft is deleted, the feedback list is
 * updated, the panel closes and a success message appears.
 */
import { localize } from '@tovu/i18n';
import { Modal } from '../../../../components/modals/Modal';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { ProductFeedbackSaveService } from '../../../../services/productFeedback/ProductFeedbackSaveService';
import type { PageFeedbackOffer } from '../../../../services/productFeedback/productFeedbackRecords';
import { FeedbackPanelView } from './FeedbackPanelView';
import { ProductFeedbackService } from './ProductFeedbackService';
import { useFeedbackDraft } from './useFeedbackDraft';
import './texts';

interface PanelProps {
  feedbackParams: PageFeedbackOffer;
  onClose: () => void;
}

/** The panel in which the user gives feedback about a page. */
export function FeedbackPanelContainer({ feedbackParams: { id, page, url }, onClose }: PanelProps) {
  // Ties draft and sending state to one offer: the offer with id 12 uses "page_12".
  const key = `page_${id}`;
  const [answers, change] = useFeedbackDraft(key);
  const { sending } = ProductFeedbackService;
  // Compares with the key, so that another form's sending doesn't make this panel look busy.
  const isLoading = useObservableValue(sending) === key;

  const submit = async () => {
    sending.next(key);
    try {
      await ProductFeedbackSaveService.saveFeedback({
        availability_score: answers.easeOfUse,
        usefulness_score: answers.capabilities,
        comment: answers.comment ?? '',
        url,
      });
    } catch (error) {
      console.error(error);
      // Leaves the draft and the panel as they are, so the answers aren't lost. The `finally`
      // block still runs before the return and ends the busy state.
      return;
    } finally {
      sending.next(undefined);
    }
    ProductFeedbackService.drafts.delete(key);
    ProductFeedbackService.updateFeedbacks();
    onClose();
    Modal.success({ content: localize('core.feedback.saveDescription') });
  };

  return (
    <FeedbackPanelView
      answers={answers}
      isLoading={isLoading}
      pageName={page}
      onChange={change}
      onSubmit={submit}
      onClose={() => {
        // Marks the draft as put aside when the user closes the panel. A successful `submit` calls
        // the `onClose` prop directly and so skips this mark, as the draft is gone by then.
        change({ isPutAside: true });
        onClose();
      }}
    />
  );
}
FeedbackPanelContainer.displayName = 'FeedbackPanelContainer';
