/*
 * Creates the TimeOffPage element once, on import, for `sitePage` to wrap.
 */
import { sitePage } from '../../parts/sitePage';
import { TimeOffPage } from './TimeOffPage';

export const timeoff = sitePage(<TimeOffPage />);
