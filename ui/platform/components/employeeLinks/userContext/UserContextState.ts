import { createContext, useContext } from 'react';

interface UserContextState {
  /** Whether the next employee's data is fading in. */
  isAnimating: boolean;
  onTriggerAnimation: () => void;
}

export const UserContextState = createContext<UserContextState | null>(null);

/** The state of the surrounding employee card, or null outside of a card. */
export const useUserContext = () => useContext(UserContextState);
