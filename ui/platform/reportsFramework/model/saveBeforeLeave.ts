import type { ReportState } from './ReportState';
import { canSaveView } from './savedSettingRights';

/** Whether the view can be overwritten. Otherwise the user has to enter a name first. */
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
