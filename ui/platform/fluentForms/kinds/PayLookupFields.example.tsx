import { drawLists } from './drawKinds.example';
import { benefitLists } from './lookups/lists/benefitLists';
import { payLists } from './lookups/lists/payLists';
import { placeLists } from './lookups/lists/placeLists';
import { timeLists } from './lookups/lists/timeLists';

export const Pay = () => drawLists(payLists);
export const Benefits = () => drawLists(benefitLists);
export const Places = () => drawLists(placeLists);
export const Time = () => drawLists(timeLists);
