import { Config } from '@tovu/runtime';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';

/** Data always shows; check boxes, links and actions where they say that they work. */
export function isVisibleColumn({
  control,
  control_support,
}: Pick<ServerColumn, 'control' | 'control_support'>) {
  return !control || Boolean(control_support?.includes(Config.isBlendedUX ? 'BLENDED' : 'SPA'));
}
