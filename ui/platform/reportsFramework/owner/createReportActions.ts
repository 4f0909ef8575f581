import type { ReportActionsApi } from '../api/ReportActionsApi';
import { addFields } from './addFields';
import type { ReportOwner } from './createReportOwner';

/** What a host can do with a report by buttons of its own. */
export const createReportActions = ({
  store,
  runner,
  handlers,
}: ReportOwner): ReportActionsApi => ({
  async saveAndRun({ isCreateNew = false, ...reportTopLevelAttrs }, { view_mode } = {}) {
    const { state, props } = store;
    const reportState = { ...state, schedule: null, view_mode };
    const { applyTo } = await runner.facade.saveReportSettings({
      ...{ reportKey: props.reportKey, reportState, reportTopLevelAttrs, isCreateNew },
    });
    return applyTo(reportState);
  },
  getCurrentSettingsPersisted: handlers.onGetCurrentSettingsPersisted,
  async addFields(names, isKeepCurrent) {
    const available = await runner.loadFields();
    const { selectedFieldsNames, result } = addFields({
      ...{ available, names, isKeepCurrent, current: store.state.fields },
    });
    await handlers.onSaveReportColumnSettings({ selectedFieldsNames });
    return result;
  },
});
