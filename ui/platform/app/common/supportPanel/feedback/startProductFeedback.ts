import { FeedbackButtonContainer } from './FeedbackButtonContainer';
import { ProductFeedbackService } from './ProductFeedbackService';

/** Asks the service what it wants to hear, once, and gives the button that each page has. */
export function startProductFeedback() {
  ProductFeedbackService.start();
  return FeedbackButtonContainer;
}
