/*
 * Four galleries of lookups for pay, benefits, places and time, each passing its own group of
 * lists to `renderLists` as a whole.
 */
import { benefitLists } from './lookups/lists/benefitLists';
import { payLists } from './lookups/lists/payLists';
import { placeLists } from './lookups/lists/placeLists';
import { timeLists } from './lookups/lists/timeLists';
import { renderLists } from './renderKinds.example';

export const Pay = () => renderLists(payLists);
export const Benefits = () => renderLists(benefitLists);
export const Places = () => renderLists(placeLists);
export const Time = () => renderLists(timeLists);
