import { localize } from '@tovu/i18n';
import type { JobProgressBarProps } from '../../../components/modals/jobProgressSlot';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { usePart } from '../views/usePart';
import '../../../core/http/texts';

const loadBar = async () =>
  (await loadPart(import('../../../components/display/JobProgressBar'))).JobProgressBar;

/** For job dialogs, which open before anybody knows that there will be one. */
export function JobProgressOnDemand(props: JobProgressBarProps) {
  const Bar = usePart(loadBar, () => props.onReject?.(localize('core.serverError')));
  return Bar ? <Bar {...props} /> : <div className="progress-bar" />;
}
