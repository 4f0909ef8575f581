import { useState } from 'react';
import { type FeedbackDraft, ProductFeedbackService } from './ProductFeedbackService';

/** What the user has entered for a page or survey. It outlives the component, until it is sent. */
export function useFeedbackDraft(key: string) {
  const [draft, setDraft] = useState<FeedbackDraft>(
    () => ProductFeedbackService.drafts.get(key) ?? {},
  );
  const change = (changes: FeedbackDraft) =>
    setDraft(ProductFeedbackService.changeDraft(key, changes));
  return [draft, change] as const;
}
