import { localize } from '@tovu/i18n';
import type { JobProgressBarProps } from '../../../components/modals/jobProgressSlot';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { usePart } from '../views/usePart';
import '../../../core/http/texts';

const loadBar = async () =>
  (await loadPart(import('../../../components/display/JobProgressBar'))).JobProgressBar;

/** The progress bar of dialogs for background jobs. Its code loads when the first of them opens. */
export function JobProgressOnDemand(props: JobProgressBarProps) {
  const Bar = usePart(loadBar, () => props.onReject?.(localize('core.serverError')));
  return Bar ? <Bar {...props} /> : <div className="progress-bar" />;
}
