/*
 * Renders a request's period, kind, length and status as a fragment, so the caller must supply the
 * row element around it. The status is part of a text key, so each status needs its own text.
 */
import { localize } from '@tovu/i18n';
import type { TimeOffRequest } from '../../data/time';
import { formatPeriod, getDayUnit } from '../../parts/formats';
import { StatusTag } from '../../parts/StatusTag';
import '../../parts/rows.css';
import './texts';

/** The content of a row about a request for time off. */
export const TimeOffSummary = ({
  request: { from, to, label, days, status },
}: {
  request: TimeOffRequest;
}) => (
  <>
    <div className="site-rows__text">
      <strong>{formatPeriod(from, to)}</strong>
      <span>
        {label}, {days} {getDayUnit(days)}
      </span>
    </div>
    <StatusTag status={status} label={localize(`site.timeOff.status.${status}`)} />
  </>
);
