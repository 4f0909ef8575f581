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
  /** Lays what the save has brought over the newest state. What changed meanwhile stays changed. */
  applyTo: (state: ReportState) => ReportState;
  /** The view is stored, but these things went wrong. */
  warnings: string[];
}

/** The saved views of one report on the screen. */
export class ReportAPISettingsService extends ReportViewRequests {
  /** The view as the state has it. */
  async loadReportSettings(request: StoredViewRequest) {
    return loadedSettings(
      request.reportKey,
      await this.loadUnconvertedSettingByReportAndId(request),
    );
  }

  /** The same for hosts that bring the view themselves. */
  async customizedLoadSavedSettings(
    load: (reportKey: string, settingsId: number | string) => PromiseLike<ReportSettingsResponse>,
    reportKey: string,
    settingsId: number | string,
  ) {
    return loadedSettings(reportKey, await load(reportKey, settingsId));
  }

  /** The saved views as they are listed. */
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
    /** The view is there already, from a save whose answer was lost. */
    madeId?: number;
  }): Promise<SavedReport> {
    const { reportTopLevelAttrs, responseConfig } = request;
    // The copy of a locked view is there to be changed.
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

  /** The view is stored all the same if this fails: to save it again would make a second one. */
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

  /** Makes a view of what the caller has, such as a table of the explorer. */
  createRawSetting(reportKey: string, configuration: ViewConfiguration, options?: RequestOptions) {
    const view = {
      ...transformSettingsAttributesForSaving(configuration),
      original_settings_id: configuration.settingsId || SYSTEM_DEFAULT_VIEW_ID,
    };
    return this.createView(reportKey, view, options);
  }

  /** Changes some of a stored view, and nothing else of it. Resolves with the view as it is now. */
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

  /** The view on the screen as a text, for pages that take it along. */
  serializeSettings(reportState: ReportState) {
    const { settingsId: id, settingsName: name } = reportState;
    return JSON.stringify({ ...getViewSettings({ reportState }), id, name });
  }
}
