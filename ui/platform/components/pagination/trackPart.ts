/** The tracking id of a part of the pager; a pager without one isn't tracked. */
export const trackPart = (trackingId: string | undefined, part: string) =>
  trackingId && `${trackingId}--${part}`;
