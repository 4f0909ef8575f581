import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import type { PivotChartRecord } from '../../orvantis/contract/chartRecords';
import type { SavedTableView } from '../../orvantis/contract/tableRecords';
import { EXECUTION_RESPONSE_CONFIG } from '../../services/reports/executionResponseConfig';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import { ReportAPISettingsService } from '../model/requests/ReportAPISettingsService';
import { isOpenViewGone } from '../model/views/isViewGone';
import type { ViewConfiguration } from '../model/views/viewWrites';
import { createViewOnce } from '../popups/views/createViewOnce';
import { SaveViewPopupContainer } from '../popups/views/SaveViewPopupContainer';
import { ExplorerCharts } from './ExplorerCharts';
import type { ExploredView } from './useExplorerData';

interface SaveAsOptions extends ExploredView {
  /** The view as the page has loaded it. Used if the stored view was deleted meanwhile. */
  loadedView: ReportSettingsResponse;
  /** The pivot explorer's table in its current state. */
  table: SavedTableView;
  /** The pivot explorer's charts. Only needed if the service can't copy them, as their view was deleted. */
  charts: readonly PivotChartRecord[];
  /** Called with the new view once the popup has closed. */
  onSaved: (settingsId: number) => void;
}

/** Opens a popup that saves the pivot explorer's table as a new view. The charts are copied, too. */
export function openSaveViewAs({
  reportKey,
  settingsId,
  reportParameters: parameters,
  additionalFields,
  loadedView,
  table,
  charts,
  onSaved,
}: SaveAsOptions) {
  const requests = new AbortableCollection();
  const service = new ReportAPISettingsService({ abortableContext: requests });
  const createNamed = createViewOnce(reportKey, service);
  let isGone = false;
  /** Remembers if a request has failed because the view was deleted. Throws all other errors again. */
  const noteGone = async (failure: unknown) => {
    isGone = await isOpenViewGone(failure, settingsId, async () => {
      const { savedSettings } = await service.loadAllSavedSettingsForReport(reportKey);
      return savedSettings;
    });
    if (!isGone) throw failure;
  };
  /** The id of the new view, whose charts may not be stored yet. */
  let createdId: number | undefined;
  let savedId: number | undefined;

  const readView = async () => {
    const request = { reportKey, settingsId, parameters, additionalFields };
    try {
      return await service.loadUnconvertedSettingByReportAndId(request);
    } catch (failure) {
      await noteGone(failure);
      return loadedView;
    }
  };
  const create = async (view: ViewConfiguration) => {
    const createFrom = (originalId?: number) =>
      service.createRawSetting(
        reportKey,
        { ...view, settingsId: originalId },
        EXECUTION_RESPONSE_CONFIG,
      );
    if (isGone) return createFrom();
    try {
      return await createFrom(settingsId);
    } catch (failure) {
      await noteGone(failure);
      return createFrom();
    }
  };
  ViewPopupService.showPopup({
    baseId: 'exploreReport-actionSave',
    onAfterClose: () => {
      requests.abortAll();
      if (savedId !== undefined) onSaved(savedId);
    },
    componentElement: (
      <SaveViewPopupContainer
        isCreateNew
        isEditNameAndDescriptionOnly
        currentSetting={readView}
        onSave={(view) =>
          createNamed(view.name, async (lostId) => {
            const madeId = createdId ?? lostId;
            const settingsConfig = { ...view, insightExplorerConfig: table };
            const saved = await (madeId === undefined
              ? create(settingsConfig)
              : service.updateSettingsAttributes({
                  reportKey,
                  settingsId: Number(madeId),
                  settingsConfig,
                }));
            createdId = saved.id;
            if (isGone) await replaceCharts(new ExplorerCharts(reportKey, saved.id), charts);
            savedId = saved.id;
          })
        }
      />
    ),
  });
}

/** Replaces the charts of a new view, which may have started with those of the default view. */
async function replaceCharts(made: ExplorerCharts, charts: readonly PivotChartRecord[]) {
  const others = await made.reload();
  if (others.length) await made.remove(others.flatMap(({ id }) => id ?? []));
  for (const chart of charts) await made.create(chart);
}
