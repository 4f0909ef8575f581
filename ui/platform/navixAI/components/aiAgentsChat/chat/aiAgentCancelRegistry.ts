const stops = new Map<string, () => void>();

/** How to stop asking for a reply, by the id of its element on the page. */
export const aiAgentCancelRegistry = {
  register(messageId: string, stop: () => void) {
    stops.set(messageId, stop);
  },
  unregister(messageId: string) {
    stops.delete(messageId);
  },
  cancel(messageId: string) {
    const stop = stops.get(messageId);
    stops.delete(messageId);
    stop?.();
  },
};
