import { FeedbackButtonContainer } from './FeedbackButtonContainer';
import { ProductFeedbackService } from './ProductFeedbackService';

/** Loads which feedback the service requests, and returns the feedback button for all pages. */
export function startProductFeedback() {
  ProductFeedbackService.start();
  return FeedbackButtonContainer;
}
