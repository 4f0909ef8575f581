import { readRecords } from '../../core/collections/readRecords';
import type { AbortableCollection } from '../../core/http/AbortableCollection';
import type { RequestOptions } from '../../core/http/requestTypes';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import { assertAbortableContext } from './assertAbortableContext';
import { getReportPath, getViewPath } from './reportAddresses';
import { type ReportParameters, toReportQuery } from './reportParamsCodec';
import type { ReportSettingsResponse, SavedReportSetting } from './reportViewRecords';

export interface StoredViewRequest {
  reportKey: string;
  settingsId: number | string;
  parameters?: ReportParameters;
  /** Columns that the page around the report needs, whether the view shows them or not. */
  additionalFields?: readonly string[];
}

interface DefaultMark {
  reportKey: string;
  settingsId: number | string;
  isDefault: boolean;
  responseConfig?: RequestOptions;
}

/** Loads and changes saved views of reports. Requests are aborted when their report unmounts. */
export class ReportViewRequests extends DataService {
  constructor({ abortableContext }: { abortableContext: AbortableCollection }) {
    assertAbortableContext(abortableContext);
    super({ abortableContext });
  }

  loadUnconvertedSettingByReportAndId({
    reportKey,
    settingsId,
    parameters,
    additionalFields,
  }: StoredViewRequest) {
    return this.read<ReportSettingsResponse>(
      getViewPath(reportKey, settingsId),
      toReportQuery(parameters, additionalFields),
      undefined,
      EXPLAINED_IN_PLACE,
    );
  }

  async loadAllSavedSettingsForReport(reportKey: string) {
    const { saved_settings } = await this.read<{ saved_settings?: SavedReportSetting[] | null }>(
      `${getReportPath(reportKey)}/settings`,
      undefined,
      undefined,
      EXPLAINED_IN_PLACE,
    );
    // A response without the list of views is an error. Otherwise, all views would seem to be deleted.
    if (saved_settings === undefined) {
      throw new Error('The service has answered without the views.');
    }
    const savedSettings = readRecords(saved_settings).map((view) => ({
      ...view,
      access: view.access ?? {},
    }));
    return { savedSettings };
  }

  async createView(reportKey: string, view: object, options: RequestOptions = EXPLAINED_IN_PLACE) {
    const path = `${getReportPath(reportKey)}/settings`;
    return checkView(
      await this.post<ReportSettingsResponse>(path, view, undefined, toWriteOptions(options)),
    );
  }

  async updateView(
    { reportKey, settingsId }: StoredViewRequest,
    view: object,
    options: RequestOptions = EXPLAINED_IN_PLACE,
  ) {
    const path = getViewPath(reportKey, settingsId);
    return checkView(
      await this.put<ReportSettingsResponse>(path, view, undefined, toWriteOptions(options)),
    );
  }

  deleteSettings(reportKey: string, settingsId: number | string) {
    const path = getViewPath(reportKey, settingsId);
    return this.delete(path, undefined, undefined, EXPLAINED_IN_PLACE);
  }

  /** Sets whether the user's report opens with this view. */
  updatePersonalDefaultSetting({
    reportKey,
    settingsId,
    isDefault,
    responseConfig = EXPLAINED_IN_PLACE,
  }: DefaultMark) {
    return this.post<{ default?: boolean } | null>(
      `${getReportPath(reportKey)}/settings/default`,
      { id: settingsId, default: isDefault },
      undefined,
      toWriteOptions(responseConfig),
    );
  }
}

/** Throws if the response doesn't contain the view, since the view may not have been stored. */
function checkView(answer: ReportSettingsResponse | null) {
  if (!answer?.settings) throw new Error('The service has answered without the saved view.');
  return answer;
}

/** Makes a request resolve with the body of the response, even if it creates a record. */
const toWriteOptions = (options: RequestOptions) => ({ ...options, fullResponse: false });
