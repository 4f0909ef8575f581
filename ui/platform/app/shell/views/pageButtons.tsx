import { createPortal } from 'react-dom';
import { PORTAL_IDS } from '../../../core/UiConstants';
import { type PartLoader, usePart } from './usePart';

/** Buttons that stand beside every page. Their areas fill them in. */
export const pageButtons: {
  /** Asks what people think of the product. */
  feedback?: PartLoader<object>;
  /** Brings the collapsed global panel back, in the portal that embeds the client. */
  collapsedPanel?: PartLoader<object>;
} = {};

export const FeedbackContainer = () => (
  <PlacedButton load={pageButtons.feedback} placeId="_feedback-button_portal" />
);

export const CollapsiblePanelButtonContainer = () => (
  <PlacedButton load={pageButtons.collapsedPanel} placeId={PORTAL_IDS.EMBED_PANEL_BUTTON_PORTAL} />
);

function PlacedButton({ load, placeId }: { load?: PartLoader<object>; placeId: string }) {
  const place = document.getElementById(placeId);
  const Button = usePart(place ? load : undefined);
  return place && Button ? createPortal(<Button />, place) : null;
}
