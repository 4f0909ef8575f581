import { localize } from '@tovu/i18n';
import { Icon } from '../icons/Icon';
import { SortingOption } from './SortingOption';
import './texts';

/** Shows a sort direction as letters or as an arrow. */
export const DirectionSign = ({
  setting,
  direction,
}: {
  setting: SortingOption;
  direction: boolean;
}) =>
  setting.indicator === SortingOption.Indicator.AZ ? (
    <span>{localize(direction ? 'core.A-Z' : 'core.Z-A')}</span>
  ) : (
    <Icon icon={direction ? 'icon-ascending' : 'icon-descending'} />
  );
