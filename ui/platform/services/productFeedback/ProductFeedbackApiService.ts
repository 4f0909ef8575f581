import { User } from '@tovu/runtime';
import { BaseService } from '../../core/http/BaseService';
import type {
  FeedbackId,
  FeedbackNotification,
  FeedbackType,
  OverallFeedbackOffer,
  PageFeedbackOffer,
} from './productFeedbackRecords';

const BASE = '/ui/product-feedback';

const client = new BaseService();

/** Sends a request in the background, so that errors aren't shown to the user. */
const get = <Answer>(path: string) =>
  client.get<Answer>(BASE + path, undefined, undefined, { isBackground: true, isRequired: true });

/** Loads the service's requests for feedback on pages and on the product, and sends the feedback. */
export const ProductFeedbackApiService = {
  getFeedbacks: () => get<PageFeedbackOffer[]>('/available-pages'),

  getNotification: (id: FeedbackId) =>
    get<FeedbackNotification>(`/tag/${encodeURIComponent(id)}/notifications`),

  /** Keeps a page's notification from appearing again for a while. */
  sendMuteState: (id: FeedbackId) => get(`/tag/${encodeURIComponent(id)}/notifications?mute=true`),

  sendDontShowAgain: (id: FeedbackId, type: FeedbackType) =>
    client.post(
      `/ui/employees/${encodeURIComponent(User.account_id ?? '')}/product-feedback/${encodeURIComponent(id)}/settings`,
      { feedback_type: type, not_show_again: true },
      undefined,
      { isBackground: true },
    ),

  getAllOverallFeedbacks: () => get<OverallFeedbackOffer[]>('/overall/available-overalls'),

  sendMuteStateOverall: (id: FeedbackId) =>
    get(`/overall/${encodeURIComponent(id)}/feedbacks?mute=true`),

  /** Sends the answers to a survey. Unlike in `PageFeedback`, the names of the two scores aren't swapped. */
  sendOverallFeedback: (capabilities: number, easeOfUse: number, comment: string, id: FeedbackId) =>
    client.post(BASE, {
      id,
      availability_score: capabilities,
      usefulness_score: easeOfUse,
      comment,
    }),
};
