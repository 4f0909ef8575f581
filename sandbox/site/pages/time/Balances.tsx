import { localize } from '@tovu/i18n';
import { formatNumber } from '../../../../ui/platform/core/numbers/numberFormatUtils';
import type { TimeOff } from '../../data/time';
import { getDayUnit } from '../../parts/formats';
import './Balances.css';
import './texts';

/** The remaining days for each kind of time off. */
export const Balances = ({ balances }: Pick<TimeOff, 'balances'>) => (
  <dl className="site-balances">
    {balances.map(({ kind, label, days_left, allowance }) => (
      <div key={kind}>
        <dt>
          {label}
          <small>{localize('site.timeOff.ofDays', { days: formatNumber(allowance) })}</small>
        </dt>
        <dd>
          <strong>{formatNumber(days_left)}</strong> {getDayUnit(days_left)}
        </dd>
      </div>
    ))}
  </dl>
);
