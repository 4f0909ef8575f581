/** The portal whose app shows the client, if any; whoever talks to it fills this in at start. */
export const embeddingPortal = {
  /** Hands an address over to be opened there, and tells whether it was taken. */
  takeAddress: (_address: string) => false,
};
