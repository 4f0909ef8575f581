/*
 * Opens the popups for page notifications and surveys, and settles what happens once they close.
 * The popups write into the shared `drafts` under a key built here; after closing, the draft
 * decides which request goes to the service. The offer is closed locally before any request, so it
 * stays away even if the service fails, and the list is loaded again at the end.
 */
import {
  type CloseRecord,
  POPUP_CLOSE_REASON,
} from '../../../../components/popups/stack/popupConstants';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { ProductFeedbackApiService } from '../../../../services/productFeedback/ProductFeedbackApiService';
import {
  FEEDBACK_TYPES,
  type FeedbackId,
  type OverallFeedbackOffer,
} from '../../../../services/productFeedback/productFeedbackRecords';
import { ProductFeebackNotificationsPopup } from './ProductFeebackNotificationsPopup';
import { ProductFeedbackOverallPopup } from './ProductFeedbackOverallPopup';
import { ProductFeedbackService } from './ProductFeedbackService';

const { drafts, overalls, pages } = ProductFeedbackService;
const { sendDontShowAgain, sendMuteState, sendMuteStateOverall } = ProductFeedbackApiService;

/** Resolves with `undefined` if the notification has no subject or no content. */
export async function findNotification(id: FeedbackId) {
  const { content, subject } = (await ProductFeedbackApiService.getNotification(id)) ?? {};
  return content && subject ? { id, content, title: subject } : undefined;
}

type Notification = NonNullable<Awaited<ReturnType<typeof findNotification>>>;

export function showNotification(notification: Notification) {
  const { id } = notification;
  // The prefix keeps a notification and a survey with the same id apart in `drafts`.
  const key = `notification_${id}`;
  ViewPopupService.showPopup({
    id: 'feedback_notification',
    componentElement: <ProductFeebackNotificationsPopup {...notification} draftKey={key} />,
    async onAfterClose(record) {
      if (hasGoneWithPage(record)) return;
      const isUnwanted = drafts.get(key)?.isUnwanted;
      pages.close(id);
      // Each request catches its own error, so one failure stops neither the other request nor the
      // update below.
      await Promise.all([
        isUnwanted &&
          sendDontShowAgain(id, FEEDBACK_TYPES.PRODUCT_FEEDBACK_TAG).catch(console.error),
        sendMuteState(id).catch(console.error),
      ]);
      ProductFeedbackService.updateFeedbacks();
    },
  });
}

/** `onClearTimeout` restarts the delays of the other surveys. */
export function showSurvey(offer: OverallFeedbackOffer, onClearTimeout: () => void) {
  const { id } = offer;
  const key = `survey_${id}`;
  let isSent = false;
  // Can run twice, after sending and after closing; the second run changes nothing.
  const end = () => {
    drafts.delete(key);
    overalls.close(id);
  };
  ViewPopupService.showPopup({
    id: 'feedback_survey',
    componentElement: (
      <ProductFeedbackOverallPopup
        offer={offer}
        draftKey={key}
        onSent={() => {
          isSent = true;
          end();
        }}
      />
    ),
    async onAfterClose(record) {
      if (hasGoneWithPage(record)) return;
      // Must be read before `end()`, which deletes the draft.
      const isUnwanted = drafts.get(key)?.isUnwanted;
      end();
      onClearTimeout();
      // A survey that was sent is neither muted nor declined.
      if (!isSent) {
        const decline = isUnwanted
          ? sendDontShowAgain(id, FEEDBACK_TYPES.PRODUCT_FEEDBACK_OVERALL)
          : sendMuteStateOverall(id);
        await decline.catch(console.error);
      }
      ProductFeedbackService.updateOverallFeedbacks();
    },
  });
}

/** Whether the popup closed because the user left the page. It opens again on the next page. */
const hasGoneWithPage = ({ closeReason }: CloseRecord) => closeReason === POPUP_CLOSE_REASON.FORCED;
