import { RANGE_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { readText } from '../../parameterValues';
import { PillContent, type PillContentProps } from '../../pills/PillContent';
import { PayPeriodProfilePill } from './PayPeriodProfilePill';

/** The pill that shows a report's dates. Only a pay period can be changed in the pill itself. */
export const DateSelectorPill = (props: PillContentProps) =>
  readText(props.parameters?.RangeType) === RANGE_TYPE.PAY_PERIOD ? (
    <PayPeriodProfilePill {...props} />
  ) : (
    <PillContent {...props} />
  );
