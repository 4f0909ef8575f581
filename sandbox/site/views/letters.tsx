/*
 * Provides the letters page as `letters`, a name that `ownLetters.tsx` exports too.
 */
import { LettersPage } from '../pages/letters/LettersPage';
import { sitePage } from './sitePage';

export const letters = sitePage(<LettersPage />);
