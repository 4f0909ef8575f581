/*
 * Gives the help panel's frame the same wrapper as full pages, under `panel`.
 */
import { HelpPanelFrame } from '../pages/help/HelpPanelFrame';
import { sitePage } from './sitePage';

export const panel = sitePage(<HelpPanelFrame />);
