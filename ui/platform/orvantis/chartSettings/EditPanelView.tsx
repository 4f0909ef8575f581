/*
 * Lays out the form of the edit panel: a button for each chart type, two tabs, and the section of
 * the selected tab. It keeps no state of its own, since type and tab are both part of the state
 * that it receives, and it passes state and change on to the section as they are.
 */
import { localize } from '@tovu/i18n';
import { ChartFormGroup } from '../../charts/settings/ChartFormGroup';
import { ChartTypeButton } from '../../charts/settings/ChartTypeButton';
import { TabsNav } from '../../components/tabs/TabsNav';
import { PIVOT_CHART_TYPES } from '../contract/chartRecords';
import { PIVOT_CHART_TYPE_CONFIG } from '../rules/chartTypes';
import { EXPLORE_TRACKING_IDS } from '../rules/exploreConstants';
import { EditPanelSection } from './EditPanelSection';
import type { ChartChoices, ChartEditState, EditPanelTab } from './model/ChartEditState';
import { ThresholdView } from './threshold/ThresholdView';
import './texts';

/** Props of all sections of a chart's settings. */
export interface ChartEditProps {
  state: ChartEditState;
  /**
   * The function gets the state at the time of the update and returns only the choices that
   * change, so several edits in a row build on each other.
   */
  change: (getChanges: (state: ChartEditState) => Partial<ChartChoices>) => void;
}

/** The selection of a chart's type, and below it the settings that depend on the type. */
export function EditPanelView({ state, change }: ChartEditProps) {
  // With the tab in the edited state, a failed check can bring up the tab that holds the missing
  // entry.
  const { type, tab } = state;
  // Only the selected section is mounted, so whatever must survive a change of tab has to be in
  // state.
  return (
    <div className="c-chart-form">
      <ChartFormGroup title={localize('reports.chartType')} isRequired>
        <div className="c-chart-form__types">
          {Object.values(PIVOT_CHART_TYPES).map((id) => {
            const { icon, displayName } = PIVOT_CHART_TYPE_CONFIG[id];
            return (
              <ChartTypeButton
                key={id}
                icon={icon}
                label={displayName}
                tooltip={displayName}
                isActive={id === type}
                trackingId={EXPLORE_TRACKING_IDS.CHART_TYPE_BUTTONS[id]}
                onClick={() => change(() => ({ type: id }))}
              />
            );
          })}
        </div>
      </ChartFormGroup>
      <TabsNav
        items={[
          { id: 'settings', label: localize('core.settings') },
          { id: 'threshold', label: localize('reports.threshold.title') },
        ]}
        selectedItemId={tab}
        onNavigate={(id) => change(() => ({ tab: id as EditPanelTab }))}
      />
      {tab === 'threshold' ? (
        <ThresholdView state={state} change={change} />
      ) : (
        <EditPanelSection state={state} change={change} />
      )}
    </div>
  );
}
