/*
 * Connects the feedback button to the feedback offered for the current page. The offer found for
 * the route decides whether the button shows, feeds the hooks for notifications and surveys, and
 * goes to the panel on a click. The panel's code loads on demand, and the panel is opened under an
 * id of its own, by which the button knows to hide and the cleanup knows what to close.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef, useState } from 'react';
import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { messagePort } from '../../../../core/http/messagePort';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../../core/react/hooks/modifierHooks';
import { useSameWhileEqual } from '../../../../core/react/hooks/useSameWhileEqual';
import { Router } from '../../../../core/router/Router';
import { splitQuery } from '../../../../core/router/routes';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import type { PageFeedbackOffer } from '../../../../services/productFeedback/productFeedbackRecords';
import { FeedbackButtonView } from './FeedbackButtonView';
import { ProductFeedbackService } from './ProductFeedbackService';
import { useFeedbackNotification, useSurveys } from './useFeedbackPopups';
import '../../../../core/http/texts';

/**
 * A symbol equals nothing but itself, so this id can't collide with the id of another panel.
 */
const FEEDBACK_PANEL_ID = Symbol('Feedback Panel');
const closePanel = () => GlobalPanelService.close(FEEDBACK_PANEL_ID);

/** A button for feedback about the page. Now and then, surveys about the product open by themselves. */
export function FeedbackButtonContainer() {
  const offer = useOffer();
  useFeedbackNotification(offer);
  useSurveys(useObservableValue(ProductFeedbackService.overalls.list), offer);
  const [isLoading, open] = usePanel();
  const isPanelOpen = useObservableValue(GlobalPanelService.panelId) === FEEDBACK_PANEL_ID;
  // The button needs a complete offer, whereas the hooks above get the offer even if its button
  // isn't available.
  const isOffered = Boolean(offer?.id && offer.page && offer.url && offer.button_available);
  return (
    <FeedbackButtonView
      isVisible={isOffered && !isPanelOpen}
      isLoading={isLoading}
      isMobile={useIsMobileBreakpoint()}
      onClick={() => offer && open(offer)}
    />
  );
}
FeedbackButtonContainer.displayName = 'FeedbackButtonContainer';

/** Returns which feedback the service requests for the current page. */
function useOffer() {
  const offers = useObservableValue(ProductFeedbackService.pages.list);
  // Drops the query before the comparison, so that an offer's `url` matches the page whatever its
  // parameters are.
  const [route] = splitQuery(Router.getFullPath());
  return useSameWhileEqual(offers.find(({ url }) => url === route));
}

/** Opens the feedback panel, whose code loads at the first click. Leaving the page closes the panel. */
function usePanel() {
  const [isLoading, setIsLoading] = useState(false);
  // A ref rather than state, because `open` has to see the current value after its `await`, not
  // the one from the render in which it was created.
  const isPageThere = useRef(true);
  useEffect(() => {
    // Set again here because React's strict mode runs the cleanup and then the effect once more on
    // the same component, which would otherwise leave the ref false.
    isPageThere.current = true;
    return () => {
      isPageThere.current = false;
      closePanel();
    };
  }, []);
  const open = async (offer: PageFeedbackOffer) => {
    setIsLoading(true);
    try {
      const { FeedbackPanelContainer } = await loadPart(import('./FeedbackPanelContainer'));
      // The user may have left while the code was loading. The cleanup has already run by then, so
      // a panel opened now would stay open over the next page.
      if (!isPageThere.current) return;
      const panel = <FeedbackPanelContainer feedbackParams={offer} onClose={closePanel} />;
      GlobalPanelService.open(panel, FEEDBACK_PANEL_ID);
    } catch (error) {
      console.error(error);
      // Tells the user that the panel couldn't be opened. The `finally` below then ends the
      // loading state, so another click can try again.
      messagePort.error({ content: localize('core.connectionLost') });
    } finally {
      setIsLoading(false);
    }
  };
  // Keeps the tuple type. Without `as const`, each element would have the union type and `open`
  // couldn't be called.
  return [isLoading, open] as const;
}
