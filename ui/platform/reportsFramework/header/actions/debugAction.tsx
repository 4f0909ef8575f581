/*
 * Builds the debug entry of a report's menu, a submenu whose entries load the code of a popup when
 * clicked and then show it. The rights in the report's state decide whether the entry exists and
 * what the submenu holds. Both popups are opened under the same base id and get the report's key
 * from the host.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { OwnedReport } from '../../api/useReport';
import { isBackgroundExportInProcess, isLoadingPrevented } from '../../model/ReportState';
import type { ReportAction } from './ReportAction';
import '../texts';

const BASE_ID = 'DEBUG';

/**
 * The state is read inside the callback, so the popup gets the settings id that holds once its
 * code has arrived, not the one at the click.
 */
const showQueries = ({ getHost, getState }: OwnedReport) =>
  openPart(import('../../popups/debug/DebugSqlQueryPopup'), ({ DebugSqlQueryPopup }) =>
    ViewPopupService.showPopup({
      baseId: BASE_ID,
      componentElement: (
        <DebugSqlQueryPopup reportId={getHost().reportKey} settingsId={getState().settingsId} />
      ),
    }),
  );

const showInfo = ({ getHost }: OwnedReport) =>
  openPart(import('../../popups/debug/DebugInfoPopup'), ({ DebugInfoPopup }) =>
    ViewPopupService.showPopup({
      baseId: BASE_ID,
      componentElement: <DebugInfoPopup reportId={getHost().reportKey} />,
    }),
  );

const buildEntry = (key: string, labelKey: string, onClick: () => void): MenuItem => {
  const label = localize(labelKey);
  return {
    component: StyledButton,
    props: { key, label, ariaLabel: label, noPresetStyles: true, onClick },
  };
};

/** Shows how the service runs the report. Also available while the report is loading. */
export const debugAction: ReportAction = {
  isVisible({ getState }) {
    // Without access data both rights count as missing, and the entry is hidden.
    const { access } = getState();
    return Boolean(access?.debug_information_available || access?.debug_queries_available);
  },
  isDisabled({ getState }) {
    const state = getState();
    // A plain LOADING state passes both checks, which keeps the entry usable while the report
    // runs.
    return isLoadingPrevented(state) || isBackgroundExportInProcess(state);
  },
  /** Does nothing, since the action's menu entry only opens a submenu. */
  triggerAction() {},
  buildItem(report) {
    // Returning undefined makes buildActionItems leave the entry out of the menu.
    if (!debugAction.isVisible?.(report)) return undefined;
    const label = localize('reports.debug');
    // The right to see queries adds an entry of its own, while the information entry is there
    // whenever the submenu is. With debug_information_available alone, the submenu holds one
    // entry.
    const hasQueries = report.getState().access?.debug_queries_available;
    return {
      component: StyledButton,
      props: {
        key: 'debug',
        label,
        ariaLabel: label,
        noPresetStyles: true,
        disabled: debugAction.isDisabled(report),
      },
      children: [
        ...(hasQueries
          ? [buildEntry('sqlQuery', 'reports.sqlQuery', () => void showQueries(report))]
          : []),
        buildEntry('info', 'core.info', () => void showInfo(report)),
      ],
    };
  },
};
