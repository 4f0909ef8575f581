import { type CardResize, createCardLayout } from '../../charts/cards/createCardLayout';

/** Lays out charts in rows. All charts in a row have the same height. */
export const chartLayout = createCardLayout('contentWidth', 'contentHeight');

export type ResizeChart = (resize: CardResize<number, 'contentWidth' | 'contentHeight'>) => void;
