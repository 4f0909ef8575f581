import { localize } from '@tovu/i18n';
import type { RequestOptions } from '../../../core/http/requestTypes';
import { isDefined } from '../../../runtime/objects/objectUtils';
import {
  ReportViewRequests,
  type StoredViewRequest,
} from '../../../services/reports/ReportViewRequests';
import type {
  ReportSettingsResponse,
  ReportViewAttributes,
} from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../reportConstants';
import { calculateVisibleSettings } from '../savedSettings';
import { loadedSettings } from '../views/loadedSettings';
import { createdSettings, updatedSettings } from '../views/savedViews';
import { getViewSettings } from '../views/storedSettings';
import {
  getWritableView,
  settingsForSaving,
  transformSettingsAttributesForSaving,
  type ViewConfiguration,
} from '../views/viewWrites';
import '../texts';

interface ViewToSave {
  reportKey: string;
  reportState: ReportState;
  reportTopLevelAttrs: ReportViewAttributes;
  responseConfig?: RequestOptions;
}

export interface SavedReport {
  /** Merges the result of the save into the latest state. Later changes still count as unsaved. */
  applyTo: (state: ReportState) => ReportState;
  /** What went wrong, although the view itself was stored. */
  warnings: string[];
}

/** The saved views of one report on the screen. */
export class ReportAPISettingsService extends ReportViewRequests {
  /** Loads a view and converts it for the report's state. */
  async loadReportSettings(request: StoredViewRequest) {
    return loadedSettings(
      request.reportKey,
      await this.loadUnconvertedSettingByReportAndId(request),
    );
  }

  /** Converts a view that the page around the report loads itself. */
  async customizedLoadSavedSettings(
    load: (reportKey: string, settingsId: number | string) => PromiseLike<ReportSettingsResponse>,
    reportKey: string,
    settingsId: number | string,
  ) {
    return loadedSettings(reportKey, await load(reportKey, settingsId));
  }

  /** Loads the saved views in the order in which they are listed. */
  async loadSavedSettingsWithPostProcess({
    reportKey,
    settingsId,
  }: {
    reportKey: string;
    settingsId?: number | string;
  }) {
    const { savedSettings } = await this.loadAllSavedSettingsForReport(reportKey);
    return calculateVisibleSettings(savedSettings, settingsId);
  }

  save({ isCreateNew, ...view }: ViewToSave & { isCreateNew?: boolean; madeId?: number }) {
    return isCreateNew ? this.create(view) : this.update(view);
  }

  async create({
    reportKey,
    reportState: sent,
    madeId,
    ...request
  }: ViewToSave & {
    /** The id of the view, if an earlier save has created it but its response was lost. */
    madeId?: number;
  }): Promise<SavedReport> {
    const { reportTopLevelAttrs, responseConfig } = request;
    // The copy of a locked view isn't locked, so that the user can change it.
    const { locked = false } = reportTopLevelAttrs;
    const body = settingsForSaving(sent, { ...reportTopLevelAttrs, locked });
    const stored = await (madeId === undefined
      ? this.createView(reportKey, body, responseConfig)
      : this.updateView({ reportKey, settingsId: madeId }, body, responseConfig));
    const marked = await this.markDefault({ reportKey, settingsId: stored.id, ...request });
    const view = { ...stored, default: marked.isDefault };
    return {
      applyTo: (state) => createdSettings({ view, sent }, state),
      warnings: marked.warnings,
    };
  }

  async update({ reportKey, reportState: sent, ...request }: ViewToSave): Promise<SavedReport> {
    const { reportTopLevelAttrs, responseConfig } = request;
    const { settingsId } = sent;
    const body = settingsForSaving(sent, reportTopLevelAttrs);
    const [stored, marked] = await Promise.all([
      this.updateView({ reportKey, settingsId }, body, responseConfig),
      this.markDefault({ reportKey, settingsId, ...request }),
    ]);
    const listed = await this.loadSavedSettingsWithPostProcess({ reportKey, settingsId }).catch(
      () => undefined,
    );
    const view = { ...stored, default: marked.isDefault };
    return {
      applyTo: (state) => updatedSettings({ view, sent }, state, listed),
      warnings: [...marked.warnings, ...(listed ? [] : [localize('reports.savedButNotListed')])],
    };
  }

  /** Sets whether a stored view is the default. Never rejects: a retry would create a second view. */
  private async markDefault({
    reportKey,
    settingsId,
    reportTopLevelAttrs: { default: isDefault },
    responseConfig,
  }: Omit<ViewToSave, 'reportState'> & { settingsId: number }) {
    if (isDefault === undefined) return { warnings: [] };
    const mark = { reportKey, settingsId, isDefault, responseConfig };
    try {
      const answer = await this.updatePersonalDefaultSetting(mark);
      return { isDefault: answer?.default ?? isDefault, warnings: [] };
    } catch {
      return { warnings: [localize('reports.savedButNotDefault')] };
    }
  }

  /** Creates a view from a given configuration, such as a table of the pivot explorer. */
  createRawSetting(reportKey: string, configuration: ViewConfiguration, options?: RequestOptions) {
    const view = {
      ...transformSettingsAttributesForSaving(configuration),
      original_settings_id: configuration.settingsId || SYSTEM_DEFAULT_VIEW_ID,
    };
    return this.createView(reportKey, view, options);
  }

  /** Changes some attributes of a stored view. Resolves with the updated view. */
  async updateSettingsAttributes({
    reportKey,
    settingsId,
    settingsConfig,
    runImmediately,
  }: {
    reportKey: string;
    settingsId: number;
    settingsConfig: ViewConfiguration;
    /** Whether the view runs as soon as it opens. */
    runImmediately?: boolean;
  }) {
    const stored = await this.loadUnconvertedSettingByReportAndId({ reportKey, settingsId });
    const { default: isDefault, settings = stored.settings } = settingsConfig;
    const view = {
      ...getWritableView(stored),
      ...transformSettingsAttributesForSaving(settingsConfig),
      ...(isDefined(runImmediately) && {
        settings: { ...settings, run_immediately: runImmediately },
      }),
    };
    const [updated] = await Promise.all([
      this.updateView({ reportKey, settingsId }, view),
      isDefault !== undefined &&
        this.updatePersonalDefaultSetting({ reportKey, settingsId, isDefault }),
    ]);
    return updated;
  }

  /** The current view as JSON, for the classic page around the report. */
  serializeSettings(reportState: ReportState) {
    const { settingsId: id, settingsName: name } = reportState;
    return JSON.stringify({ ...getViewSettings({ reportState }), id, name });
  }
}
