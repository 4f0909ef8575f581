/*
 * Decides from an offer's rules and the user's two scores whether a message follows. Without rules
 * for the scores it always does if enabled; otherwise one met rule is enough.
 */
import type { OverallFeedbackOffer } from '../../../../services/productFeedback/productFeedbackRecords';

/** Whether a message to the user follows a survey, which can depend on the user's answers. */
export function isMessageDue(offer: OverallFeedbackOffer, capabilities: number, easeOfUse: number) {
  if (!offer.post_submission_enabled) return false;
  const { post_capabilities_enabled: isByCapabilities, post_ease_of_use_enabled: isByEase } = offer;
  if (!isByCapabilities && !isByEase) return true;
  return (
    (isByCapabilities &&
      meets(capabilities, offer.post_capabilities_condition, offer.post_capabilities_score)) ||
    (isByEase &&
      meets(easeOfUse, offer.post_ease_of_use_condition, offer.post_ease_of_use_score)) ||
    false
  );
}

/**
 * An unknown condition is never met, nor is a missing score, which becomes `NaN`. The score `'1'`
 * equals the answer 1.
 */
function meets(answer: number, condition?: string, score?: number | string) {
  if (condition === '>=') return answer >= Number(score);
  if (condition === '<=') return answer <= Number(score);
  return condition === '=' && answer === Number(score);
}
