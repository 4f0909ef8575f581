/*
 * Shows the summary block with invented figures and with none. Both inputs pass through
 * `convertSummaryData`, whose result can be empty, hence the checks before rendering.
 */
import { convertSummaryData } from '../../model/reportSummary';
import { SummaryContainer } from './SummaryContainer';

const LEFT = { label: 'Left', count: '14', percent: '11.7%', avg_length: '3.2 years' };
const JOINED = { label: 'Joined', count: '22', percent: '18.3%' };

/**
 * Covers plain figures, a group with its own figures, and a group whose empty list leads to a
 * message.
 */
const summary = convertSummaryData({
  turnover_summary: [
    LEFT,
    JOINED,
    { label: 'Halden & Voss Inc.', items: [{ ...LEFT, count: '9' }, JOINED] },
    { label: 'Halden & Voss Iberia S.L.', items: [] },
  ],
});
const empty = convertSummaryData({ turnover_summary: [] });

export const Turnover = () => summary && <SummaryContainer summary={summary} />;

export const WithoutFigures = () => empty && <SummaryContainer summary={empty} />;
