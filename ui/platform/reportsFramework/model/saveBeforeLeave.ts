import type { ReportState } from './ReportState';
import { canSaveView } from './savedSettingRights';

/** Whether the view can be saved over, or has to get a name first. */
export const isImplicitSaveAllowed = (view: Pick<ReportState, 'currentSettingsLinks' | 'locked'>) =>
  canSaveView(view);

interface SaveBeforeLeave<Outcome> {
  onTriggerImplicitSave: () => Outcome;
  onTriggerExplicitSave: () => Outcome;
  isImplicitSaveAllowed: boolean;
}

export const triggerSaveReportBeforeLeave = <Outcome>({
  onTriggerImplicitSave,
  onTriggerExplicitSave,
  isImplicitSaveAllowed: isAllowed,
}: SaveBeforeLeave<Outcome>) => (isAllowed ? onTriggerImplicitSave() : onTriggerExplicitSave());
