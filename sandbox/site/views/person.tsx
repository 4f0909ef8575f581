/*
 * Provides the page of one person, which the client looks up as `profile`.
 */
import { PersonPage } from '../pages/person/PersonPage';
import { sitePage } from './sitePage';

export const profile = sitePage(<PersonPage />);
