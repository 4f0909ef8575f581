import { createPortal } from 'react-dom';
import { PORTAL_IDS } from '../../../core/UiConstants';
import { type PartLoader, usePart } from './usePart';

/**
 * Loaders of the buttons beside each page: one for feedback, and one that expands a collapsed panel. Set when
 * the app starts.
 */
export const pageButtons: {
  /** The button with which the user gives feedback about the page. */
  feedback?: PartLoader<object>;
  /** The button that shows the collapsed panel beside the page again. */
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
