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

/** Nobody has asked for it, so a failure is for the caller alone. */
const get = <Answer>(path: string) =>
  client.get<Answer>(BASE + path, undefined, undefined, { isBackground: true, isRequired: true });

/** What the service wants to hear about its pages and about the product, and what came of it. */
export const ProductFeedbackApiService = {
  getFeedbacks: () => get<PageFeedbackOffer[]>('/available-pages'),

  getNotification: (id: FeedbackId) =>
    get<FeedbackNotification>(`/tag/${encodeURIComponent(id)}/notifications`),

  /** The notification isn't due again for a while. */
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

  /** Here each score holds the answer that its name says. */
  sendOverallFeedback: (capabilities: number, easeOfUse: number, comment: string, id: FeedbackId) =>
    client.post(BASE, {
      id,
      availability_score: capabilities,
      usefulness_score: easeOfUse,
      comment,
    }),
};
