import { Config } from '@tovu/runtime';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';

/** Columns of data are always visible; checkboxes, links and actions only where they are supported. */
export function isVisibleColumn({
  control,
  control_support,
}: Pick<ServerColumn, 'control' | 'control_support'>) {
  return !control || Boolean(control_support?.includes(Config.isBlendedUX ? 'BLENDED' : 'SPA'));
}
