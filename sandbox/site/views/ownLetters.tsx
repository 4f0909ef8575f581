/*
 * Provides the user's own letters; only the module distinguishes this `letters` from the other.
 */
import { OwnLettersPage } from '../pages/letters/OwnLettersPage';
import { sitePage } from './sitePage';

export const letters = sitePage(<OwnLettersPage />);
