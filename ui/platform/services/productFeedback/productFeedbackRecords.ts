export type FeedbackId = string | number;

/** Whether the service requests feedback on a page, or has a notification for the user there. */
export interface PageFeedbackOffer {
  id?: FeedbackId;
  /** The name of the page for which feedback is requested. */
  page?: string;
  /** The route of the page for which feedback is requested. */
  url?: string;
  button_available?: boolean;
  notification_available?: boolean;
}

export interface FeedbackNotification {
  /** The notification's content, as rich text. */
  content?: string;
  subject?: string;
}

/** A survey about a part of the product. The `post_` fields say after which answers a message appears. */
export interface OverallFeedbackOffer {
  id: FeedbackId;
  /** How long the client waits before it shows the survey, in minutes. */
  delay_time?: number | string;
  /** What the survey is about. */
  title?: string;
  /** The survey's text, as rich text. */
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

/** The feedback on a page. The names of its two scores are swapped, as the service expects. */
export interface PageFeedback {
  /** How easy the user finds the page, from "1" to "7". The service expects it under this name. */
  availability_score?: string;
  /** How well the page does what the user needs, from "1" to "7". */
  usefulness_score?: string;
  comment: string;
  url?: string;
}
