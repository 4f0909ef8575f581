import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { AdditionalSettingsService } from './AdditionalSettingsService';

interface SettingsOwner {
  /** Returns the report's latest parameters, which may have changed while the form was open. */
  getSelectors: () => readonly ReportSelector[];
  /** Called with all parameters of the report, such as its period, the changed one last. */
  onApply: (selectors: ReportSelector[]) => unknown;
}

/** Opens the form for a report's additional settings. */
export function openAdditionalSettings({ getSelectors, onApply }: SettingsOwner) {
  const selector = AdditionalSettingsService.getSelector(getSelectors());
  if (!selector) return undefined;
  const apply = (changed: ReportSelector) =>
    onApply([...getSelectors().filter(({ type }) => type !== changed.type), changed]);
  return openPart(AdditionalSettingsService.getSettingsContent([selector]), (Content) => {
    if (!Content) return;
    SidePanelService.showSidePanel({
      context: 'additional-settings-panel',
      componentElement: <Content selector={selector} onApply={apply} />,
    });
  });
}
