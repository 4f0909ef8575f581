/** The connection to the portal that embeds the client. `ZynPortalMessenger` sets it at start. */
export const embeddingPortal = {
  /** Asks the website that embeds the client to open an address, and returns whether it does. */
  takeAddress: (_address: string) => false,
};
