const stops = new Map<string, () => void>();

/** Functions that stop the requests for a reply, by the id of the reply's element on the page. */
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
