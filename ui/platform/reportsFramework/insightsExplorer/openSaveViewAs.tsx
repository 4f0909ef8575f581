import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import type { SavedTableView } from '../../orvantis/contract/tableRecords';
import { createOnce } from '../../services/createOnce';
import { EXECUTION_RESPONSE_CONFIG } from '../../services/reports/executionResponseConfig';
import { ReportAPISettingsService } from '../model/requests/ReportAPISettingsService';
import { isOwnedByUser } from '../popups/sharing/sharing';
import { SaveViewPopupContainer } from '../popups/views/SaveViewPopupContainer';
import type { ExploredView } from './useExplorerData';

interface SaveAsOptions extends ExploredView {
  /** As it is on the page. */
  table: SavedTableView;
  /** Called with the new view once the popup has closed. */
  onSaved: (settingsId: number) => void;
}

/** Asks for the name of a new view, and saves it with the table. Its charts are those of the old one. */
export function openSaveViewAs({
  reportKey,
  settingsId,
  reportParameters: parameters,
  additionalFields,
  table,
  onSaved,
}: SaveAsOptions) {
  const requests = new AbortableCollection();
  const service = new ReportAPISettingsService({ abortableContext: requests });
  const create = createOnce(async () => {
    const { savedSettings } = await service.loadAllSavedSettingsForReport(reportKey);
    return savedSettings.filter(({ owner }) => !owner || isOwnedByUser(owner));
  });
  let savedId: number | undefined;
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
        currentSetting={() =>
          service.loadUnconvertedSettingByReportAndId({
            reportKey,
            settingsId,
            parameters,
            additionalFields,
          })
        }
        onSave={(view) =>
          create(view.name, async (madeId) => {
            const configuration = { ...view, settingsId, insightExplorerConfig: table };
            const saved = await (madeId === undefined
              ? service.createRawSetting(reportKey, configuration, EXECUTION_RESPONSE_CONFIG)
              : service.updateSettingsAttributes({
                  reportKey,
                  settingsId: Number(madeId),
                  settingsConfig: configuration,
                }));
            savedId = saved.id;
          })
        }
      />
    ),
  });
}
