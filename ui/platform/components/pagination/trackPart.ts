/** The tracking id of a part of the pager, or `undefined` if the pager isn't tracked. */
export const trackPart = (trackingId: string | undefined, part: string) =>
  trackingId && `${trackingId}--${part}`;
