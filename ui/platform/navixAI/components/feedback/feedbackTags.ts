/*
 * Defines what the feedback form offers and what it hands to `onSend`. The keys of the tag tables
 * are the names that are sent, and the values lead to the labels.
 */
import { createMessageTable } from '../../../components/LibraryConstants';
import './texts';

export const FEEDBACK_DISPOSITION = { NEGATIVE: 0, POSITIVE: 1 } as const;
/**
 * The union 0 | 1, derived from the object above so that the two can't drift apart.
 */
export type FeedbackDisposition = (typeof FEEDBACK_DISPOSITION)[keyof typeof FEEDBACK_DISPOSITION];

/** The names and labels of the feedback form's checkboxes, in their order. */
export type FeedbackTags = Readonly<Record<string, string | undefined>>;

export interface FeedbackResult {
  /** Whether the answer has helped. */
  score: boolean;
  /**
   * Passed as the user typed it, and '' if nothing was written.
   */
  comment: string;
  /** The names of the selected tags. */
  tags: string[];
}

/**
 * The order here is the order of the checkboxes and of the names in `FeedbackResult.tags`.
 */
export const DEFAULT_POSITIVE_FEEDBACK_TAGS: FeedbackTags = createMessageTable({
  clear: 'navixAI.feedback.positiveTags.clear',
  relevant: 'navixAI.feedback.positiveTags.relevant',
  structured: 'navixAI.feedback.positiveTags.structured',
  accurate: 'navixAI.feedback.positiveTags.accurate',
  solved: 'navixAI.feedback.positiveTags.solved',
});

/**
 * `other` takes its label from the general `core` texts; the rest have texts of their own.
 */
export const DEFAULT_NEGATIVE_FEEDBACK_TAGS: FeedbackTags = createMessageTable({
  incorrect: 'navixAI.feedback.negativeTags.incorrect',
  unresolved: 'navixAI.feedback.negativeTags.unresolved',
  unformatted: 'navixAI.feedback.negativeTags.unformatted',
  offensive: 'navixAI.feedback.negativeTags.offensive',
  other: 'core.other',
});
