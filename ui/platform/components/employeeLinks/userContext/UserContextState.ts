import { createContext, useContext } from 'react';

interface UserContextState {
  /** The card is showing another person. */
  isAnimating: boolean;
  onTriggerAnimation: () => void;
}

export const UserContextState = createContext<UserContextState | null>(null);

/** The state of the card around this place; null outside of one. */
export const useUserContext = () => useContext(UserContextState);
