import { useState } from 'react';
import { type FeedbackDraft, ProductFeedbackService } from './ProductFeedbackService';

/** What has been entered for a page or survey. It stays when its place goes, until it is sent. */
export function useFeedbackDraft(key: string) {
  const { drafts } = ProductFeedbackService;
  const [draft, setDraft] = useState<FeedbackDraft>(() => drafts.get(key) ?? {});
  const change = (changes: FeedbackDraft) => {
    const next = { ...drafts.get(key), ...changes };
    drafts.set(key, next);
    setDraft(next);
  };
  return [draft, change] as const;
}
