import { type CardResize, createCardLayout } from '../../charts/cards/createCardLayout';

/** Charts stand in rows of one height. */
export const chartLayout = createCardLayout('contentWidth', 'contentHeight');

export type ResizeChart = (resize: CardResize<number, 'contentWidth' | 'contentHeight'>) => void;
