import { localize } from '@tovu/i18n';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import type { TimeOffRequest } from '../../data/time';
import { formatPeriod, getDayUnit } from '../../parts/formats';
import '../../parts/rows.css';
import './texts';

/** What a row says about some days off. */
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
    <Tag
      label={localize(`site.timeOff.status.${status}`)}
      modifiers={status === 'APPROVED' ? 'm-lime-lighter' : 'm-lemon-lighter'}
    />
  </>
);
