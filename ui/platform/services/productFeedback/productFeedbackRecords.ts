export type FeedbackId = string | number;

/** What the service wants to hear about one page, or has to tell there. */
export interface PageFeedbackOffer {
  id?: FeedbackId;
  /** The page's name. */
  page?: string;
  /** Its route. */
  url?: string;
  button_available?: boolean;
  notification_available?: boolean;
}

export interface FeedbackNotification {
  /** Rich text. */
  content?: string;
  subject?: string;
}

/** A survey about a part of the product. The `post_` fields tell who gets a message after the answer. */
export interface OverallFeedbackOffer {
  id: FeedbackId;
  /** In minutes. */
  delay_time?: number | string;
  /** What it is about. */
  title?: string;
  /** Rich text. */
  message?: string;
  post_submission_enabled?: boolean;
  post_submission_title?: string;
  post_submission_message?: string;
  post_capabilities_enabled?: boolean;
  post_capabilities_condition?: string;
  post_capabilities_score?: number | string;
  post_ease_of_use_enabled?: boolean;
  post_ease_of_use_condition?: string;
  post_ease_of_use_score?: number | string;
}

export const FEEDBACK_TYPES = {
  PRODUCT_FEEDBACK_TAG: 'PRODUCT_FEEDBACK_TAG',
  PRODUCT_FEEDBACK_OVERALL: 'PRODUCT_FEEDBACK_OVERALL',
} as const;
export type FeedbackType = keyof typeof FEEDBACK_TYPES;

/**
 * What is sent about a page. Its scores hold the answers to the other question each, which the service
 * expects there.
 */
export interface PageFeedback {
  /** How easy the page is to use. */
  availability_score?: string;
  /** Whether it does what is needed. */
  usefulness_score?: string;
  comment: string;
  url?: string;
}
